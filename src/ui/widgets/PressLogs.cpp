#include "engine/After.h"
#include "engine/controls/Button.h"
#include "engine/Layout.h"
#include "ui/NearField.h"
#include "ui/WindowEvents.h"

// Presses whose use is counted. Layouts name these, with the number that stands in the log.
namespace Brenvik::Dalmora {
namespace {

struct LoggedPress : Component {
    void Log() const { Announce(CountedPress{static_cast<eButtonType>(*type)}); }

    Setting<int> type{this, "logType"};
};

class ButtonLog final : public LoggedPress {
    void Start() override
    {
        _button->OnClick(this, [this] { Log(); });
    }

    NearField<Button> _button{this, "_button"};
};

// Counts each time that its control becomes the one touched last.
class ToggleLog final : public LoggedPress, public PressListener {
    void Selected() override { Log(); }
};

Registered<ButtonLog> const registerButtonLog{"ButtonLog"};
Registered<ToggleLog> const registerToggleLog{"ToggleLog"};

}
}
