#pragma once
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "engine/Tween.h"
#include "protocol/records/RoomRecords.h"

namespace Brenvik::Dalmora {

// The ranks of one hand that is over.
class IndianPokerHistorySlot final : public Component {
public:
    void SetCardNumber(int number, int ownFace, int otherFace);
    static std::string RankOf(int face); // an ace is "A", a king 13; -1 is a card that nobody knows

private:
    Field<Text> _number{this, "_number"}, _youCard{this, "_youCard"}, _otherCard{this, "_otherCard"};
};

// What was dealt since the deck was shuffled: who counts it knows more about the own card. It slides out from the side.
class IndianPokerHistoryPanel final : public Component {
public:
    void SetHIstorySlot(int ownSeat, const std::vector<AcNetData_RoomCardHistoryInfo>& cardHistory);
    void SetHIstorySlot(int ownFace, int otherFace); // one more hand
    void ResetHIstorySlot();
    int Count() const { return currentCount; }

    void Awake() override;
    void OnDisable() override;

private:
    void Open(bool open);

    Field<SceneObject> _panel{this, "_panel"};
    Field<Toggle> _toggle{this, "_toggle"};
    FieldList<IndianPokerHistorySlot> _slots{this, "_slots"};
    int currentCount = 0;
    Tween _slide;
};

}
