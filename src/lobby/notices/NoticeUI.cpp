/*
 * Takes announcements off the account's list and moves each across the panel. RunTexts waits for
 * RunText to end before it takes another, so texts never overlap.
 */
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "net/AcUserInfo.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

namespace {
// Lets the servers' announcements run across the screen, one after the other.
class NoticeUI final : public Component {
    void Start() override
    {
        // Read once, before the first run moves the text away from here.
        _start = _message->Object().position.x;
        StartRoutine(RunTexts());
    }

    Routine RunTexts()
    {
        // The wait stands in the loop's head, so that continue passes through it too and an empty
        // list costs one look a frame.
        for (;; co_await NextFrame{}) {
            auto& texts = AcUserInfo::Instance()._noticeList;
            if (texts.empty())
                continue;
            // Copied and removed before the run, as the list may change meanwhile.
            auto const text = texts.front();
            texts.erase(texts.begin());
            co_await RunText(text);
        }
    }

    Routine RunText(std::string text)
    {
        static constexpr float unitsASecond = 100;
        FontManager::Instance().ForceConvert(*_message, text);
        _panel->SetActive(true);
        auto& object = _message->Object();
        object.position.x = _start;
        // From 500, a text 300 wide runs to -800: 1300 units, or 13 seconds. A longer text takes
        // longer but is no faster.
        auto const run
            = Tween::PositionX(&object, -_start - _message->PreferredWidth(), unitsASecond).BySpeed().Ease(Easing::Linear);
        while (run.Playing())
            co_await NextFrame{};
        _panel->SetActive(false);
    }

    Field<SceneObject> _panel{this, "_panel"};
    Field<Text> _message{this, "_message"};
    float _start = 0;
};
}
static Registered<NoticeUI> const registerNoticeUI{"NoticeUI"};

}
