/*
 * Shows a seat's last action in words and colour. OnEffect fills the labels, frames and marks,
 * then either shows the small label at once or plays the large one first and lets the small one
 * grow after it. OnDisable stops that and hides both.
 */
#include "table_view/seats/StateEffect.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<StateEffect> const registerStateEffect{"StateEffect"};

Colour LastAction::ColourOf(TYPE type)
{
    using enum TYPE;
    switch (type) {
    case BLIND:
        return {0.45f, 0.76f, 1};
    case CHHAL:
    case SEEN:
        return {0.50f, 0.88f, 0.68f};
    case PACK:
        return {0.74f, 0.78f, 0.76f};
    case SIDESHOW:
    case SHOW:
        return {1, 0.87f, 0.55f};
    case ALLIN:
    case POTBET:
        return {1, 0.60f, 0.58f};
    }
    // Reached only by a value outside the enum. Having no default case lets compilers warn when a
    // new TYPE is not handled.
    return {};
}

int LastAction::SentenceOf(TYPE type)
{
    constexpr int firstSentence = 620001; // the others follow in their order
    // BLIND is 0 and gives 620001, PACK is 3 and gives 620004. A reordered TYPE would show the
    // wrong sentences.
    return firstSentence + static_cast<int>(type);
}

void StateEffect::OnEffect(TYPE type, bool multiple, bool skip)
{
    auto const colour = ColourOf(type);
    for (auto& label : _labels) {
        label->SetIndex(SentenceOf(type));
        label->TargetText().colour = colour;
    }
    for (auto& frame : _frame)
        frame->borderColour = colour;
    for (auto const* mark : {&_x2, &_x2Big})
        if (*mark)
            (*mark)->SetActive(multiple);
    if (_back)
        _back->SetActive(type == TYPE::PACK);
    // An earlier sequence would go on scaling the labels against the values set below.
    sequence.Kill();
    _child->SetActive(true);
    // The small label starts at nothing only if the large one plays, because only that sequence
    // makes it grow.
    _child->scale = skip || !_main ? Vec3{1, 1, 1} : Vec3{};
    if (_main) {
        _main->SetActive(!skip);
        _main->scale = {};
        if (!skip)
            sequence = Tween::Sequence()
                           .Append(Tween::Scale(_main, 1, 0.1f).Ease(Easing::OutBack))
                           .Wait(1)
                           .Append(Tween::Scale(_main, 0, 0.1f).Ease(Easing::InBack))
                           .Call(this, [this] { _main->SetActive(false); })
                           .Append(Tween::Scale(_child, 1, 0.1f).Ease(Easing::OutBack));
    }
    Object().SetActive(true);
}

void StateEffect::OnDisable()
{
    // This may leave a label half scaled, which does no harm: OnEffect sets the scales anew.
    sequence.Kill();
    _child->SetActive(false);
    if (_main)
        _main->SetActive(false);
}

}
