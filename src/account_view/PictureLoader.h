#pragma once
#include "engine/controls/Image.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// Shows a player's picture in the image beside it, or in another one: one of the game's pictures, or with the number 0
// the player's own from the social network, which it fetches while it is shown.
class PictureLoader final : public Component {
public:
    void SetPicture(int pictureDataId, const std::string& userId, Ref<Image> target = {});
    void Release(); // shows nobody

    void OnEnable() override;
    void OnDisable() override;

private:
    void ShowOwnPicture();
    Routine Fetch(std::string userId, int width);

    Setting<Sprite> _baseSprite{this, "nobody"}; // for when it shows nobody
    Setting<bool> _isAuto{this, "forgets", true}; // shows nobody once it was hidden, until it is told again
    bool apply = false; // a picture of the social network is still wanted
    int pictureDataId = 0;
    std::string userId;
    Ref<Image> picture;
    RoutineHandle _fetching;
};

}
