#pragma once
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

// Leads to the chat of a table, or in the lobby to what waits, and tells how many lines wait in all chats.
class ChatButton final : public NotiButton {
public:
    void SetMultiOder(int order) { multiOder = order; } // whose chat it opens

    void Start() override;
    void OnEnable() override;

private:
    Setting<bool> _isInLobby{this, "inLobby"};
    Field<SceneObject> _count{this, "_count"}, _effect{this, "_effect"};
    Field<Text> _countValue{this, "_countValue"};
    int multiOder = 0;
};

}
