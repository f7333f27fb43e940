#pragma once
#include "engine/Routine.h"
#include "multi_table/AutoPlayRules.h"
#include "table/AutoPlay.h"

namespace Brenvik::Dalmora {

// Plays the own seat as the preset of its table says. It takes the time that a player would, and asks again before it
// bets whether the turn is still its own: the player may have bet, or switched it off.
class AutoBet final : public AutoPlay {
public:
    void Init(GameBetManager& bets) override;
    void Turn() override;
    void SetAuto(bool on) override;
    void Stop() override { _play.Stop(); }
    void SideShow(bool skip) override;
    void GameEnd(bool skip) override;
    void AddHistory(int preset, int gameModeId, bool isWon) override;

private:
    Routine PlayTurn(int turn);
    void Bet(int turn);
    OwnTurn Look() const;
    int OwnHand() const; // its row in the strength table; 0 while the cards are unknown
    bool WantsToSee() const;
    bool HasJokers() const;
    bool IsOn() const;
    int Order() const;
    std::shared_ptr<AcNetData_SetAutoInfo> Preset() const; // asked for each time: it may have been edited

    Ref<GameBetManager> _bets;
    RoutineHandle _play;
};

}
