#pragma once
#include "account_view/ResultBuffGetQP.h"
#include "ui/open/OpenGameResult.h"
#include "ui/Opens.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// What a stay at a table has brought.
class GameResultUI final : public UIWindow, public Opens<OpenGameResult> {
public:
    void Start() override;
    void Refresh() override;
    void Take(const OpenGameResult& result) override;
    void ClickCloseButton() override;

private:
    std::int64_t _boosted = 0;
    void ShowBalance(const OpenGameResult& result);
    void ShowPoints(const OpenGameResult& result);

    Field<LocalizationText> _localTitle{this, "_localTitle"}, _balanceText{this, "_balanceText"};
    Field<SceneObject> _chipIcon{this, "_chipIcon"}, _qPIcon{this, "_qPIcon"};
    Field<SceneObject> _getqP{this, "_getqP"}, _rake{this, "_rake"}; // points earned; what the table has cost
    Field<Text> _balanceValue{this, "_balanceValue"}, _getValue{this, "_getValue"}, _rakeValue{this, "_rakeValue"};
    Field<SceneObject> _disable{this, "_disable"}; // over points of which there are none
    Field<ResultBuffGetQP> _resultBuffGetQP{this, "_resultBuffGetQP"}; // the part of them that a boost has brought
    Field<Button> _okButton{this, "_okButton"}; // comes once that is counted
};

}
