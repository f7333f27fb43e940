#pragma once
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/Tween.h"
#include "ui/sound/SoundPlayer.h"

namespace Brenvik::Dalmora {

// Runs down with the time that a seat has. It hides itself at the end.
class TimeGage final : public Component {
public:
    void OnTimeGage(int limitSeconds, float prog, float remainTime); // `prog`: the part that has gone already
    void RunTo(DateTime deadline, float limitSeconds);
    void OnEffect(); // full, for as long as it is shown
    // The last seconds sound, and are red. 0: they don't.
    void SetAlram(int time, int dataId);

    void OnDisable() override;

private:
    void Tell(int limitSeconds);
    void StartAlarm();
    void StopAlarm();

    OptionalField<SoundPlayer> _soundPlayer{this, "_soundPlayer"};
    Field<Image> _gageImage{this, "_gageImage"};
    OptionalField<Image> _gageImage2{this, "_gageImage2"};
    OptionalField<Text> _remainTimeText{this, "_remainTimeText"};
    OptionalField<SceneObject> _gageEffect{this, "_gageEffect"}; // turns with it
    OptionalField<SceneObject> _effect{this, "_effect"}, _back{this, "_back"}; // shown while it runs
    Setting<Colour> _colour{this, "colour"}, _alarmColour{this, "alarmColour"};
    Tween _fill, _fill2, _turn;
    bool isTimeUpPlaying = false;
    int alramTime = 0;
    int alramTimeSoundDataId = 0;
};

}
