/*
 * Shows the standings of the player's league group and prompts a player without a character to
 * choose one. RefreshSlot asks for the group, and Take spreads a good answer over the countdown,
 * the player's own slot and the list of places. The prompt runs apart from this: OnSequence starts
 * it when the panel is enabled and after the character window has closed, and HidePrompt ends it.
 */
#include "data/tables/GameConfigTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "net/AcUserInfo.h"
#include "net/RankRequests.h"
#include "progression/league/SmallRankPanel.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

using protocol::frontend::rank::AcNetData_SCRes_SimpleLeagueGroupInfo;

namespace Brenvik::Dalmora {

namespace {
// The player's league group. Whoever has no character yet is asked to create one.
class SmallLeaguePanel final : public SmallRankPanel {
public:
    void Start() override
    {
        auto const chips = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_PROFILEREGISTER);
        _value->SetText("+" + ConvertNumber::GetChipNumber(static_cast<std::int64_t>(chips)));
        _selectCharacterButton->OnClick(this, [this] {
            HidePrompt();
            UIManager::Instance().OpenUI(eGameUI::SelectCharacter_UI);
        });
        // OnSequence checks the character again, so the prompt stays away once there is one and
        // starts afresh if the window was closed without a choice.
        After<WindowChanged>().Add(this, [this](const WindowChanged& changed) {
            if (changed.window == eGameUI::SelectCharacter_UI
                && changed.when == eShopPopUpLocationConditionType::TYPE_AFTERCLOSE)
                OnSequence();
        });
    }

    void OnEnable() override
    {
        SmallRankPanel::OnEnable();
        OnSequence();
    }
    void OnDisable() override
    {
        SmallRankPanel::OnDisable();
        HidePrompt();
    }

private:
    void RefreshSlot() override
    {
        auto const take = [this](const AcNetData_SCRes_SimpleLeagueGroupInfo& answer) {
            if (answer._result == eGameResult::RESULT_OK)
                Take(answer);
        };
        SendPacket_req_simpleLeagueGroupInfo({this, take});
    }

    // While the leagues are settled the list stays as it was.
    void Take(const AcNetData_SCRes_SimpleLeagueGroupInfo& answer)
    {
        // The countdown needs a start that still lies ahead. With a start at 10:05 it shows at
        // 10:00 but no longer at 10:06, even if the answer still reports the settling.
        bool const isAhead = answer._leagueCalc && answer._leagueStartDate > AcUserInfo::ServerDateTime();
        _ready->SetActive(isAhead);
        // The callback hides the notice when the time is up, without waiting for another answer.
        if (isAhead)
            _remainTime->CountTo(answer._leagueStartDate, {this, [this] { _ready->SetActive(false); }});
        auto const& members = answer._leagueGroupInfo._leagueUserList;
        auto const own = std::ranges::find(members, AcUserInfo::User()._uId, &AcNetData_SimpleUserLeagueInfo::_userUId);
        // A player who is not in the group gets rank 0 and 0 points.
        _mySlot->SetSlot(own == members.end() ? 0 : own->_rankNumber, own == members.end() ? 0 : own->_point);
        // The own slot is already set by now, so it follows each good answer even while the list
        // stands still.
        if (answer._leagueCalc)
            return;
        std::vector<Place> places;
        for (auto& member : members)
            places.push_back({member._rankNumber, member._nickName, member._point, member._userUId});
        ShowPlaces(std::move(places));
    }

    // The prompt jumps up after a while, stays, and goes again.
    void OnSequence()
    {
        // Stops a sequence that is still running, so that two do not scale the same button.
        HidePrompt();
        // An _avatarDataId of -1 means that there is no character yet.
        if (AcUserInfo::User()._avatarDataId != -1 || !UIManager::HasWindow(eGameUI::SelectCharacter_UI))
            return;
        auto const button = Ref<SceneObject>{&_selectCharacterButton->Object()};
        // Shrunk to nothing before it is switched on, or the button would stand there in full size
        // during the first wait.
        button->scale = {};
        button->SetActive(true);
        // Waits 2, grows for 1, stays for 20 and shrinks for 0.5, which makes 23.5 in all. The
        // button then remains active at scale 0 until HidePrompt switches it off.
        sequence = Tween::Sequence()
                       .Wait(2)
                       .Append(Tween::Scale(button, 1, 1).Ease(Easing::OutBounce))
                       .Wait(20)
                       .Append(Tween::Scale(button, 0, 0.5f).Ease(Easing::InOutBack));
    }

    void HidePrompt()
    {
        sequence.Kill();
        _selectCharacterButton->Object().SetActive(false);
    }

    Field<Button> _selectCharacterButton{this, "_selectCharacterButton"};
    Field<Text> _value{this, "_value"}; // the chips that a character brings
    Tween sequence;
};
}
static Registered<SmallLeaguePanel> const registerSmallLeaguePanel{"SmallLeaguePanel"};

}
