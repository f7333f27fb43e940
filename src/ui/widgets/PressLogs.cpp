#include "engine/After.h"
#include "engine/controls/Button.h"
#include "engine/Layout.h"
#include "ui/NearField.h"
#include "ui/WindowEvents.h"

// Presses whose use is counted: logType="28" gives the number of its eButtonType to a button. Any other control names
// ToggleLog too.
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

Registered<ButtonLog> const registerButtonLog{"ButtonLog", "logType"};
Registered<ToggleLog> const registerToggleLog{"ToggleLog"};

}
}
