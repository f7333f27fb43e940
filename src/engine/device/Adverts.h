#pragma once
#include "engine/Handlers.h"

// Rewarded adverts: the reward is due only when one was seen to its end.
class Adverts {
public:
    enum class Result { Failed, Skipped, Finished };

    static Adverts& Instance();
    bool IsSupported() const { return true; }
    bool IsReady() const { return isReady; }
    void Show(Ref<const Living> owner, std::function<void(Result)> answer);

    // What the desktop answers next.
    bool isReady = true;
    Result nextResult = Result::Finished;
};
