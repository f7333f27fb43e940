/*
 * Shows the rank and name of a hand and fills a gauge to its strength. OnCardGage looks the
 * strength up in a table, then fades the name in while the mask fills, all in one tween that
 * OnDisable stops and undoes.
 */
#include "table_view/cards/CardGage.h"
#include "data/tables/GameStrengthTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<CardGage> const registerCardGage{"CardGage"};

static std::string RankName(int number)
{
    switch (number) {
    case 11:
        return "J";
    case 12:
        return "Q";
    case 13:
        return "K";
    case 14:
        return "A";
    default:
        return std::to_string(number);
    }
}

std::string HandName(const AcNetData_DeckInfo& deck)
{
    constexpr int trail = 80001; // the weaker ones follow
    auto const rank = static_cast<int>(deck._genealogyType);
    auto const isHand = rank >= 1 && rank <= 6;
    // The sentences run from strongest to weakest: rank 6 reads 80001 and rank 1 reads 80006. A
    // rank outside 1 to 6 leaves just the card's rank and a space.
    return RankName(deck._genealogyCardNumber) + " " + (isHand ? Table::Sentence(trail + 6 - rank) : "");
}

void CardGage::OnCardGage(const AcNetData_DeckInfo& deck, eGameType game, bool skip)
{
    float const strength =
        Table::GameStrengthTable::Instance().GetMadeStenght(game, deck._genealogyType, deck._genealogyCardNumber);
    _movement.Kill();
    // Emptied first, so that the fill starts from nothing and stays empty when the strength is not
    // above zero.
    _cardGageMask->fillAmount = 0;
    auto& text = _cardRankText->TargetText();
    text.Object().SetActive(true);
    _cardRankText->SetString(HandName(deck));
    _movement = Tween::Sequence().Append(_cardRank->FadeTo(0.8f, 0.5f)).Join(text.FadeTo(1, 0.5f));
    if (strength > 0)
        _movement.Join(_cardGageMask->FillTo(strength, 0.5f).Ease(Easing::InOutBack));
    if (skip)
        _movement.Complete();
    Object().SetActive(true);
}

void CardGage::OnDisable()
{
    // The tween goes first, or it could go on changing the values that are set back here.
    _movement.Kill();
    auto& text = _cardRankText->TargetText();
    text.Object().SetActive(false);
    text.SetAlpha(0);
    _cardRank->SetAlpha(0);
    _cardGageMask->fillAmount = 0;
}

}
