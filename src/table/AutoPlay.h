#pragma once
#include "engine/SceneObject.h"

namespace Brenvik::Dalmora {

class GameBetManager;

// Plays the own seat's turns where the player has switched that on. It sits beside the bet controller, which tells it
// what happens; the floor of several tables at once brings it.
class AutoPlay : public Component {
public:
    virtual void Init(GameBetManager& bets) = 0;
    virtual void Turn() = 0; // the own turn has begun, and nothing was reserved for it
    virtual void SetAuto(bool on) = 0; // switched at the table, maybe in the own turn
    virtual void Stop() = 0;
    virtual void SideShow(bool skip) = 0; // somebody asks somebody
    virtual void GameEnd(bool skip) = 0;
    virtual void AddHistory(int preset, int gameModeId, bool isWon) = 0; // a hand that it has played is over
};

void RegisterAutoPlay(AutoPlay& (*make)(SceneObject&));
AutoPlay* AddAutoPlay(SceneObject& object); // none if nobody has registered

//     static AutoPlayBy<AutoBet> const autoPlay;
template <class T>
struct AutoPlayBy {
    AutoPlayBy()
    {
        RegisterAutoPlay([](SceneObject& object) -> AutoPlay& { return object.Add<T>(); });
    }
};

}
