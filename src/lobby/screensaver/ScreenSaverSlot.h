#pragma once
#include "engine/Watch.h"
#include "net/AcEnterRoomInfo.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

// How one of the tables has fared since the screensaver came.
class ScreenSaverSlot final : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    std::int64_t Chips() const; // in the safe of this table
    void RefreshSlot(); // at another table the counts go on
    void Watch(const std::shared_ptr<AcEnterRoomInfo>& table);
    void CountHand(bool isWon);

    Setting<int> _oder{this, "order"};
    Field<Text> _play{this, "_play"}, _winRate{this, "_winRate"};
    Field<LocalizationText> _state{this, "_state"};
    Field<Numbering> _chip{this, "_chip"}, _changeChip{this, "_changeChip"};
    WatchGroup _tables, disposalbles;
    int playCount = 0, winCount = 0;
    std::int64_t currentChip = 0;
};

}
