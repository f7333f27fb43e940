/*
 * Counts down to a moment in application time, which _end holds while the timer runs, and calls
 * back once when it is reached. Update does the work, and disabling the object ends the count
 * without the callback.
 */
#include "ui/text/TextTimer.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include "ui/text/ConvertTime.h"
#include <utility>

static Registered<TextTimer> const registerTextTimer{"TextTimer"};

void TextTimer::SetTimer(float seconds, Callback<> onComplete)
{
    _end = Application::Current().Now() + seconds;
    _onComplete = std::move(onComplete);
}

void TextTimer::SetLimit(std::optional<float> seconds, Callback<bool> changed)
{
    bool const isCounting = seconds && *seconds > 0;
    Object().SetActive(isCounting);
    // No limit reports false; a limit of 0 or less reports true at once.
    changed(seconds && !isCounting);
    if (isCounting)
        SetTimer(*seconds, {this, [this, changed] {
                                Object().SetActive(false);
                                changed(true);
                            }});
}

void TextTimer::Update()
{
    if (!_end)
        return;
    double const left = *_end - Application::Current().Now();
    _timeValue->SetText(ConvertTime::GetTime(static_cast<int>(left)));
    if (left > 0)
        return;
    // Cleared before the call, or a time set by the callback would be lost.
    _end.reset();
    std::exchange(_onComplete, {})(); // which may set the next time
}

void TextTimer::OnDisable()
{
    _end.reset();
    _timeValue->SetText("-");
}
