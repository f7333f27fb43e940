#pragma once
#include "account_view/BuffPanel.h"
#include "engine/animation/Figure.h"
#include "engine/controls/Button.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/Image.h"
#include "protocol/records/Enumerations.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A large button in the middle of the lobby, for one of the game's contents. A press asks the server whether that is
// open, checks what the button asks for, plays, and then leads on. While it plays, nothing else in the lobby takes a
// press.
class CenterButton : public Component {
public:
    void Awake() override;
    void Start() override;
    void OnDisable() override;

    int ContentId() const { return _contentId; }
    virtual bool LeadsSomewhere() const { return true; } // in this client
    void SetButton(int order); // its place in the row
    void ButtonAction();

protected:
    virtual void OnButtonActionComplete() = 0;
    virtual int Obstacle() const; // the sentence that tells why the player cannot go on; 0 if nothing is in the way

    Setting<int> _contentId{this, "content"};
    Setting<std::string> _playAnimaitionName{this, "press", "press"}, _idleAnimaitionName{this, "idle", "idle"};
    Field<BuffPanel> _buffPanel{this, "_buffPanel"}; // for the modes of the content
    OptionalField<Figure> _skeletonGraphic{this, "_skeletonGraphic"}; // without it a press acts at once

private:
    void Press();
    void OnOpen();
    void EndAction();

    Field<Button> _button{this, "_button"};
    Field<Canvas> _canvas{this, "_canvas"}; // brings it before the others while it plays
    Field<SceneObject> _back{this, "_back"}; // lies over the others then
    OptionalField<Image> _icon{this, "_icon"};
    OptionalField<LocalizationText> _name{this, "_name"};
    Setting<bool> _checkFaceBook{this, "needsAccount"}; // one of the social network
    Setting<bool> _checkPlayingGame{this, "needsNoTable"};
    Setting<bool> _checkMinBuyIn{this, "needsBuyIn"};
    Setting<std::string> _eventString{this, "event"}; // counted at each press
    bool _isPlaying = false;
};

}
