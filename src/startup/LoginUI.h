#pragma once
#include "engine/animation/Figure.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "startup/TermsUI.h"

namespace Brenvik::Dalmora {

// The two ways into the game.
class LoginUI final : public Component {
public:
    void Start() override;

private:
    void GoOn(eAccountLinkType linkType, std::function<void()> login);

    Field<Button> _facebookButton{this, "_facebookButton"}, _loginButton{this, "_loginButton"};
    Field<Text> _facebookMessage{this, "_facebookMessage"}; // the chips for whoever logs in with the social network
    Field<TermsUI> _terms{this, "_terms"};
    Field<Figure> _directSkeleton{this, "_directSkeleton"}, _logoSkeleton{this, "_logoSkeleton"};
};

}
