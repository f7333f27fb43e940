/*
 * Fetches a notice's picture, then puts it in place of the loading sign, or hides the whole object
 * if none came.
 */
#include "lobby/notices/NoticeContent.h"
#include "engine/draw/WebPicture.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"

namespace Brenvik::Dalmora {

static Registered<NoticeContent> const registerNoticeContent{"NoticeContent"};

Routine NoticeContent::LoadImage(std::string address)
{
    auto const request = WebRequest::Get(address, pictureLimits);
    while (!request->IsDone())
        co_await NextFrame{};
    auto const sprite = SpriteOf(*request);
    if (!sprite) {
        Debug::Log("A notice lacks a picture. " + request->Error());
        Object().SetActive(false);
        co_return;
    }
    _image->sprite = sprite;
    auto const size = sprite.Size();
    // Scales the height by the same factor as the width: in an area 600 wide, 1200 x 400 becomes
    // 200 high, while 300 x 100 stays 100.
    Object().size.y = size.y * std::min(1.f, Object().Area().x / size.x);
    _loading->SetActive(false);
    _image->Object().SetActive(true);
}

}
