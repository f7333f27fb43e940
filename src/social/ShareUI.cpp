/*
 * Show starts a routine that makes the window transparent, takes the picture, makes the window
 * visible again and saves the picture to the album. The newest file of that album is then read
 * back from disk and shown, so what the player sees is what was really stored. HideWindow stops
 * the routine. The share button is independent of all this: it posts the fixed feedPost and not
 * the picture.
 */
#include "social/ShareUI.h"
#include "engine/device/Sharing.h"
#include "engine/draw/ScreenPicture.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "net/FacebookManager.h"
#include "social/GetPicture.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<ShareUI> const registerShareUI{"ShareUI"};

static const std::string albumName = "Dalmora";
static const SocialNetwork::Post feedPost{"Teen Patti", "https://teenpatti.example/share.png"};

void ShareUI::Start()
{
    UIWindow::Start();
    _shareButton->OnClick(this, [this] { FaceBookShare(); });
}

void ShareUI::Show()
{
    UIWindow::Show();
    // A second Show during a run must not start another one, as both would change the same alpha
    // and image.
    if (!_capture.Running())
        _capture = StartRoutine(TakePicture());
}

void ShareUI::HideWindow()
{
    _capture.Stop();
    UIWindow::HideWindow();
}

// The window itself must not be on the picture, so it is seen only once that is taken.
Routine ShareUI::TakePicture()
{
    // The former picture goes first, so that a failed save or read leaves the frame hidden instead
    // of showing an old one.
    _backBlack->SetActive(false);
    _image->Object().SetActive(false);
    _image->sprite = Sprite{};
    Object().alpha = 0;
    co_await NextFrame{};
    co_await NextFrame{};
    auto const picture = TakeScreenPicture();
    Object().alpha = 1;
    // Lets the window be seen again before the saving begins, so that file work does not lengthen
    // the gap.
    co_await NextFrame{};
    if (picture.width > 0 && Sharing::Instance().SaveToGallery(albumName, "Screenshot", picture))
        GetPirctureAndShowIt(); // an older one would not be what the player saw
}

Sprite ShareUI::GetScreenshotImage(const std::filesystem::path& path)
{
    std::string bytes;
    // No path, a file that cannot be read and bytes that are no picture all end in an empty
    // sprite, which GetPirctureAndShowIt takes as the sign to show nothing.
    if (path.empty() || !ReadWhole(path, bytes))
        return {};
    auto picture = ReadPicture(bytes);
    return picture ? Sprite::Of(std::move(*picture)) : Sprite{};
}

void ShareUI::GetPirctureAndShowIt()
{
    pathToFile = GetPicture::GetLastPicturePath(albumName);
    _image->sprite = GetScreenshotImage(pathToFile);
    if (!*_image->sprite)
        return;
    _backBlack->SetActive(true);
    _image->Object().SetActive(true);
}

void ShareUI::FaceBookShare()
{
    UIManager::Instance().CloseUI(true);
    FacebookManager::Instance().FaceBookShare(feedPost);
}

std::string ShareUI::GetAbsoluteUrlForLocalFile(const std::string& path)
{
    bool const isComplete = path.starts_with('/') || path.find("://") != path.npos;
    return isComplete ? path : (std::filesystem::current_path() / path).string();
}

}
