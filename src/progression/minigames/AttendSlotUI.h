/*
 * Declares the window that plays the attendance machine. A spin is spread over button presses, a
 * timer, a server answer and handlers of the reels, so its progress lives in the flags and handles
 * at the end of the class, which these steps read and set in turn.
 */
#pragma once
#include "data/tables/SlotMachineBaseTable.h"
#include "engine/animation/Figure.h"
#include "net/SlotMachineRequests.h"
#include "progression/minigames/AttendanceSlotLight.h"
#include "progression/minigames/AttendanceSlotLine.h"
#include "progression/minigames/BonusSlot.h"
#include "progression/minigames/HoldButton.h"
#include "progression/minigames/Play.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// The daily gift: an item, a sign and a number make a sum, which grows with the days in a row. The first spin of a day is
// free.
class AttendSlotUI final : public UIWindow {
public:
    void Start() override;
    void Initialize() override;
    void Show() override;
    void ClickCloseButton() override; // not while the reels turn

    void OnDisable() override;

private:
    using Answer = protocol::frontend::lobby::AcNetData_SCRes_SlotMachineAttendancePlay;

    void SetAutonSpin(bool flag);
    void RefreshFreeSpinButton();
    void FreeSpin();
    void PaidSpin();
    bool CanPay();
    void OfferShop(const std::string& text);

    void Spin();
    // play is the number that Begin gave out for the spin.
    void TakeAnswer(int play, const Answer& answer);
    void SetSlotLine(const Answer& answer);
    void ShowSum(std::int64_t sum);
    void SlotStart();
    // Waits, then stops the reels if the answer is there; otherwise it notes that in failStop and
    // leaves the stop to TakeAnswer.
    Routine SlotStop(float delayTime);
    void SlotSlow();
    void SlotFinish(int order);
    Routine FinishResult();
    void EndSpin();
    void GiveUp(eGameResult result);

    // The speed is for the bonus lights, the effect for the lamps; callers pass a matching pair,
    // such as 4 with SpeedEffect.
    void SetPace(float speed, void (AttendanceSlotLight::*effect)());
    void Reveal(Component& part, const char* sound = "AttendanceTextType");
    void HideReveal();

    Field<Button> _freeButton{this, "_freeButton"}, _spinButton{this, "_spinButton"},
        _autoSpinButton{this, "_autoSpinButton"};
    Field<HoldButton> _holdSpin{this, "_holdSpin"};
    Field<SceneObject> _freeButtonDisable{this, "_freeButtonDisable"};

    Field<Image> _icon{this, "_icon"};
    Field<Text> _value1{this, "_value1"}, _sign{this, "_sign"}, _value2{this, "_value2"}, _value3{this, "_value3"},
        _bonus{this, "_bonus"}, _bonusRate{this, "_bonusRate"}, _totalValue{this, "_totalValue"};
    Field<Graphic> _equal{this, "_equal"}, _bonusIcon{this, "_bonusIcon"};

    Field<Image> _notFreeImage{this, "_notFreeImage"}, _autoImage{this, "_autoImage"};
    Field<Text> _notFreeValue{this, "_notFreeValue"}, _autoValue{this, "_autoValue"};

    // At least three, in the order item, sign, number: SlotFinish and SetSlotLine go by the
    // position.
    FieldList<AttendanceSlotLine> attendanceSlotLines{this, "attendanceSlotLines"};
    FieldList<AttendanceSlotLight> attendanceSlotLights{this, "attendanceSlotLights"};
    FieldList<BonusSlot> _bonusSlots{this, "_bonusSlots"};
    FieldList<Figure> _bonusLights{this, "_bonusLights"};
    Field<AudioSource> _audioSource{this, "_audioSource"};

    const Table::SlotMachineBaseTableData* _machine = nullptr;
    Play _play{SendPacket_req_slotMachinePlayReward};
    // The timer of the running spin, kept so that GiveUp can stop it.
    RoutineHandle _stopping;
    bool autoSpin = false;
    // Keeps the free button disabled from the press until the win is shown or the spin is given
    // up.
    bool currentFreeSpinnig = false;
    bool canStop = false; // the answer has come
    bool failStop = false; // it was time to stop before the answer had come
};

}
