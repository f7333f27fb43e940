#include "engine/device/Adverts.h"
#include "engine/device/NextFrameAnswer.h"

Adverts& Adverts::Instance() { return Application::Current().Single<Adverts>(); }

void Adverts::Show(Ref<const Living> owner, std::function<void(Result)> answer)
{
    AnswerNextFrame(owner, std::move(answer), isReady ? nextResult : Result::Failed);
}
