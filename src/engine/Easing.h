#pragma once

// Each curve comes as In, Out and InOut: slow at the beginning, at the end, or at both.
enum class Easing {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,
    InBounce,
    OutBounce,
    InOutBounce,
    Default = OutQuad
};

// How far a movement has come at the part t of its time; both from 0 to 1. Back and elastic easings overshoot.
float Ease(Easing easing, float t);
