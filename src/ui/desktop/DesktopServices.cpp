#include "ui/desktop/DesktopServices.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/device/Adverts.h"
#include "engine/device/Device.h"
#include "engine/device/Sharing.h"
#include "engine/device/SocialNetwork.h"
#include "engine/input/Clipboard.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "ui/text/LocalizationText.h"
#include "ui/ToastManager.h"

using namespace Brenvik::Dalmora;

using Table::Sentence;

namespace {
// While it stands there, the game has no focus.
template <class Result>
class OverTheGame : public Component {
public:
    void Begin(std::function<void(Result)> answer)
    {
        _answer = std::move(answer);
        Device::Instance().hasFocus = false;
    }

protected:
    void End(Result result)
    {
        Device::Instance().hasFocus = true;
        Object().Destroy();
        std::exchange(_answer, nullptr)(result);
    }

private:
    std::function<void(Result)> _answer;
};

class DesktopFilm final : public OverTheGame<Adverts::Result> {
    void Start() override
    {
        _closeButton->OnClick(this, [this] { End(Adverts::Result::Skipped); });
        Tween::RotationShortest(&_picture->Object(), {0, 0, 12}, 1)
            .Ease(Easing::InOutSine)
            .Loop(Endless, Loops::BackAndForth);
        _end = Application::Current().RealNow() + _seconds;
    }

    void Update() override
    {
        auto const left = _end - Application::Current().RealNow();
        if (left <= 0)
            return End(Adverts::Result::Finished);
        _gauge->fillAmount = static_cast<float>(1 - left / _seconds);
        _countdown->SetText(std::to_string(static_cast<int>(std::ceil(left))));
    }

    Setting<float> _seconds{this, "seconds"};
    Field<Image> _picture{this, "_picture"}, _gauge{this, "_gauge"};
    Field<Text> _countdown{this, "_countdown"};
    Field<Button> _closeButton{this, "_closeButton"};
    double _end = 0;
};
Registered<DesktopFilm> const registerDesktopFilm{"DesktopFilm"};

class DesktopQuestion final : public OverTheGame<SocialNetwork::Result> {
public:
    void Ask(const std::string& question) { _question->SetString(question); }

private:
    void Start() override
    {
        using enum SocialNetwork::Result;
        _yesButton->OnClick(this, [this] { End(Done); });
        _noButton->OnClick(this, [this] { End(Cancelled); });
    }

    Field<LocalizationText> _question{this, "_question"};
    Field<Button> _yesButton{this, "_yesButton"}, _noButton{this, "_noButton"};
};
Registered<DesktopQuestion> const registerDesktopQuestion{"DesktopQuestion"};
}

template <class Program>
static Program& Open(const std::string& layout, auto answer)
{
    auto& program = *Instantiate(layout, Application::Current().Root()).template Get<Program>();
    program.Begin(std::move(answer));
    return program;
}

static void Copy(const std::string& text)
{
    WriteClipboard(text);
    ToastManager::Instance().ShowToast(Sentence(22103), 4);
}

void PlayDesktopServices()
{
    auto& adverts = Adverts::Instance();
    adverts.film = [](Adverts::Answer answer) { Open<DesktopFilm>("ui/parts/DesktopFilm", std::move(answer)); };
    adverts.secondsToNext = 15;
    SocialNetwork::Instance().ask = [](SocialNetwork::Question question, SocialNetwork::Answer answer) {
        Open<DesktopQuestion>("ui/parts/DesktopQuestion", std::move(answer))
            .Ask(Sentence(question == SocialNetwork::Question::Login ? 22101 : 22102));
    };
    Sharing::Instance().choose = Copy;
}
