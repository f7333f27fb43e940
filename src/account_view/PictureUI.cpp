#include "engine/controls/Image.h"
#include "engine/draw/WebPicture.h"
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "net/FacebookManager.h"
#include "ui/open/OpenPicture.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Shows a player's picture large. What it fetches is not kept.
class PictureUI final : public UIWindow, public Opens<OpenPicture> {
    void Take(const OpenPicture& data) override { userId = data.userId; }

    void Show() override
    {
        _image->Object().SetActive(false);
        UIWindow::Show();
        StartRoutine(Fetch(FacebookManager::Instance().PictureAddress(userId, static_cast<int>(_image->Object().Area().x))));
    }

    Routine Fetch(std::string address)
    {
        if (address.empty())
            co_return;
        auto const request = WebRequest::Get(address, pictureLimits);
        while (!request->IsDone())
            co_await NextFrame{};
        _image->sprite = SpriteOf(*request);
        _image->Object().SetActive(bool(*_image->sprite));
    }

    void OnDisable() override { _image->sprite = Sprite{}; }

    Field<Image> _image{this, "_image"};
    std::string userId;
};
}
static Registered<PictureUI> const registerPictureUI{"PictureUI"};

}
