#pragma once
#include "engine/Application.h"

// Device services answer on the main thread, and never from within the call.
template <class... A, class... Values>
void AnswerNextFrame(Ref<const Living> owner, std::function<void(A...)> answer, Values... values)
{
    Application::Current().Post(
        [callback = Callback<A...>{owner, std::move(answer)}, values...] { callback(values...); });
}
