#pragma once
#include "engine/Handlers.h"

// Rewarded adverts: the reward is due only when one was seen to its end.
class Adverts {
public:
    enum class Result { Failed, Skipped, Finished };
    using Answer = std::function<void(Result)>;

    static Adverts& Instance();
    bool IsSupported() const { return isSupported; }
    bool IsReady() const;
    void Show(Ref<const Living> owner, Answer answer);

    // What the desktop answers next; a film, if it has one to show, answers by itself.
    bool isSupported = true;
    bool isReady = true;
    Result nextResult = Result::Finished;
    std::function<void(Answer)> film;
    double secondsToNext = 0; // after one was shown

private:
    double _readyAt = 0;
};
