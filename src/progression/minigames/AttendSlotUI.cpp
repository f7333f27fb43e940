/*
 * Runs a spin of the attendance machine from the press to the win. Spin starts the reels, a two
 * second timer and the request; the reels may stop once the timer has run out and the answer is
 * in, whichever comes last. The reels then report back one by one through SlotFinish, and the
 * third starts FinishResult, which shows the sum, claims the win and either spins again or unlocks
 * the window through EndSpin. A refused request goes through GiveUp instead.
 */
#include "progression/minigames/AttendSlotUI.h"
#include "account_view/Prices.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "data/tables/SlotMachineAttendanceDailyBonusTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "ui/MessageBoxManager.h"
#include "ui/open/OpenShop.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::Sentence;

static Registered<AttendSlotUI> const registerAttendSlotUI{"AttendSlotUI"};

void AttendSlotUI::Start()
{
    UIWindow::Start();
    _freeButton->OnClick(this, [this] { FreeSpin(); });
    _spinButton->OnClick(this, [this] { PaidSpin(); });
    _holdSpin->OnHeld(this, [this] { SetAutonSpin(true); });
    _autoSpinButton->OnClick(this, [this] { SetAutonSpin(false); });
    // The index is captured by value, as it tells SlotFinish which part of the result to show.
    for (std::size_t i = 0; i < attendanceSlotLines.size(); ++i)
        attendanceSlotLines[i].OnStopped(this, [=, this] { SlotFinish(static_cast<int>(i)); });
    attendanceSlotLines[0].OnStopping(this, [this] { SlotSlow(); });
}

void AttendSlotUI::Initialize()
{
    HideReveal();
    // Stays null if the table has no such machine; CanPay then lets the spin through.
    _machine = Table::SlotMachineBaseTable::Instance().GetData(AttendanceMachine);
    auto const item = _machine ? Table::ItemBaseTable::Instance().GetData(_machine->UseItemId) : nullptr;
    if (!item)
        return;
    for (auto const icon : {&_notFreeImage, &_autoImage})
        (*icon)->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
    auto const cost = ConvertNumber::GetItemNumber(
        item->ItemType, _machine->UseItemValue, static_cast<int>(*_notFreeValue->fontSize), false);
    _notFreeValue->SetText("X" + cost);
    _autoValue->SetText("X" + cost);
}

void AttendSlotUI::Show()
{
    autoSpin = false;
    // A spin that was cut short by closing may have left the buttons locked, so they are set free
    // before the window shows.
    EndSpin();
    UIWindow::Show();
}

void AttendSlotUI::OnDisable()
{
    _play.Leave();
    autoSpin = false;
}

void AttendSlotUI::ClickCloseButton()
{
    // The button's visibility is the lock: SlotStart hides it and EndSpin brings it back.
    if (_closeButton->Object().SelfActive())
        UIWindow::ClickCloseButton();
}

void AttendSlotUI::RefreshFreeSpinButton()
{
    // One of the four objects shows at a time: the disabled look during a free spin, else the free
    // button while free spins are left, else the paid one or the one that ends the automatic
    // spins.
    bool const isFree = !currentFreeSpinnig && AcUserInfo::AttendanceSlotMachineEnableCount() > 0;
    bool const isPaid = !currentFreeSpinnig && !isFree;
    _freeButtonDisable->SetActive(currentFreeSpinnig);
    _freeButton->Object().SetActive(isFree);
    _spinButton->Object().SetActive(isPaid && !autoSpin);
    _autoSpinButton->Object().SetActive(isPaid && autoSpin);
}

void AttendSlotUI::SetAutonSpin(bool flag)
{
    autoSpin = flag;
    RefreshFreeSpinButton();
    // During a spin the button is locked, so holding it just sets the flag, which FinishResult
    // reads at the end.
    if (flag && _spinButton->Interactable())
        PaidSpin();
}

void AttendSlotUI::FreeSpin()
{
    currentFreeSpinnig = true;
    RefreshFreeSpinButton();
    Spin();
}

void AttendSlotUI::PaidSpin()
{
    if (CanPay())
        return Spin();
    SetAutonSpin(false);
    // In automatic play the last spin has hidden the close button, and no EndSpin follows here.
    _closeButton->Object().SetActive(true);
}

bool AttendSlotUI::CanPay()
{
    auto const item = _machine ? Table::ItemBaseTable::Instance().GetData(_machine->UseItemId) : nullptr;
    if (!item)
        return true; // the server knows
    int const currency = static_cast<int>(item->ItemType);
    if (!IsTooLow(currency, _machine->UseItemValue))
        return true;
    auto const text = BalanceTooLow(currency);
    item->ItemType == eItemType::TYPE_DIAMOND ? OfferShop(text) : TellPlayer(text);
    return false;
}

void AttendSlotUI::OfferShop(const std::string& text)
{
    if (!UIManager::HasWindow<OpenShop>())
        return TellPlayer(text);
    static constexpr int diamonds = 2;
    auto const open = [this] {
        UIManager::Instance().CloseUI(false);
        IfOpen(eContentMainLockType::TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(OpenShop{diamonds}); });
    };
    MessageBoxManager::Instance().OnMessageBoxUI(
        this, {.message = text + " " + Sentence(110026), .yes{Sentence(30008), open}, .no{Sentence(30009)}});
}

void AttendSlotUI::Spin()
{
    _spinButton->SetInteractable(false);
    HideReveal();
    // Clears both stop flags, so it has to come before the timer and the answer that set them.
    SlotStart();
    _stopping = StartRoutine(SlotStop(2));
    // The number travels with the callback, so that TakeAnswer can hand it to Take, which decides
    // whether the answer still counts.
    auto const play = _play.Begin();
    SendPacket_req_slotMachineAttendancePlay({this, [this, play](const Answer& answer) { TakeAnswer(play, answer); }});
}

void AttendSlotUI::TakeAnswer(int play, const Answer& answer)
{
    if (!_play.Take(play, answer._rewardUId))
        return;
    if (answer._result != eGameResult::RESULT_OK)
        return GiveUp(answer._result);
    for (auto& day : _bonusSlots)
        day->Refresh();
    // The reels need their symbols before canStop lets them halt.
    SetSlotLine(answer);
    RefreshFreeSpinButton();
    canStop = true;
    // An answer after 3 seconds finds that the timer gave up at 2, and has to start the stop
    // itself. After 1 second it leaves that to the timer.
    if (failStop)
        _stopping = StartRoutine(SlotStop(0));
}

// A symbol that this client does not know shows as whatever is on its reel, and the win without its sum.
void AttendSlotUI::SetSlotLine(const Answer& answer)
{
    auto ids = answer._symbolDataIdList;
    // A short list is filled up with -1 and a long one cut, so there is an id for each reel; the
    // lookups below need at least three.
    ids.resize(attendanceSlotLines.size(), -1);
    for (std::size_t i = 0; i < ids.size(); ++i)
        attendanceSlotLines[i].index = ids[i];
    auto const& table = Table::SlotMachineAttendanceSymbolProbTable::Instance();
    auto const thing = table.GetData(ids[0]), sign = table.GetData(ids[1]), value = table.GetData(ids[2]);
    auto const item = thing ? Table::ItemBaseTable::Instance().GetData(thing->ExchangeItemId) : nullptr;
    if (!item || !sign || !value) {
        _icon->sprite = Sprite{};
        for (auto const text : {&_value1, &_sign, &_value2, &_value3, &_bonus, &_bonusRate})
            (*text)->SetText("");
        return _totalValue->SetText(ConvertNumber::GetChipNumber(answer._acquireChip));
    }
    _icon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
    _value1->SetText(ConvertNumber::GetChipNumber(thing->SymbolValue));
    _value2->SetText(ConvertNumber::GetChipNumber(value->SymbolValue));
    bool const multiplies = sign->AttendanceCalcSignType == eAttendanceCalcSignType::TYPE_MULIPLY;
    _sign->fontSize = multiplies ? 52 : 90;
    _sign->SetText(multiplies ? "X" : "+");
    ShowSum(multiplies ? thing->SymbolValue * value->SymbolValue : thing->SymbolValue + value->SymbolValue);
}

void AttendSlotUI::ShowSum(std::int64_t sum)
{
    auto const& days = Table::SlotMachineAttendanceDailyBonusTable::Instance();
    // Days beyond the table's last count as the last. A sum of 150 at a rate of 0.25 gives 37.5,
    // cut to 37, and a total of 187.
    auto const rate = days.GetBounsValue(std::min(AcUserInfo::AttendanceAccumulateCount(), days.MaxDayCount()));
    auto const bonus = static_cast<std::int64_t>(static_cast<float>(sum) * rate);
    _value3->SetText(ConvertNumber::GetChipNumber(sum));
    _bonus->SetText("+" + ConvertNumber::GetChipNumber(bonus));
    _bonusRate->SetText(Orvo::Format("{0:0%}", rate));
    _totalValue->SetText(ConvertNumber::GetChipNumber(sum + bonus));
}

void AttendSlotUI::SetPace(float speed, void (AttendanceSlotLight::*effect)())
{
    for (auto& light : attendanceSlotLights)
        ((*light).*effect)();
    for (auto& lights : _bonusLights)
        lights->speed = speed;
}

void AttendSlotUI::SlotStart()
{
    _closeButton->Object().SetActive(false);
    canStop = failStop = false;
    for (auto& reel : attendanceSlotLines)
        reel->StartMove();
    SetPace(4, &AttendanceSlotLight::SpeedEffect);
}

Routine AttendSlotUI::SlotStop(float delayTime)
{
    co_await Seconds(delayTime);
    failStop = !canStop;
    if (canStop)
        for (auto& reel : attendanceSlotLines)
            reel->StartRoutine(reel->Stop());
}

void AttendSlotUI::SlotSlow() { SetPace(2, &AttendanceSlotLight::SlowEffect); }

void AttendSlotUI::SlotFinish(int order)
{
    PlayClip(*_audioSource, "AttendanceSpinStop");
    if (order == 0) {
        Reveal(*_icon);
        Reveal(*_value1);
    } else if (order == 1) {
        Reveal(*_sign);
    } else {
        SetPace(1, &AttendanceSlotLight::BasicEffect);
        Reveal(*_value2);
        StartRoutine(FinishResult());
    }
}

Routine AttendSlotUI::FinishResult()
{
    co_await Seconds(0.5f);
    Reveal(*_equal);
    co_await Seconds(0.3f);
    Reveal(*_value3, "AttendanceTextTotal");
    co_await Seconds(0.3f);
    Reveal(*_bonus);
    co_await Seconds(0.2f);
    Reveal(*_bonusIcon);
    co_await Seconds(0.2f);
    Reveal(*_totalValue);
    attendanceSlotLines[0].FinishEffect();
    // Comes after the total is on view, 1.5 seconds after the last reel. The paid button may show
    // from here, but stays locked for another second.
    _play.Claim();
    currentFreeSpinnig = false;
    RefreshFreeSpinButton();
    co_await Seconds(1);
    _spinButton->SetInteractable(true);
    if (autoSpin)
        PaidSpin();
    else
        EndSpin();
}

void AttendSlotUI::EndSpin()
{
    currentFreeSpinnig = false;
    _spinButton->SetInteractable(true);
    _closeButton->Object().SetActive(true);
    RefreshFreeSpinButton();
}

void AttendSlotUI::GiveUp(eGameResult result)
{
    // A timer left running could reach into the next spin.
    _stopping.Stop();
    // StopAtOnce calls no handlers, so SlotFinish does not run and EndSpin has to be called here.
    for (auto& reel : attendanceSlotLines)
        reel->StopAtOnce();
    SetPace(1, &AttendanceSlotLight::BasicEffect);
    autoSpin = false;
    EndSpin();
    TellRefusal(result, Wish::Play);
}

void AttendSlotUI::Reveal(Component& part, const char* sound)
{
    part.Object().SetActive(true);
    if (auto const clip = ResourcesManager::Instance().GetAudioClip(sound))
        _audioSource->PlayOneShot(clip, 0.2f);
}

// The parts hidden here are filled as soon as the answer comes and shown by Reveal later, so they
// don't get ahead of the reels.
void AttendSlotUI::HideReveal()
{
    for (Component* const part : std::initializer_list<Component*>{
             &*_icon, &*_value1, &*_sign, &*_value2, &*_equal, &*_value3, &*_bonus, &*_bonusIcon, &*_totalValue})
        part->Object().SetActive(false);
}

}
