#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/Watch.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// The lobby's main screen. It shows each time that the player comes back from a table.
class OutGameUI final : public Component {
public:
    void Start() override;
    void OnEnable() override;
    void OnDisable() override { disposalbles.Clear(); }

private:
    void ShowOneBackground();
    void ShowPicture(int pictureDataId);
    void OfferAccountLink();

    FieldList<SceneObject> _backgrounds{this, "_backgrounds"}; // one of them is seen
    Field<Button> _facebookButton{this, "_facebookButton"}, _logOutButton{this, "_logOutButton"},
        _quitButton{this, "_quitButton"};
    Field<Image> _picture{this, "_picture"};
    Field<LocalizationText> _nickName{this, "_nickName"};
    WatchGroup disposalbles;
};

}
