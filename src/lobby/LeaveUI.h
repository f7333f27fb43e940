#pragma once
#include "engine/controls/Image.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// Base of the windows that ask whether to leave. Each time, they show another banner of the lobby, if it has any.
class LeaveUI : public UIWindow {
public:
    void Start() override;
    void Show() override;

protected:
    virtual void Leave() = 0;

private:
    void ShowBanner();

    Field<Button> _yesButton{this, "_yesButton"}, _eventButton{this, "_eventButton"};
    Field<Image> _eventImage{this, "_eventImage"};
};

}
