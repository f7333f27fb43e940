/*
 * Shares an invitation link and hands out rewards for the friends who came. Enabling the panel
 * fills a slot for each entry of the reward table and asks for the invitation info. That info in
 * the client state drives the rest: each slot watches it to learn whether its reward is due, and
 * the link takes its code from there. Sharing asks for the info once more and starts its routine
 * only after a good answer.
 */
#include "data/ResourcesManager.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameFriendInviteRewardTable.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/device/Device.h"
#include "engine/device/Sharing.h"
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "engine/Watch.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FireBaseManager.h"
#include "net/FriendRequests.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

using Table::GameFriendInviteRewardTableData, Table::GameConfigTable;

namespace {
// A reward for a number of friends who have come.
class FriendInvitationRewardSlot final : public Component {
public:
    void Start() override
    {
        // Success needs no step here: the watch set in SetSlot shows the reward as done once its
        // id is in the acquired list. The index is read at the tap, so it belongs to the reward
        // shown then.
        _getButton->OnClick(this, [this] {
            SendPacket_req_friendInviteRewardAcquire(
                index, UnderOverlay{this, [](eGameResult result, int, const std::vector<AcNetData_ItemAcquireInfo>&) {
                                        if (result != eGameResult::RESULT_OK)
                                            TellRefusal(result, Wish::Collect);
                                    }});
        });
    }

    void SetSlot(const GameFriendInviteRewardTableData& reward)
    {
        index = reward.Id;
        _count->SetText(std::to_string(reward.InviteCount));
        // Without an entry in the item table, icon and value are left untouched, while the count
        // and the button still work.
        if (auto const item = Table::ItemBaseTable::Instance().GetData(reward.RewardItemId)) {
            _rewardIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
            _rewardValue->SetText(ConvertNumber::GetItemNumber(
                item->ItemType, reward.RewardItemValue, static_cast<int>(_rewardValue->fontSize), true));
        }
        // The panel fills its slots each time it is enabled, so the former watch has to end before
        // the next begins.
        disposalbles.Clear();
        // The reward is captured by reference, so the table's entry must stay in place as long as
        // the slot watches.
        disposalbles.Watch([&reward] { return StateOf(reward); },
            [this](State state) {
                // A reward still ahead shows the button but locks it, a reached one unlocks it,
                // and a collected one shows the mark instead.
                _done->SetActive(state == State::Done);
                _getButton->Object().SetActive(state != State::Done);
                _getButton->SetInteractable(state == State::Reached);
            });
    }

private:
    // The stages of a reward: too few friends yet, ready to be collected, and collected.
    enum class State { Ahead, Reached, Done };
    static State StateOf(const GameFriendInviteRewardTableData& reward)
    {
        auto const& invited = AcUserInfo::Instance()._userfriendInviteInfo;
        // Until the info has arrived, nothing can be collected.
        if (!invited)
            return State::Ahead;
        // This comes before the count, because a collected reward has its count reached too and
        // would be offered again. With 5 friends invited, a reward for 3 is reached until its id
        // is in the list and done after that, while a reward for 10 is still ahead.
        if (std::ranges::count(invited->_inviteRewardAcquireDataIdList, reward.Id) > 0)
            return State::Done;
        return invited->_inviteTotalCount >= reward.InviteCount ? State::Reached : State::Ahead;
    }

    Field<Text> _count{this, "_count"}, _rewardValue{this, "_rewardValue"};
    Field<Image> _rewardIcon{this, "_rewardIcon"};
    Field<SceneObject> _done{this, "_done"};
    Field<Button> _getButton{this, "_getButton"};
    int index = 0;
    WatchGroup disposalbles;
};

// Brings others into the game by a link, and what the player gets for it.
class FriendInvitationPanel final : public Component {
public:
    void Start() override
    {
        _infoMoreButton->OnClick(this, [this] { ShowRules(true); });
        _infoMoreCloseButton->OnClick(this, [this] { ShowRules(false); });
        _shareButton->OnClick(this, [this] { ShareText(); });
    }

    void OnEnable() override
    {
        // The tab starts with the rules closed, even if they were open when it was left.
        ShowRules(false);
        auto const chips = ConvertNumber::GetChipNumber(static_cast<std::int64_t>(
            GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_FRIENDINVITEREWARDCHIPVALUE)));
        // The amount is formatted once, so the value shown and the one in the rules' sentence are
        // the same.
        _value->SetText(chips);
        _infoMoreMessage->SetString(Orvo::Format(Table::Sentence(280023), chips));
        _rewards.Show(*_slot, Table::GameFriendInviteRewardTable::Instance().dictList(),
            [](FriendInvitationRewardSlot& slot, auto reward) { slot.SetSlot(*reward); });
        SendPacket_req_friendInviteInfo({}); // the rewards follow the count
    }

private:
    // The info and the rules take turns: exactly one of the two is active after each call.
    void ShowRules(bool on)
    {
        _info->SetActive(!on);
        _infoMore->SetActive(on);
    }

    void ShareText()
    {
        // While the routine of an earlier tap is still waiting for the player to come back,
        // another tap does nothing.
        if (_sharing.Running())
            return;
        // Share dereferences the invitation info to get the code, so it starts only after this
        // request has succeeded. The request sent by OnEnable can't be relied on, as its result
        // isn't looked at.
        SendPacket_req_friendInviteInfo(UnderOverlay{this, [this](eGameResult result) {
                                                         if (result == eGameResult::RESULT_OK)
                                                             _sharing = StartRoutine(Share());
                                                         else
                                                             TellRefusal(result, Wish::See);
                                                     }});
    }

    // The configuration holds the id of a sentence and not the text, so the text is found in two
    // steps: first the number, then the sentence for it.
    static std::string Configured(eConfigType type)
    {
        auto const sentence = static_cast<int>(GameConfigTable::Instance().GetConfigValue(type));
        return Table::Sentence(sentence);
    }

    // It lasts until the player is back from the device's chooser, or has left the tab.
    Routine Share()
    {
        // The main sentence has a place for the player's nickname. The second one goes into the
        // link as it is.
        auto const title =
            Orvo::Format(Configured(eConfigType::TYPE_FRIENDINVITEMAINSTRING), AcUserInfo::User()._nickName);
        Sharing::Instance().Choose(
            FireBaseManager::InvitationLink(AcUserInfo::Instance()._userfriendInviteInfo->_inviteCode, title,
                Configured(eConfigType::TYPE_FRIENDINVITESUBSTRING)));
        // A frame passes before the first look at the focus, because the game may still have it
        // just after the chooser was called. Tested at once, the loop could end there and the next
        // tap would start a second sharing.
        do
            co_await NextFrame{};
        while (!Device::Instance().hasFocus);
    }

    Field<SceneObject> _info{this, "_info"}, _infoMore{this, "_infoMore"};
    Field<Button> _infoMoreCloseButton{this, "_infoMoreCloseButton"}, _infoMoreButton{this, "_infoMoreButton"},
        _shareButton{this, "_shareButton"};
    Field<Text> _value{this, "_value"};
    Field<LocalizationText> _infoMoreMessage{this, "_infoMoreMessage"};
    Field<FriendInvitationRewardSlot> _slot{this, "_slot"};
    CopyList<FriendInvitationRewardSlot> _rewards;
    // Holds the routine started after a good answer, so that ShareText can tell whether it is
    // still running.
    RoutineHandle _sharing;
};
}
static Registered<FriendInvitationRewardSlot> const registerFriendInvitationRewardSlot{"FriendInvitationRewardSlot"};
static Registered<FriendInvitationPanel> const registerFriendInvitationPanel{"FriendInvitationPanel"};

}
