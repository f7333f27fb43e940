#pragma once
#include "engine/controls/Image.h"
#include "engine/Tween.h"
#include "protocol/records/RoomRecords.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// Names the own hand, and tells how strong it is.
class CardGage final : public Component {
public:
    void OnCardGage(const AcNetData_DeckInfo& deck, eGameType game, bool skip);

    void OnDisable() override;

private:
    Field<Graphic> _cardRank{this, "_cardRank"}; // behind the name
    Field<LocalizationText> _cardRankText{this, "_cardRankText"};
    Field<Image> _cardGageMask{this, "_cardGageMask"};
    Tween _movement;
};

std::string HandName(const AcNetData_DeckInfo& deck); // "K Pair"

}
