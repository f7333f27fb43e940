/*
 * Watches the player's chips and sends a sentence across the screen when they fall below a
 * configured number. The IsAdvertise flag in PlayerPrefsManager decides everything: if it is set
 * at Start, nothing is watched; if it becomes set during a run, the tween is completed; and End
 * sets it. A run goes from the chip watch through Run and the tween to End, which also drops the
 * watches.
 */
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

namespace {
// A player whose chips run low is told of the adverts: three times across, once on each device, and not any more once a
// film was shown.
class AdvertiseAlretUI final : public Component {
    void Start() override
    {
        if (KnowsOfAdverts())
            return;
        disposalbles.Watch([] { return AcUserInfo::User().Chip(); },
            [this](std::int64_t chips) {
                // The limit itself is not low yet: with a limit of 1000, 999 chips start the run
                // and 1000 do not. An active panel means that a run is under way, so further
                // changes of the chips do not start a second one.
                if (chips < Config(eConfigType::TYPE_ADSALRAM) && !KnowsOfAdverts() && !_panel->SelfActive())
                    Run();
            });
        disposalbles.WatchChanges(KnowsOfAdverts, [this](bool) { _run.Complete(); });
    }

    static bool KnowsOfAdverts() { return PlayerPrefsManager::Instance().IsAdvertise(); }
    static std::int64_t Config(eConfigType type)
    {
        return static_cast<std::int64_t>(Table::GameConfigTable::Instance().GetConfigValue(type));
    }

    void Run()
    {
        static constexpr float unitsASecond = 70;
        auto const reward = ConvertNumber::GetChipNumber(Config(eConfigType::TYPE_ADREWARDCHIP));
        _panel->SetActive(true);
        _localTextMessage->SetString(Orvo::Format(Table::Sentence(110091), reward));
        auto& text = _message->Object();
        // The sentence is set before this, because the way depends on its width. From x = 600 with
        // a width of 400 the target is -600 - 400 = -1000; these 1600 units take about 23 seconds
        // at 70 a second, for each of the three passes.
        _run = Tween::PositionX(&text, -text.position.x - _message->PreferredWidth(), unitsASecond)
                   .BySpeed()
                   .Ease(Easing::Linear)
                   .Loop(3)
                   .Then(this, [this] { End(); });
    }

    void End()
    {
        // Set at the end of the run and not at its start: a run that never gets this far does not
        // count as told.
        PlayerPrefsManager::Instance().SetIsAdvertise(true);
        disposalbles.Clear();
        _panel->SetActive(false);
    }

    Field<SceneObject> _panel{this, "_panel"};
    Field<Text> _message{this, "_message"};
    Field<LocalizationText> _localTextMessage{this, "_localTextMessage"};
    WatchGroup disposalbles;
    Tween _run;
};
Registered<AdvertiseAlretUI> const registerAdvertiseAlretUI{"AdvertiseAlretUI"};
}

}
