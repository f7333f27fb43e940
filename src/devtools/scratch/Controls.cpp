#include "data/tables/GameOptionTable.h"
#include "engine/controls/Dropdown.h"
#include "engine/controls/Toggle.h"
#include "engine/device/Device.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "engine/models/Model.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "engine/Web.h"
#include "foundation/logging/Debug.h"

namespace Scratch {

namespace {
struct a {
    int k = 0;
};

// A value of each kind, to try things out with.
struct TestClass {
    std::string myString;
    Ref<SceneObject> go;
    std::string go_id;
    Vec3 somePosition;
    Colour color;
    std::vector<int> myArray{2, 43, 12};
};

// Controls that tell what is done with them, and a model that turns.
class testttt final : public Component {
    void Awake() override
    {
        dropdown->SetOptions({"Option A", "Option B", "Option C"});
        dropdown->OnChange(this, [this](int chosen) { TellChoice(dropdown->Options()[chosen]); });
        _toggle->OnChange(this, [](bool on) {
            Debug::Log(on);
            if (on)
                Debug::Log("ononoasnodfnasodnfoasndf");
        });
        _wait->OnClick(this, [this] { onononononono(); });
        _mail->OnClick(this, [] { OnClickEvent(); });
        disposalbles.Watch(
            [this] { return aaaaa[4].k; }, [](int k) { k == 100 ? Debug::Log("ssssssssssssssss") : Debug::Log(k); });
        Tween::Sequence()
            .Append(Tween::PositionY(&_toggle->Object(), -27, 0.3f).Ease(Easing::OutExpo))
            .Append(Tween::PositionY(&_toggle->Object(), -85, 0.3f).Ease(Easing::OutExpo))
            .Loop(Endless);
    }

    void OnEnable() override { StartRoutine(test()); }

    void Update() override
    {
        auto const& input = Input::Current();
        if (input.Pressed('v')) {
            _ownToggle->SetIsOn(true);
            _ownToggle->SetInteractable(true);
        }
        if (input.Pressed('f'))
            Tween::PositionX(&_toggle->Object(), -2007, 100.3f).Ease(Easing::OutExpo);
        if (input.Pressed('b'))
            Debug::Log("adaf");
    }

    void TellChoice(const std::string& option)
    {
        auto& caption = *dropdown->Object().Find("caption")->Get<Text>();
        Debug::Log(caption.GetText());
        caption.SetText(option + "aaaa");
    }

    Routine test()
    {
        auto& model = renderer->Object();
        for (;;) {
            Tween::Rotation(&model, {240, 0, 0}, 3);
            co_await Seconds{3};
            renderer->SetMaterial(0, FindMaterial("Symbol_Bar"));
            Tween::KillTarget(&model);
            Tween::Rotation(&model, {}, 3);
            co_await Seconds{3};
            renderer->SetMaterial(0, FindMaterial("Symbol_DoubleBar"));
        }
    }

    void onononononono()
    {
        disposalbles.Clear();
        disposalbles.After(2, [] { Debug::Log("2초 경과"); });
    }

    static void OnClickEvent()
    {
        using namespace Brenvik::Dalmora;
        auto const support = Table::GameOptionTable::Instance().GetData(eOptionType::TYPE_SUPPORT);
        auto& device = Device::Instance();
        auto const body = "이 곳에 내용을 작성해주세요.\n\n\n\n________Device Model : " + device.model
            + "\n\nDevice OS : " + device.operatingSystem + "\n\n________";
        device.OpenAddress("mailto:" + (support ? support->OptionString : "")
            + "?subject=" + EscapeUrl("버그 리포트 / 기타 문의사항") + "&body=" + EscapeUrl(body));
    }

    Field<Toggle> _toggle{this, "_toggle"}, _ownToggle{this, "_ownToggle"};
    Field<Dropdown> dropdown{this, "dropdown"};
    Field<Button> _wait{this, "_wait"}, _mail{this, "_mail"};
    Field<Model> renderer{this, "renderer"};
    std::array<a, 5> aaaaa;
    a& kkkk = aaaaa[3];
    WatchGroup disposalbles;
};

// A routine that is started and stopped.
class tttttttttt final : public Component {
    void Update() override
    {
        auto const& input = Input::Current();
        if (input.Pressed('a') && !kkk.Running())
            kkk = StartRoutine(Wait());
        if (input.Pressed('b'))
            kkk.Stop();
    }

    Routine Wait()
    {
        co_await Seconds{5};
        Debug::Log("1");
        co_await NextFrame{};
    }

    RoutineHandle kkk;
};
}

static Registered<testttt> const registerTestttt{"testttt"};
static Registered<tttttttttt> const registerTttttttttt{"tttttttttt"};

}
