#pragma once
#include "engine/controls/InputField.h"
#include "net/WalletRequests.h"
#include "shop/wallet/OneTimeCode.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// A form about the wallet's account: a password, and a code to a phone that proves the player. What was typed in stays
// after a refusal, and goes with the window.
class WalletForm : public UIWindow {
public:
    void Start() override;
    void Show() override;

protected:
    void Hide() override { Empty(); }

    virtual void FillIn() { } // what is known already, into the empty form
    virtual bool Check() = 0; // at every change: whether the form's own fields are right
    virtual void Send(WalletCallback answer) = 0;
    virtual void Refused(eGameResult result, const std::string& words) const;

    bool IsPasswordRight() const; // long enough and, where it is new, the same twice

    Field<InputField> _pw{this, "_pw"};
    Field<OneTimeCode> _oneTimeCode{this, "_oneTimeCode"};

private:
    std::vector<Ref<InputField>> Inputs() const { return Object().GetBelow<InputField>(); }
    void Empty();
    void CheckRegistry();
    void Register();

    OptionalField<InputField> _confirmPw{this, "_confirmPw"};
    OptionalField<SceneObject> _confirmPwError{this, "_confirmPwError"};
    Field<Button> _registryButton{this, "_registryButton"};
};

}
