/*
 * Shows a countdown as a shrinking image, with an optional second image, a turning effect, a
 * number and an alarm. RunTo turns a deadline into a share and a remaining time, and OnTimeGage
 * starts the tweens. Each update of the main fill then goes through Tell, which derives the
 * seconds from that fill, starts the alarm and hides the object at zero.
 */
#include "table_view/seats/TimeGage.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static Registered<TimeGage> const registerTimeGage{"TimeGage"};

void TimeGage::SetAlram(int time, int dataId)
{
    alramTime = time;
    alramTimeSoundDataId = dataId;
}

// Without a limit there is nothing to count.
void TimeGage::RunTo(DateTime deadline, float limitSeconds)
{
    float const left = SecondsUntil(deadline);
    if (limitSeconds <= 0 || left <= 0)
        return Object().SetActive(false);
    // With a limit of 20 seconds and 5 left, 0.75 has gone: the image starts at 0.25 and empties
    // in 5 seconds.
    OnTimeGage(static_cast<int>(limitSeconds), 1 - left / limitSeconds, left);
}

void TimeGage::OnTimeGage(int limitSeconds, float prog, float remainTime)
{
    // Tweens of an earlier run would otherwise go on moving the same images.
    for (auto const* tween : {&_fill, &_fill2, &_turn})
        tween->Kill();
    StopAlarm();
    // The alarm may have changed the colour in the run before.
    _gageImage->colour = *_colour;
    _gageImage->fillAmount = 1 - prog;
    _fill = _gageImage->FillTo(0, remainTime)
                .Ease(Easing::Linear)
                .OnUpdate(this, [this, limitSeconds] { Tell(limitSeconds); })
                .Finally(this, [this] { StopAlarm(); });
    if (_gageImage2) {
        _gageImage2->fillAmount = 1 - prog;
        _fill2 = _gageImage2->FillTo(0, remainTime).Ease(Easing::Linear);
    }
    if (_gageEffect) {
        // At 0.75 gone the effect starts at -270 degrees and has a quarter turn left.
        _gageEffect->rotation = {0, 0, -360 * prog};
        _turn = Tween::Rotation(_gageEffect, {0, 0, -360}, remainTime).Ease(Easing::Linear);
    }
    Object().SetActive(true);
    for (auto const* part : {&_effect, &_back})
        if (*part)
            (*part)->SetActive(true);
    // A run that begins inside the last seconds sounds at once, without waiting for the first
    // update.
    Tell(limitSeconds);
}

void TimeGage::Tell(int limitSeconds)
{
    // A fill of 0.21 with a limit of 20 is 4.2 seconds, shown as 5, so 0 appears only when the
    // time is up.
    float const left = _gageImage->fillAmount * static_cast<float>(limitSeconds);
    if (_remainTimeText)
        _remainTimeText->SetText(std::to_string(static_cast<int>(std::ceil(left))));
    if (left <= 0)
        return Object().SetActive(false);
    if (left <= static_cast<float>(alramTime) && !isTimeUpPlaying)
        StartAlarm();
}

void TimeGage::StartAlarm()
{
    isTimeUpPlaying = true;
    _gageImage->colour = *_alarmColour;
    if (_soundPlayer)
        _soundPlayer->Play(Table::GameSoundTable::Instance().GetSoundPath(alramTimeSoundDataId));
}

void TimeGage::StopAlarm()
{
    // Clearing the flag first means that repeated calls stop the sound just once.
    if (std::exchange(isTimeUpPlaying, false) && _soundPlayer)
        _soundPlayer->Stop();
}

void TimeGage::OnEffect()
{
    _fill.Kill();
    _gageImage->fillAmount = 1;
    Object().SetActive(true);
    if (_gageEffect)
        _turn = Tween::Rotation(_gageEffect, {0, 0, -360}, 1).Ease(Easing::Linear).Loop(Endless);
}

void TimeGage::OnDisable()
{
    for (auto const* part : {&_effect, &_back})
        if (*part)
            (*part)->SetActive(false);
    for (auto const* tween : {&_fill, &_fill2, &_turn})
        tween->Kill();
    StopAlarm();
}

}
