/*
 * Chains the windows that follow a forced leave. ShowForcedLeave clears the screen and opens the
 * channel list, whose callback opens the reason, and the reason in turn leads to the result. The
 * callbacks capture the notice by value, so none of them depends on the caller's reference still
 * being valid.
 */
#include "indian_poker/ForcedLeave.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenChipAllIn.h"
#include "ui/open/OpenGameResult.h"
#include "ui/open/OpenGameRoomChannel.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Notice = protocol::frontend::game::AcNetData_SCNotify_RoomForceLeave;

static void ShowResult(const Notice& left)
{
    // A balance change of 0 opens no result window, even if one of the QP amounts is not 0.
    if (left._totalChangeBalance != 0)
        UIManager::Instance().OpenUI(
            OpenGameResult{eGameCategory::CATEGORY_INDIANPOKER, eUserUpdateType::TYPE_QUOVAPOINT,
                left._totalChangeBalance, left._totalChangeQP, left._totalChangeBuffQP, left._totalDealerCostQP});
}

static void ShowReason(const Notice& left)
{
    constexpr int tooSlow = 110112;
    // The result waits in the message's callback, which closes a window before it opens the
    // result.
    if (left._userRoomLeaveType == eUserRoomLeaveType::TYPE_TURNLIMITTIMEFORCE)
        return TellPlayer(tooSlow, &UIManager::Instance(), [left] {
            UIManager::Instance().CloseUI(true);
            ShowResult(left);
        });
    if (AcUserInfo::Instance()._eventAllInClearCount <= 0)
        return ShowResult(left);
    OpenChipAllIn event;
    // Without a balance change `closeAction` stays unset, so closing this window leads to no
    // result.
    if (left._totalChangeBalance != 0)
        event.closeAction = [left] { ShowResult(left); };
    UIManager::Instance().OpenUI(event);
}

void ShowForcedLeave(const Notice& left, int gameModeId, const Callback<>& endTable)
{
    auto& windows = UIManager::Instance();
    windows.AllCloseUI();
    windows.OpenUI(OpenGameRoomChannel{gameModeId, {&windows, [left, endTable] {
                                                        ShowReason(left);
                                                        // Runs as soon as ShowReason has returned, not when
                                                        // the player has closed the windows.
                                                        endTable();
                                                    }}});
}

}
