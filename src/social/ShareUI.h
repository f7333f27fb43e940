#pragma once
#include "engine/controls/Image.h"
#include "engine/Routine.h"
#include "ui/UIWindow.h"
#include <filesystem>

namespace Brenvik::Dalmora {

// Takes a picture of the game as it was when the window opened, keeps it in the device's gallery, and posts to the
// player's feed.
class ShareUI final : public UIWindow {
public:
    void Start() override;
    void Show() override;
    void HideWindow() override;

    // An address that is complete already stays as it is; any other one counts from the current folder.
    static std::string GetAbsoluteUrlForLocalFile(const std::string& path);

private:
    Routine TakePicture();
    void GetPirctureAndShowIt();
    static Sprite GetScreenshotImage(const std::filesystem::path& path); // none if it cannot be read
    void FaceBookShare();

    Field<Image> _image{this, "_image"};
    Field<SceneObject> _backBlack{this, "_backBlack"}, _loading{this, "_loading"};
    Field<Button> _shareButton{this, "_shareButton"};
    std::filesystem::path pathToFile;
    RoutineHandle _capture;
};

}
