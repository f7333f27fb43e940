#pragma once
#include "data/tables/SlotMachineBetTable.h"
#include "engine/Watch.h"
#include "net/SlotMachineRequests.h"
#include "progression/minigames/AttendanceSlotLight.h"
#include "progression/minigames/HoldButton.h"
#include "progression/minigames/Play.h"
#include "progression/minigames/SlotLine.h"
#include "ui/text/Numbering.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// The slot machine, which is played with QP.
class SlotUI final : public UIWindow {
public:
    void Open() override; // with the jackpot as it is now
    void Start() override;
    void Refresh() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    using Answer = protocol::frontend::lobby::AcNetData_SCRes_SlotMachinePlay;

    // The bet
    std::int64_t LowestBet() const;
    int HighestBetWithin(std::int64_t points) const; // -1 for none
    void ChangeBet(int index);
    void RefreshBetState();

    // The jackpot is asked for again and again, by one routine.
    void AskForJackpot();
    void RestartJackpot();
    Routine WaitForJackpot();

    // A spin
    void SetAutonSpin(bool flag);
    void Spin();
    void SlotStart();
    void TakeAnswer(int play, const Answer& answer);
    void ReadSymbols(std::vector<int> ids);
    void SlotFinish(int order);
    void EndSpin();
    void GiveUp(eGameResult result);

    // The win
    Routine ShowResult();
    void ShowWin();
    Routine FinishResult(bool skip);
    Routine FinishResultLoop();
    void HideLines();
    void ResetLine();
    bool HasWon() const;

    FieldList<SlotLine> slotLines{this, "slotLines"};
    FieldList<AttendanceSlotLight> attendanceSlotLights{this, "attendanceSlotLights"};
    FieldList<SceneObject> _frameLights{this, "_frameLights"}; // shine while the drums turn
    FieldList<SceneObject> _resultLines{this, "_resultLines"};
    Field<Text> _bet{this, "_bet"};
    Field<Numbering> _win{this, "_win"}, _jackpot{this, "_jackpot"};
    Field<Button> _spinButton{this, "_spinButton"}, _autoSpinButton{this, "_autoSpinButton"},
        _maxButton{this, "_maxButton"}, _plusButton{this, "_plusButton"}, _minusButton{this, "_minusButton"};
    Field<HoldButton> _holdSpin{this, "_holdSpin"};

    std::vector<const Table::SlotMachineBetTableData*> betTableDataList;
    int currentBetIndex = 1;
    std::int64_t bet = 0;

    Play _play{SendPacket_req_slotMachinePlayReward};
    bool autoSpin = false;
    bool isPlaying = false;
    bool isWild = false; // the last drum turns once more
    std::int64_t resultWin = 0;
    std::vector<int> rewardDataIdList; // by pay line, 0 where it has won nothing
    RoutineHandle _refreshJackpot, _showResult;
    WatchGroup _subscriptions;
};

}
