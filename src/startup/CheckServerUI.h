#pragma once
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// A notice of the servers in their markup, with a link if it names one. Closing it asks the server again, the third
// time it ends the client.
class CheckServerUI final : public UIWindow {
public:
    void Init(const std::string& msg);
    void ClickCloseButton() override;

private:
    Field<Text> _message{this, "_message"};
    Field<SceneObject> _goObject{this, "_goObject"};
    Field<Button> _goButton{this, "_goButton"};
    int retry = 0;
};

}
