/*
 * Fits the table to the shape of the screen, by moving the camera and by choosing between two
 * objects, with one shared test so that both agree.
 */
#include "table_view/CameraBase.h"
#include "engine/Application.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<CameraBase> const registerCameraBase{"CameraBase"};
static Registered<ByScreenShape> const registerByScreenShape{"ByScreenShape"};

bool CameraBase::IsWideScreen()
{
    constexpr Vec2 CanvasReferenceResolution{1920, 1200};
    Vec2 const screen = Application::Current().Root().size;
    // Multiplied crosswise, 1280 by 800 gives 1536000 on both sides and is wide; 1024 by 768 gives
    // 1228800 against 1474560 and is narrow.
    return screen.x * CanvasReferenceResolution.y >= screen.y * CanvasReferenceResolution.x - 1; // a pixel less may be
}

void CameraBase::Place()
{
    bool const isWide = IsWideScreen();
    Object().position = isWide ? basePostion : customPostion;
    Object().rotation = isWide ? baseRot : customRot;
}

void ByScreenShape::Choose()
{
    bool const isWide = CameraBase::IsWideScreen();
    if (_wide->SelfActive() != isWide)
        _wide->SetActive(isWide);
    if (_narrow->SelfActive() == isWide)
        _narrow->SetActive(!isWide);
}

}
