#pragma once
#include "engine/controls/Button.h"
#include "engine/Watch.h"
#include "ui/NearField.h"

namespace Brenvik::Dalmora {

// Base of the buttons with a mark for something new. They watch what the mark depends on while they are shown.
class NotiButton : public Component {
public:
    void OnDisable() override { disposalbles.Clear(); }

protected:
    NearField<Button> _button{this, "_button"};
    WatchGroup disposalbles;
};

}
