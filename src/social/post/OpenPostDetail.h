/*
 * Hands one post to the window PostDetail_UI when that is opened.
 */
#pragma once
#include "social/post/PostView.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

struct OpenPostDetail {
    static constexpr auto window = eGameUI::PostDetail_UI;
    Post post;
};

}
