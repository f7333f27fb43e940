#pragma once
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

// Leads to the friends, and tells how many are here and whether somebody wants to be one. Friends who log in are
// announced below it.
class FriendButton final : public NotiButton {
public:
    static bool IsRequest(); // somebody wants to be a friend

    void Start() override;
    void OnEnable() override;

private:
    Setting<bool> _isGame{this, "atTable"}; // where guests see none
    Field<SceneObject> _newIcon{this, "_newIcon"}, _count{this, "_count"}, _arlamTranform{this, "_arlamTranform"};
    Field<Text> _countValue{this, "_countValue"};
};

}
