#pragma once
#include "table/Room.h"
#include "table_view/seats/BetEventBox.h"

namespace Brenvik::Dalmora {

// What the own seat is asked, and told, when somebody wants a side show or goes all-in.
class BetPrompts final : public Component {
public:
    void SideShow(const Room& room);
    enum class AllIn { NoLimit, PotLimit };
    void AskAllIn(const Room& room, AllIn kind);
    void Close();

    Handlers<> answered; // the player has decided

private:
    using Answer = std::function<void(bool)>;
    void Ask(const std::string& question, Answer answer);

    Field<BetEventBox> _betEventBox{this, "_betEventBox"}; // asks
    Field<BetEventBox> _betEventFrom{this, "_betEventFrom"}; // tells
};

void VibrateIfWanted();

}
