#include "multi_table/MultiStateEffect.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<MultiStateEffect> const registerMultiStateEffect{"MultiStateEffect"};

void MultiStateEffect::ShowText(bool on)
{
    _plate->SetActive(on);
    if (_base)
        _base->SetActive(!on);
}

void MultiStateEffect::OnEffect(TYPE type, bool multiple, bool)
{
    _childText->SetIndex(SentenceOf(type));
    _childText->TargetText().colour = ColourOf(type);
    _x2->SetActive(multiple);
    _back->SetActive(type == TYPE::PACK);
    ShowText(true);
}

void MultiStateEffect::OffEffect()
{
    _back->SetActive(false);
    ShowText(false);
}

}
