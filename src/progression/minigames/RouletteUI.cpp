/*
 * Runs the roulette window, from its costs and its wheel to the claim of a win. Initialize reads
 * the machine's row first, because the costs and the pieces are built from it. A spin sends a
 * request; the answer stores the winning id and starts the animation, and a second later the wheel
 * is set to that piece. The animator's end event then claims the win and fills the gauge, and the
 * end of that filling unlocks the window.
 */
#include "progression/minigames/RouletteUI.h"
#include "account_view/Prices.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameSoundTable.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/After.h"
#include "engine/Chance.h"
#include "engine/Layout.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "progression/minigames/FreeSpin.h"
#include "ui/AppEvent.h"
#include "ui/sound/SoundPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

static Registered<RouletteUI> const registerRouletteUI{"RouletteUI"};

// In the cost columns this id stands for no item, so the panel that belongs to it stays hidden.
static constexpr int noItem = 1;
static constexpr int turnSound = 10036, endSound = 10038;
static constexpr float pointerAngle = 195;

static std::string SoundOf(int id) { return Table::GameSoundTable::Instance().GetSoundPath(id); }

static eItemType TypeOf(int itemId)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(itemId);
    return item ? item->ItemType : eItemType::TYPE_NONE;
}

static void ShowItem(std::initializer_list<Image*> images, int itemId)
{
    auto const item = Table::ItemBaseTable::Instance().GetData(itemId);
    for (auto const image : images)
        if (item)
            image->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
}

void RouletteUI::Start()
{
    UIWindow::Start();
    _spinButton->OnClick(this, [this] { Spin(); });
    Ani->On("EndEvent", this, [this] { StartRoutine(EndEvent()); });
}

void RouletteUI::Initialize()
{
    if (auto const row = Table::SlotMachineBaseTable::Instance().GetData(RouletteMachine))
        slotData = *row;
    ShowCosts();
    MakeWheel();
}

void RouletteUI::ShowCosts()
{
    _qPInfo->SetActive(slotData.UseItemId != noItem);
    _couponInfo->SetActive(slotData.CouponItemId != noItem);
    ShowItem({&*_needQPIcon, &*_currentQPIcon}, slotData.UseItemId);
    ShowItem({&*_needCouponIcon, &*_currentCouponIcon}, slotData.CouponItemId);
    auto const cost = ConvertNumber::GetItemNumber(
        TypeOf(slotData.UseItemId), slotData.UseItemValue, static_cast<int>(*_needQPValue->fontSize), false);
    _needQPValue->SetText("x" + cost);
    _needCouponValue->SetText("x" + ConvertNumber::GetChipNumber(slotData.CouponItemValue));
}

// A number of pieces that there is no shape for makes an empty wheel, which cannot be turned.
void RouletteUI::MakeWheel()
{
    auto rows = Table::SlotMachineRouletteSymbolProbTable::Instance().GetDataList(slotData.BetGroup);
    std::ranges::stable_sort(rows, {}, &Table::SlotMachineRouletteSymbolProbTableData::SortOrder);
    auto const shape = rows.size() == 9 ? &_hitPiece9
        : rows.size() == 12             ? &_hitPiece12
        : rows.size() == 18             ? &_hitPiece18
                                        : nullptr;
    if (!shape)
        return;
    for (auto const row : rows) {
        auto& piece = Clone(**shape, *_pivot);
        // The length of the list before the piece is added is its place: with 12 pieces the fourth
        // stands at 30 * 3 = 90 degrees.
        piece.Object().rotation.z = 360.f / static_cast<float>(rows.size()) * static_cast<float>(pieceList.size());
        piece.Object().SetActive(true);
        piece.SetData(*row);
        pieceList.emplace_back(&piece);
    }
    TurnTo(static_cast<std::size_t>(Chance::Below(static_cast<int>(pieceList.size()))));
}

// Somewhere on it, but not at its edges.
void RouletteUI::TurnTo(std::size_t piece)
{
    auto const width = 360.f / static_cast<float>(pieceList.size());
    // The wheel turns back by the piece's own angle. With 12 pieces, each 30 wide, piece 3 gives
    // 30 * 9 + 195 = 465, plus 5 to 25, so 5 degrees are kept free at either side. The list must
    // not be empty.
    _pivot->rotation.z =
        width * static_cast<float>(pieceList.size() - piece) + pointerAngle + Chance::Between(5, width - 5);
}

void RouletteUI::Show()
{
    _arrow->SetActive(true);
    UIWindow::Show();
    RefreshInfo();
    RefreshGage(true);
    Ani->SetTrigger("Ready");
}

void RouletteUI::HideWindow()
{
    UIWindow::HideWindow();
    Announce(AppEvent{"Roulette_Touch_Exit"});
    _arrow->SetActive(false);
}

void RouletteUI::OnEnable()
{
    auto const type = TypeOf(slotData.UseItemId);
    auto const isPoints = type == eItemType::TYPE_QUOVAPOINT;
    auto const balance = [type] { return BalanceOf(static_cast<int>(type)).value_or(0); };
    // The balance is written once here, and the watch brings later changes. An item type without a
    // balance counts as 0.
    isPoints ? _currentQPValue->FixQPValue(balance()) : _currentQPValue->FixValue(balance());
    _subscriptions.WatchChanges(balance, [this, isPoints](std::int64_t now) {
        isPoints ? _currentQPValue->SetQPValue(now) : _currentQPValue->SetValue(now);
    });
}

void RouletteUI::OnDisable()
{
    _subscriptions.Clear();
    // A win whose turning is cut short is claimed here, and an answer still on its way will no
    // longer start the wheel.
    _play.Leave();
    Unlock();
}

void RouletteUI::RefreshInfo()
{
    auto const coupons = AcUserInfo::CountOfItem(slotData.CouponItemId);
    _currentCouponValue->SetText(std::to_string(coupons));
    bool const isFree = HasFreeSpin(slotData);
    // A free spin goes before coupons, and coupons before the item: with 9 coupons at a price of
    // 10, the item's price shows.
    bool const takesCoupon = !isFree && slotData.CouponItemId != noItem && coupons >= slotData.CouponItemValue;
    _needFree->SetActive(isFree);
    _needCoupon->SetActive(takesCoupon);
    _needQP->SetActive(!isFree && !takesCoupon && slotData.UseItemId != noItem);
}

void RouletteUI::RefreshGage(bool skip)
{
    int const count = AcUserInfo::User()._rouletteFeverCount;
    if (count == 0 || count == slotData.FeverValue)
        _gageHandle->SetActive(false);
    // A count of 4 out of 10 fills 0.4 of it; without a fever value it stays at 0 and nothing is
    // divided.
    auto const part = slotData.FeverValue > 0 ? static_cast<float>(count) / static_cast<float>(slotData.FeverValue) : 0;
    auto const filling =
        _feverGage->FillTo(part, 1).OnUpdate(this, [this] { PlaceHandle(); }).Then(this, [this] { FinishGage(); });
    if (skip)
        filling.Complete();
}

void RouletteUI::PlaceHandle() { _gageHandle->position.x = _feverGage->Object().Area().x * _feverGage->fillAmount; }

void RouletteUI::FinishGage()
{
    int const count = AcUserInfo::User()._rouletteFeverCount;
    bool const isFever = count == slotData.FeverValue;
    PlaceHandle();
    _gageHandle->SetActive(count > 0 && !isFever);
    _bonusTxt->SetActive(!isFever);
    _bonusEff->SetActive(isFever);
    for (auto& piece : pieceList)
        piece->SetHitPanel(isFever);
    // An empty wheel leaves the button off, because TurnTo would have no width to work with.
    _spinButton->SetInteractable(!pieceList.empty());
    Unlock();
}

void RouletteUI::Lock()
{
    Hold();
    _closeButton->Object().SetActive(false);
}

void RouletteUI::Unlock()
{
    LetGo();
    _closeButton->Object().SetActive(true);
}

void RouletteUI::Spin()
{
    Announce(AppEvent{"Roulette_Touch_Spin"});
    // The number ties the answer to this press. No price is sent along; a lack of means comes back
    // as a result.
    auto const play = _play.Begin();
    SendPacket_req_slotMachineRoulettePlay(
        UnderOverlay{this, [this, play](const Answer& answer) { TakeAnswer(play, answer); }});
}

void RouletteUI::TakeAnswer(int play, const Answer& answer)
{
    // A stale answer ends here, and Take has already claimed its win.
    if (!_play.Take(play, answer._rewardUId))
        return;
    auto const result = answer._result;
    if (result == RESULT_LACKCHIP || result == RESULT_LACKDIAMOND || result == RESULT_LACKQUOVAPOINT)
        Announce(AppEvent{"Roulette_Spin_Result_Empty"});
    if (result != RESULT_OK)
        return TellRefusal(result, Wish::Play);
    // Only the coupon count changes at once. The price and the gauge wait for EndEvent, so while
    // the wheel turns they still show the state before this spin.
    _currentCouponValue->SetText(std::to_string(AcUserInfo::CountOfItem(slotData.CouponItemId)));
    resultIndex = answer._symbolDataId;
    StartRoutine(StartSpin());
    Announce(AppEvent{"Roulette_Spin_Result_Success"});
}

Routine RouletteUI::StartSpin()
{
    // The close button and the spin button come back in FinishGage, when the gauge has filled
    // after EndEvent. If the window is disabled before that, OnDisable does the unlocking.
    Lock();
    _arrow->SetActive(false);
    _mainAudio->Stop();
    _spinButton->SetInteractable(false);
    for (auto& piece : pieceList)
        piece->EndAni();
    Ani->SetTrigger("Start");
    StartRoutine(PlaySpinSound());
    co_await Seconds(1);
    SetResult();
}

// While the wheel is so fast that nobody sees it jump. A piece that is not on it stands for the first.
void RouletteUI::SetResult()
{
    auto const found = std::ranges::find(pieceList, resultIndex, [](auto& piece) { return piece->Id(); });
    TurnTo(found == pieceList.end() ? 0 : static_cast<std::size_t>(found - pieceList.begin()));
}

Routine RouletteUI::PlaySpinSound()
{
    co_await Seconds(0.5f);
    if (auto const clip = ResourcesManager::Instance().GetAudioClip(SoundOf(turnSound)))
        _spinAudio->PlayLoop(clip);
    // Volume and pitch fall together by 0.01 every tenth of a second, which takes about nine
    // seconds from 0.92. If EndEvent stops the audio first, that ends the loop.
    for (float level = 0.92f; level > 0 && _spinAudio->IsPlaying(); level -= 0.01f) {
        _spinAudio->SetVolume(level);
        _spinAudio->SetPitch(level);
        co_await Seconds(0.1f);
    }
}

Routine RouletteUI::EndEvent()
{
    co_await Seconds(1);
    // An id that is not on the wheel lights no piece, though the wheel has stopped at the first.
    for (auto& piece : pieceList)
        if (piece->Id() == resultIndex)
            piece->StartAni();
    _play.Claim();
    _spinAudio->Stop();
    PlayClip(*_mainAudio, SoundOf(endSound));
    RefreshGage(false);
    RefreshInfo();
}

}
