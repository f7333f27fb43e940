#include "engine/Application.h"
#include "engine/controls/FlatPart.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

// Lets a background cover screens of any shape: one that is narrower than the reference screen enlarges it, and so does
// one that is wider than the background.
class LoginBack final : public FlatPart {
    void Arrange() override
    {
        static constexpr float aspect = 1.6f, size = 1.299f;
        auto const screen = Application::Current().Root().size;
        float const scale = std::max({size, size * aspect * screen.y / screen.x, screen.x / Object().size.x});
        Object().scale = {scale, scale, scale};
    }
};
static Registered<LoginBack> const registerLoginBack{"LoginBack"};

}
