#include "account_view/PictureLoader.h"
#include "data/ResourcesManager.h"
#include "data/tables/GamePictureTable.h"
#include "engine/draw/WebPicture.h"
#include "engine/Layout.h"
#include "net/FacebookManager.h"
#include <cmath>

namespace Brenvik::Dalmora {

static Registered<PictureLoader> const registerPictureLoader{"PictureLoader"};

void PictureLoader::SetPicture(int pictureDataId, const std::string& userId, Ref<Image> target)
{
    _fetching.Stop(); // a late picture would be another player's
    this->pictureDataId = pictureDataId;
    this->userId = userId;
    picture = target ? target : Ref<Image>{Object().Get<Image>()};
    apply = pictureDataId == 0;
    if (!apply) {
        auto const row = Table::GamePictureTable::Instance().GetData(pictureDataId);
        picture->sprite = row ? ResourcesManager::Instance().GetSprite(row->Image) : *_baseSprite;
        return;
    }
    picture->sprite = *_baseSprite;
    if (Active())
        ShowOwnPicture();
}

void PictureLoader::Release()
{
    _fetching.Stop();
    apply = false;
    if (picture)
        picture->sprite = *_baseSprite;
    picture = nullptr;
    userId.clear();
}

void PictureLoader::OnEnable()
{
    if (apply && picture)
        ShowOwnPicture();
}

void PictureLoader::OnDisable()
{
    if (_isAuto)
        Release();
}

void PictureLoader::ShowOwnPicture()
{
    auto const width = static_cast<int>(std::lround(picture->Object().Area().x));
    auto const known = FacebookManager::Instance().GetFacebookImage(userId);
    if (known)
        picture->sprite = known->sprite;
    apply = !known || width > known->size;
    if (apply)
        _fetching = StartRoutine(Fetch(userId, width));
}

// Until it has come, and if it cannot be had, the picture stays as it is.
Routine PictureLoader::Fetch(std::string userId, int width)
{
    auto const address = FacebookManager::Instance().PictureAddress(userId, width);
    if (address.empty())
        co_return;
    auto const request = WebRequest::Get(address, pictureLimits);
    while (!request->IsDone())
        co_await NextFrame{};
    auto const sprite = SpriteOf(*request);
    if (!sprite) {
        Debug::Log("A player's picture could not be had. " + request->Error());
        co_return;
    }
    FacebookManager::Instance().AddFacebookImage(userId, {static_cast<int>(sprite.region.width), sprite});
    if (picture)
        picture->sprite = sprite;
    apply = false;
}

}
