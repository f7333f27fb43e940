#pragma once
#include "engine/controls/Image.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// A picture of a notice. It is there once it has come, as large as it is but never wider than the board; one that cannot
// be had is left out.
class NoticeContent final : public Component {
public:
    void SetContent(const std::string& address) { StartRoutine(LoadImage(address)); }

private:
    Routine LoadImage(std::string address);

    Field<Image> _image{this, "_image"};
    Field<SceneObject> _loading{this, "_loading"};
};

}
