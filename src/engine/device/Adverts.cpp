/*
 * Answers a request for an advert through film if one is set, else with nextResult, and with
 * Failed while IsReady says no.
 */
#include "engine/device/Adverts.h"
#include "engine/device/NextFrameAnswer.h"

Adverts& Adverts::Instance() { return Application::Current().Single<Adverts>(); }

bool Adverts::IsReady() const { return isReady && Application::Current().RealNow() >= _readyAt; }

void Adverts::Show(Ref<const Living> owner, Answer answer)
{
    if (!IsReady())
        return AnswerNextFrame(owner, std::move(answer), Result::Failed);
    // The wait counts from the start of the showing, whatever its result.
    _readyAt = Application::Current().RealNow() + secondsToNext;
    if (film)
        return film(Callback<Result>{owner, std::move(answer)});
    AnswerNextFrame(owner, std::move(answer), nextResult);
}
