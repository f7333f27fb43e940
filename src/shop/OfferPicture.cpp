/*
 * Shows a picture from the web, taken from ShopManager if known there and fetched otherwise.
 * SetPicture must come before OnEnable, which uses the address it left.
 */
#include "shop/OfferPicture.h"
#include "engine/draw/WebPicture.h"
#include "engine/Layout.h"
#include "shop/ShopManager.h"

namespace Brenvik::Dalmora {

static Registered<OfferPicture> const registerOfferPicture{"OfferPicture"};

void OfferPicture::SetPicture(const std::string& address, Callback<> shown)
{
    _address = address;
    _shown = std::move(shown);
    // Hidden until Show, so that the picture of an earlier address is not seen meanwhile.
    _image->Object().SetActive(false);
}

void OfferPicture::OnEnable()
{
    if (auto const known = ShopManager::Instance().GetShopImage(_address))
        Show(known);
    else if (!_address.empty())
        StartRoutine(Load());
}

Routine OfferPicture::Load()
{
    auto const request = WebRequest::Get(_address, pictureLimits);
    while (!request->IsDone())
        co_await NextFrame{};
    auto const picture = SpriteOf(*request);
    // On failure the image stays hidden, `_shown` is not called and nothing is stored, so the next
    // opening tries again.
    if (!picture) {
        Debug::Log("An offer lacks its picture. " + request->Error());
        co_return;
    }
    ShopManager::Instance().AddShopImage(_address, picture);
    Show(picture);
}

void OfferPicture::Show(const Sprite& picture)
{
    _image->sprite = picture;
    _image->Object().SetActive(true);
    _shown();
}

}
