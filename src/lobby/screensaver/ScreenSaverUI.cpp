/*
 * Covers the screen with the time, the battery, the chips and the player's ranks. Start connects
 * the touch and the chip count once. Show notes the league rank to compare with, switches the
 * lobby off and starts the routine that keeps battery and ranks current. HideWindow brings back
 * either the window of several tables or the lobby.
 */
#include "engine/After.h"
#include "engine/controls/Image.h"
#include "engine/device/Battery.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "lobby/screensaver/RankMark.h"
#include "lobby/screensaver/ScreenSaverSlot.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/RankRequests.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Covers the screen while tables play on their own, and tells how they fare. A touch leads back.
class ScreenSaverUI final : public UIWindow {
public:
    void Start() override
    {
        _screen->OnPointerDown(this, [] { UIManager::Instance().CloseUI(true); });
        _watches.Watch(
            [] { return AcUserInfo::User().Chip(); }, [this](std::int64_t chips) { _totalChip->SetValue(chips); });
    }

    void Show() override
    {
        SendPacket_req_userStateInfo(eUserState::STATE_SLEEP);
        _totalChip->FixValue(AcUserInfo::User().Chip());
        // Has to come before ShowRanks, or the mark would compare with the rank from the last time
        // the screensaver was shown.
        leagueRank = LeagueRank();
        ShowRanks();
        // HideWindow switches the object off, so each Show has to switch it on again.
        Object().SetActive(true);
        InGameManager::Instance().OutGame().SetActive(false);
        StartRoutine(KeepCurrent());
    }

    // The window of several tables comes in its place, or the lobby if there is none.
    void HideWindow() override
    {
        Object().SetActive(false);
        // In this case the lobby that Show switched off stays off.
        if (UIManager::HasWindow(eGameUI::MultiBigRoom_UI))
            UIManager::Instance().OpenUI(eGameUI::MultiBigRoom_UI);
        else
            InGameManager::Instance().OutGame().SetActive(true);
    }

    void Update() override { _time->SetText(Orvo::ToText(Application::Current().LocalTime(), "HH:mm")); }

private:
    // 0 if there is no group or the player is not in it, which RankMark shows as a dash.
    static int LeagueRank()
    {
        auto const& group = AcUserInfo::Instance()._simpleLeagueGroupInfo;
        if (group)
            for (auto& user : group->_leagueUserList)
                if (user._userUId == AcUserInfo::User()._uId)
                    return user._rankNumber;
        return 0;
    }

    void ShowBattery(float level)
    {
        _batteryGage->fillAmount = level;
        // Reddish at a tenth or less, greenish above.
        _batteryGage->colour = level <= 0.1f ? Colour{1, 0.35f, 0.35f} : Colour{0.5f, 0.88f, 0.68f};
        _batteryPercent->SetText(Orvo::Format("{0:0%}", level));
    }

    void ShowRanks()
    {
        auto const& state = AcUserInfo::Instance();
        // The other two ranks bring their previous value along, while this one is compared with
        // what Show noted. If the group was not known then, that is 0 and no rise or fall appears
        // until the next Show.
        _leagueRank->Show(LeagueRank(), leagueRank); // since the screensaver came
        _topRank->Show(state._myRankUserInfo._rankNumber, state._myRankUserInfo._prevRankNumber);
        _chipRank->Show(state._myChipRankUserInfo._rankNumber, state._myChipRankUserInfo._prevRankNumber);
    }

    Routine KeepCurrent()
    {
        static constexpr float refreshTime = 5;
        // The wait is in the loop's head, so the first round begins at once and the next 5 seconds
        // later.
        for (;; co_await Seconds{refreshTime}) {
            ShowBattery(BatteryLevel());
            // ShowRanks reads all ranks from AcUserInfo and ignores the result it is called with,
            // so the answers may come in any order and a failed one just shows what is already
            // known.
            Callback<eGameResult> const show{this, [this](eGameResult) { ShowRanks(); }};
            SendPacket_req_simpleLeagueGroupInfo({this, [this](auto&) { ShowRanks(); }});
            SendPacket_req_chipRankUserList(show);
            SendPacket_req_rankUserList(show);
        }
    }

    Field<Button> _screen{this, "_screen"};
    Field<Image> _batteryGage{this, "_batteryGage"};
    Field<Text> _batteryPercent{this, "_batteryPercent"}, _time{this, "_time"};
    Field<Numbering> _totalChip{this, "_totalChip"};
    Field<RankMark> _leagueRank{this, "_leagueRank"}, _topRank{this, "_topRank"}, _chipRank{this, "_chipRank"};
    FieldList<ScreenSaverSlot> _slots{this, "_slots"};
    int leagueRank = 0;
    WatchGroup _watches;
};
}
static Registered<ScreenSaverUI> const registerScreenSaverUI{"ScreenSaverUI"};

}
