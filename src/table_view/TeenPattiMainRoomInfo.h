#pragma once
#include "account_view/QPBoost.h"
#include "table_view/stage/TableStage.h"
#include "table_view/TeenPattiRoomInfo.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// The view of a table that fills the screen.
class TeenPattiMainRoomInfo final : public TeenPattiRoomInfo {
public:
    void Init(Room& room) override;
    void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat) override;
    void Emoticon(const game::AcNetData_SCNotify_Animation& notice) override { Stage().Emoticon(notice); }
    void DealerTip() override { Stage().DealerTip(); }
    void SetAttendPlayerCount() override;
    void ThankForTip() override { Stage().ThankForTip(); }
    void Reset() override;

private:
    Field<QPBoost> _qPBoost{this, "_qPBoost"};
    void Ready(bool skip) override;
    void GameStart(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;

    TableStage& Stage() const { return *_objectTransform->Object().Get<TableStage>(); }
    void BindMenu();
    void Welcome(); // another table, if the server knows a better one, or the rules of this one
    void ShowRules();
    void CloseOffer();
    void PlaySound(int id);

    Field<SceneObject> _frontPortrait{this, "_frontPortrait"}; // of whoever sits in front of somebody who only watches
    Ref<UIWindow> _offer; // while the player is asked about another table
};

}
