/*
 * Keeps one amount, betNeedValue, and makes slider, presets, plus, minus and dial agree on it.
 * Init has to come before SetBetSlider, which builds the range of a turn from the boot and type
 * kept there. Every choice in a turn ends in SetValue, which rebuilds the dial unless the dial
 * itself made the change. Two watches drive the rest: the dial's offset leads to TurnDial, the
 * all-in state to ShowAllIn.
 */
#include "indian_poker/RaiseInput.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "indian_poker/PointText.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

static Registered<RaiseInput> const registerRaiseInput{"RaiseInput"};

static constexpr int bootTimes[] = {1, 2, 4}, chaalTimes[] = {2, 3, 4};

static void PlayEffect(int id) { UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(id)); }

void RaiseInput::Awake()
{
    _chaalButton->OnClick(this, [this] { confirmed(); });
    _betSlider->OnChange(this, [this](float step) { ChooseStep(static_cast<int>(step)); });
    // StepOf rounds down, so from between two steps plus goes to the next one, but minus skips the
    // one just below. With a least of 100 and a unit of 100, 250 is at step 1: plus gives 300,
    // minus gives 100.
    _plusButton->OnClick(this, [this] { ChooseStep(_range.StepOf(betNeedValue) + 1); });
    _minusButton->OnClick(this, [this] { ChooseStep(_range.StepOf(betNeedValue) - 1); });
    _potButton->OnClick(this, [this] { Choose(_turn.pot); });
    _allInButton->OnClick(this, [this] { Choose(_turn.balance); });
    for (int i = 0; i < 3; ++i) {
        _bootButtons[i].OnClick(this, [this, i] { Choose(bootTimes[i] * bootValue); });
        _chaalButtons[i].OnClick(this, [this, i] { Choose(chaalTimes[i] * _turn.previousBet); });
    }
    disposalbles.WatchChanges(
        [this] { return _lowDial->ResultValue(); }, [this](std::int64_t offset) { TurnDial(offset); });
    // The panel is part of the condition because the amount and the balance are both 0 before the
    // first turn, which already counts as all in. Hiding the block also puts the flames out.
    disposalbles.WatchChanges(
        [this] { return _panel->Active() && IsAllIn(); }, [this](bool isAllIn) { ShowAllIn(isAllIn); });
}

void RaiseInput::Write(Text& text, std::int64_t value) const { WritePoints(text, _type, value); }

void RaiseInput::Init(std::int64_t boot, eGamePlayGoodsType type)
{
    bootValue = boot;
    _type = type;
    betNeedValue = 0;
    for (auto& text : _chaalValue)
        Write(*text, 0);
    SetButtons(false);
    _handleQP->SetActive(type == eGamePlayGoodsType::TYPE_QP);
    _handleSQP->SetActive(type == eGamePlayGoodsType::TYPE_SQP);
}

void RaiseInput::SetButtons(bool flag)
{
    for (auto const* button : {&_chaalButton, &_plusButton, &_minusButton})
        (*button)->SetInteractable(flag);
    _panel->SetActive(flag);
}

void RaiseInput::SetBetSlider(const Turn& turn)
{
    _range = {turn.balance, turn.call, bootValue, OnePoint(_type)};
    _turn = turn;
    // With a balance below the call the block is hidden. The amount is still set further down, and
    // is then the whole balance.
    SetButtons(_range.CanRaise());
    ShowPresets();
    // With nothing to choose it shows full.
    _betSlider->SetRange(0, static_cast<float>(std::max(1, _range.steps)));
    _betSlider->SetInteractable(_range.HasChoice());
    SetValue(_range.Least());
}

void RaiseInput::ShowPreset(Button& button, Text& text, std::int64_t amount) const
{
    button.SetInteractable(_range.balance >= amount);
    Write(text, amount);
}

void RaiseInput::ShowPresets()
{
    ShowPreset(*_potButton, *_potValueText, _turn.pot);
    ShowPreset(*_allInButton, *_allInValueText, _turn.balance);
    bool const isFirst = _turn.call == 0;
    // ShowPreset always leaves this button on, since the balance covers itself, so the real
    // condition has to be set after it.
    _allInButton->SetInteractable(_turn.balance >= bootValue && (_range.HasChoice() || isFirst));
    for (int i = 0; i < 3; ++i) {
        ShowPreset(_bootButtons[i], _bootValues[i], bootTimes[i] * bootValue);
        ShowPreset(_chaalButtons[i], _chaalValues[i], chaalTimes[i] * _turn.previousBet);
    }
    _firstButtons->SetActive(isFirst);
    _raiseButtons->SetActive(!isFirst);
}

void RaiseInput::Choose(std::int64_t amount) { SetValue(std::min(amount, _range.balance)); }

void RaiseInput::ChooseStep(int step)
{
    constexpr int slides = 10025;
    SetValue(_range.At(std::clamp(step, 0, _range.steps)));
    PlayEffect(slides);
}

// The dial stays as it is while a finger turns it.
void RaiseInput::SetValue(std::int64_t value, Dial dial)
{
    betNeedValue = value;
    for (auto& text : _chaalValue)
        Write(*text, value);
    ShowStep();
    if (dial == Dial::Keep)
        return;
    // The dial reports offsets from this amount and starts again at 0, so both have to change
    // together.
    _dialBase = value;
    _lowDial->SetDial(_range.HasChoice()
            ? DialRange::For({_range.balance, value, _range.Least(), bootValue}, OnePoint(_type))
            : DialRange{},
        _type);
}

void RaiseInput::ShowStep()
{
    // Set silently, because a reported change would run ChooseStep and pull an amount between two
    // steps down to the lower one.
    _betSlider->SetSilently(_range.HasChoice() ? static_cast<float>(_range.StepOf(betNeedValue)) : 1);
    _plusButton->SetInteractable(betNeedValue < _range.balance);
    _minusButton->SetInteractable(betNeedValue > _range.Least());
}

void RaiseInput::TurnDial(std::int64_t offset)
{
    constexpr int ticks = 10032;
    // With a least of 300 and a preset of 200, the dial can go back to 200 but no lower.
    auto const least = std::min(_dialBase, _range.Least()); // a preset can be below it
    auto const amount = std::clamp(_dialBase + offset, least, _range.balance);
    if (amount == betNeedValue)
        return; // it was built anew
    SetValue(amount, Dial::Keep);
    PlayEffect(ticks);
}

void RaiseInput::ShowAllIn(bool isAllIn)
{
    constexpr int flames = 10029;
    _flame.Stop();
    if (!isAllIn)
        return _skeletonAllin->CloseSkeleton();
    PlayEffect(flames);
    _flame = StartRoutine(_skeletonAllin->OnSkeleton("5_all_in", true, 0));
}

void RaiseInput::OnDisable()
{
    _flame.Stop();
    _skeletonAllin->CloseSkeleton();
}

}
