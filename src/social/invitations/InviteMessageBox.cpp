/*
 * Fills the invitation box, slides it in and hides it again when the time is up. SetSlot looks
 * everything up, activates the object, which brings OnEnable with the slide and the watches, and
 * then starts the countdown. Refusing, running out of time and a duel all end in deactivating the
 * object, so OnDisable is the one place that stops the tweens and watches.
 */
#include "social/invitations/InviteMessageBox.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<InviteMessageBox> const registerInviteMessageBox{"InviteMessageBox"};

static constexpr float shownY = 7, hiddenY = 260, slideSeconds = 0.2f;

void InviteMessageBox::Start()
{
    _refuseButton->OnClick(this, [this] { Object().SetActive(false); });
}

void InviteMessageBox::SetSlot(const Invitation& invitation, std::function<void()> accept)
{
    // All lookups come before anything is shown, so a dropped invitation leaves the box as it was.
    // An inviter who is not found among the friends drops it too.
    auto const stakes = Table::GameRoomTable::Instance().GetData(invitation._gameRoomDataId);
    auto const mode = stakes ? Table::GameModeTable::Instance().GetData(stakes->GameModeId) : nullptr;
    auto const from = FindFriend(invitation._friendUserUId);
    if (!mode || !from)
        return;
    Object().SetActive(true);
    // Without this the handlers of earlier invitations would stay bound, and one press would
    // accept their rooms as well.
    _acceptButton->RemoveAll();
    _acceptButton->OnClick(this, std::move(accept));
    _boot->SetText(ConvertNumber::GetChipNumber(stakes->BootChip));
    _gameMode->SetIndex(mode->GameModeNameId);
    FontManager::Instance().ForceConvert(*_name, from->_friendNickName);
    CountDown();
}

void InviteMessageBox::CountDown()
{
    auto const seconds = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_PRIVATEINVITELIMITTIME);
    // Takes the part of the time that is left, from 1 to 0. The seconds are cut, not rounded: half
    // of 15 seconds reads "7s".
    auto const show = [this, seconds](float part) {
        _timeGage->fillAmount = part;
        _remainTime->SetText(std::to_string(static_cast<int>(part * seconds)) + "s");
    };
    // The tween takes its start from the gauge itself, so the gauge has to be full first, or it
    // would go on from where the last invitation left it.
    show(1);
    _countdown = Tween::To<float>(
        this, [this] { return *_timeGage->fillAmount; }, show, 0, seconds)
                     .Ease(Easing::Linear)
                     .Then(this, [this] { Object().SetActive(false); });
}

// A duel is not disturbed.
void InviteMessageBox::OnEnable()
{
    _rectTransform->position.y = hiddenY;
    _slide = Tween::PositionY(_rectTransform, shownY, slideSeconds);
    // Only changes count here: a call with the present value would close the box as it opens.
    disposalbles.WatchChanges([] { return UIManager::Instance().IsActiveSelf(eGameUI::IndianPoker_UI); },
        [this](bool) { Object().SetActive(false); });
    disposalbles.Watch([] { return !AcUserInfo::Instance()._enterRoomDic.empty(); },
        [this](bool isAtTable) { _alret->SetActive(isAtTable); });
}

void InviteMessageBox::OnDisable()
{
    _slide.Kill();
    // A countdown left running would hide the next invitation too early.
    _countdown.Kill();
    disposalbles.Clear();
}

}
