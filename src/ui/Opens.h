#pragma once
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// A window that is opened by its data, which stands on a low floor (ui/open/), so that any floor can ask for it:
//     struct OpenProfile { static constexpr auto window = eGameUI::Profile_UI; std::int64_t userUid; };
//     class ProfileUI final : public UIWindow, public Opens<OpenProfile>
//     UIManager::Instance().OpenUI(OpenProfile{userUid});
template <class Data>
class Opens {
public:
    virtual ~Opens() = default;
    virtual void Take(const Data& data) = 0; // right before the window is shown
};

}
