#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/Watch.h"
#include "ui/NearField.h"

namespace Brenvik::Dalmora {

// A mark with a number, which is 99 at most; none for 0.
inline void ShowCount(SceneObject& mark, Text& number, std::int64_t count)
{
    mark.SetActive(count > 0);
    number.SetText(std::to_string(std::min<std::int64_t>(count, 99)));
}

// Base of the buttons with a mark for something new. They watch what the mark depends on while they are shown.
class NotiButton : public Component {
public:
    void OnDisable() override { disposalbles.Clear(); }

protected:
    NearField<Button> _button{this, "_button"};
    WatchGroup disposalbles;
};

}
