#pragma once
#include "engine/Routine.h"
#include "progression/minigames/AttendanceSlotSymbol.h"
#include "ui/sound/SoundPlayer.h"

namespace Brenvik::Dalmora {

// A reel of the attendance machine: a strip that runs down in loops until its last cell stays in view.
class AttendanceSlotLine final : public Component {
public:
    int index = 0; // the symbol with which it stops

    void StartMove();
    Routine Stop(); // later reels stop later
    void StopAtOnce(); // and tells nobody
    void FinishEffect() { Result().FinishEffect(); }

    void OnStopping(Ref<const Living> owner, std::function<void()> run) { _stopping.Add(owner, std::move(run)); }
    void OnStopped(Ref<const Living> owner, std::function<void()> run) { _stopped.Add(owner, std::move(run)); }

    void Awake() override;
    void OnDisable() override { StopAtOnce(); }

private:
    AttendanceSlotSymbol& Result() const { return attendanceSlotSymbols[attendanceSlotSymbols.size() - 1]; }
    void ShowRandom();
    void EndLoop();
    void StopMove();
    void Tick(float pause);

    Setting<int> _order{this, "order"}; // among the reels, from 0
    Setting<int> _symbolType{this, "symbolType"};
    Field<SceneObject> _slotLine{this, "_slotLine"};
    FieldList<AttendanceSlotSymbol> attendanceSlotSymbols{this, "attendanceSlotSymbols"};
    Field<SceneObject> _fx{this, "_fx"};
    NearField<AudioSource> _audioSource{this, "_audioSource"};

    Handlers<> _stopping, _stopped;
    Tween _movement;
    float soundTime = 0;
    bool stop = false;
};

}
