#pragma once

enum class Easing {
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InSine,
    OutSine,
    InOutSine,
    InCirc,
    OutCirc,
    InExpo,
    OutExpo,
    InOutExpo,
    InBack,
    OutBack,
    InOutBack,
    OutBounce,
    Default = OutQuad
};

// How far a movement has come at the part t of its time; both from 0 to 1, the back easings overshoot.
float Ease(Easing easing, float t);
