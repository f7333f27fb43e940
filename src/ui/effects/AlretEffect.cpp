#include "ui/effects/AlretEffect.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<AlretEffect> const registerAlretEffect{"AlretEffect"};

void AlretEffect::OnSequence()
{
    if (_text)
        _text->colour = *_alretColor;
    sequence.Kill();
    Object().SetActive(true);
    auto& mark = _image->Object();
    mark.scale = {1, 1, 1};
    mark.alpha = 1;
    sequence =
        Tween::Sequence().Wait(1).Append(Tween::Scale(&mark, 1.5f, 1)).Join(Tween::Fade(&mark, 0, 1)).Loop(Endless);
}

void AlretEffect::OffSequence()
{
    if (_text)
        _text->colour = *_noneColor;
    Object().SetActive(false);
    sequence.Kill();
}

}
