/*
 * Claims the league prize, then plays how the grade changed, and last shows the panel with rank
 * and prize. Open sends the claim and lets the window open once the answer is good. Show picks the
 * animation from the grades before and after, Play runs it, and OnPanel fills the panel when it is
 * over. The items of the answer and the box image set by ShowItem wait in members until Accept,
 * which needs both to open the box.
 */
#include "progression/league/LeagueResultUI.h"
#include "data/ResourcesManager.h"
#include "data/tables/LeagueBaseTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "lobby/OutGameManager.h"
#include "net/AcUserInfo.h"
#include "net/RankRequests.h"
#include "progression/league/Grades.h"
#include "progression/RewardText.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/sound/UISoundManager.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

static Registered<LeagueResultUI> const registerLeagueResultUI{"LeagueResultUI"};

void LeagueResultUI::Start()
{
    UIWindow::Start();
    _acceptButton->OnClick(this, [this] { Accept(); });
}

static void ShowIfPaid()
{
    // Opening the window again leads back into Open, where the set _receive skips the request, so
    // the prize is not claimed twice.
    if (AcUserInfo::User()._leagueRewardInfo._receive)
        OutGameManager::Instance().OpenWhenFree([] { UIManager::Instance().OpenUI(eGameUI::LeagueResult_UI); });
}

// After a refusal the result counts as seen, or the lobby would ask for it for ever.
void LeagueResultUI::Open()
{
    // Emptied first because the early return below does not refill it, and Accept would otherwise
    // show the items of an earlier claim.
    rewardItemList.clear();
    if (AcUserInfo::User()._leagueRewardInfo._receive)
        return UIWindow::Open(); // the answer was late or lost
    auto const show = [this](eGameResult result, std::int64_t, std::int64_t, auto items) {
        if (result != eGameResult::RESULT_OK) {
            AcUserInfo::User()._leagueRewardInfo._receive = true;
            return UIManager::Instance().StaysClosed();
        }
        rewardItemList = std::move(items);
        UIWindow::Open();
    };
    SendPacket_req_leagueRewardAcquire(UnderOverlay{this, show}, ShowIfPaid);
}

void LeagueResultUI::Show()
{
    UIWindow::Show();
    static constexpr const char* names[GradeCount]{"quova", "bronze", "silver", "gold", "ruby", "diamond"};
    auto const& reward = AcUserInfo::User()._leagueRewardInfo;
    auto const before = static_cast<std::size_t>(reward._leagueGradeTypeBefore);
    auto const after = static_cast<std::size_t>(reward._leagueGradeTypeAfter);
    _panel->SetActive(false);
    // A negative grade turns into a huge size_t and fails the range check before names is indexed.
    // The smaller is taken from the larger because an unsigned difference would wrap below zero.
    // Grades 2 and 4 differ by 2 and go straight to the panel, while 2 and 3 get an animation.
    if (before >= GradeCount || after >= GradeCount || std::max(before, after) - std::min(before, after) > 1)
        return OnPanel(); // no animation tells that
    auto const first = std::string{"result_lv_star_"} + names[before];
    if (before == after)
        return Play(first, "", Change::None);
    bool const isUp = after > before;
    // From 2 to 3 this gives "result_lv_up_silver_gold", from 3 to 2 "result_lv_down_gold_silver".
    auto const second = std::string{isUp ? "result_lv_up_" : "result_lv_down_"} + names[before] + "_" + names[after];
    Play(first, second, isUp ? Change::Up : Change::Down);
}

void LeagueResultUI::Play(const std::string& first, const std::string& second, Change change)
{
    _leagueEffect->Object().SetActive(true);
    UISoundManager::Instance().Play("LeagueGradeKeep");
    // The capture copies second and change. The string belongs to Show, which has returned by the
    // time the first animation ends.
    _leagueEffect->Play(first).Then(this, [=, this] {
        if (change == Change::None)
            return OnPanel();
        auto const sound = [this](const char* name, float loudness) {
            _audioSource->PlayOneShot(ResourcesManager::Instance().GetAudioClip(name), loudness);
        };
        sound(change == Change::Up ? "LeagueGradeUp" : "LeagueGradeDown", 1);
        if (change == Change::Up)
            sound("LeagueGradeUpSpakle", 2.22f);
        else
            sound("LeagueFlagBurn", 1);
        _leagueEffect->Play(second).Then(this, [this] { OnPanel(); });
    });
}

void LeagueResultUI::OnPanel()
{
    auto const& reward = AcUserInfo::User()._leagueRewardInfo;
    Announce(LeagueRanked{reward._leagueGradeTypeAfter, reward._leagueRankNumberBefore});
    _leagueEffect->Object().SetActive(false);
    // The panel tells of the league that is over, so icon, title and rank come from the fields
    // before the change, while the announcement above carries the grade after it.
    ShowOnly(_leagueIcons, reward._leagueGradeTypeBefore);
    if (auto const league = Table::LeagueBaseTable::Instance().GetData(reward._leagueGradeTypeBefore))
        _subTitle->SetIndex(league->LeagueNameId);
    _rank->SetText(std::to_string(reward._leagueRankNumberBefore));
    _prizeChip->SetText(ConvertNumber::GetChipNumber(reward._prizeChip));
    ShowItem(reward);
    _panel->SetActive(true);
}

void LeagueResultUI::ShowItem(const AcNetData_LeagueRewardInfo& reward)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(reward._rewardItemDataId);
    for (auto& part : _item)
        part->SetActive(item != nullptr);
    _chipBack->SetActive(!item);
    // Set before the early return, so that a prize without an item also clears the image of an
    // earlier box.
    boxImage = item && item->ItemType == eItemType::TYPE_RANDOMBOX ? item->ItemIcon() : "";
    if (!item)
        return;
    _itemIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
    _itemCount->SetText(reward._rewardItemCount > 1 ? RewardText(*item, reward._rewardItemCount) : "");
}

void LeagueResultUI::ClickCloseButton() { }

void LeagueResultUI::Accept()
{
    // After the early return in Open the list is empty, so a box prize then just closes the
    // window.
    bool const hasBox = !boxImage.empty() && !rewardItemList.empty();
    UIManager::Instance().CloseUI(!hasBox);
    if (hasBox)
        UIManager::Instance().OpenUI(OpenGachaResult{rewardItemList, boxImage});
}

}
