#include "engine/Layout.h"
#include "ui/sound/VoiceSound.h"

namespace Brenvik::Dalmora {

namespace {
// What the saucer brings is heard as soon as it is seen.
class SaucerVoice final : public Component {
public:
    static constexpr int group = 100;

    void Awake() override { Object().Get<VoiceSound>()->Init(group); }
    void OnEnable() override { Object().Get<VoiceSound>()->PlayVoice(_voice); }

private:
    Setting<int> _voice{this, "voice"};
};
}
static Registered<SaucerVoice> const registerSaucerVoice{"SaucerVoice"};

}
