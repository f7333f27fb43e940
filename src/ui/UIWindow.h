#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Graphic.h"
#include "engine/controls/Text.h"
#include "engine/Tween.h"
#include <optional>

namespace Brenvik::Dalmora {

// Base of every window. Its layout is named after a member of eGameUI and hidden at first. popup="true" makes its panel
// spring up, topBar="true" keeps the bar with the player's balances above it.
//
// Show runs at every opening, when the window is on the stack already, and HideWindow after it was taken off. The first
// Show comes before Awake and Start. Overrides may leave out the base and move the window in their own way: with Move,
// nothing can leave it half hidden.
class UIWindow : public Component {
public:
    void Start() override;
    // Comes up at once. A window that needs the servers' word first asks in here, under the overlay, and calls this one
    // with a good answer; after a refusal UIManager::StaysClosed lets the lobby's next window come.
    virtual void Open();
    virtual void Initialize() { } // once, before the first Refresh
    virtual void Show();
    virtual void HideWindow();
    virtual void Refresh() { } // draws what it shows anew
    virtual void ClickCloseButton(); // also what the back key does
    virtual bool IsOnPanel() const { return Object().Active(); } // whether it is open

    // A window that is still on its way out disappears at once, so that it can be filled and shown again.
    void FinishHiding();
    bool UsesTopBar() const { return _useTopValue; }

    // A window that is held is not closed by the player: a step must not be left. Whatever lies over it can be closed.
    // It is let go when it opens anew.
    void Hold() { _isHeld = true; }
    void LetGo() { _isHeld = false; }
    bool IsHeld() const { return _isHeld; }

    // In the order of drawing: over the others while it is open, and back in its place once it has disappeared, or at
    // once if it stays to be seen.
    void Raise(int order);
    void Lower();
    int Order() const;

protected:
    virtual void Hide() { } // when it has disappeared: lets go of rows and subscriptions

    enum class Way { In, Out };
    void Move(Way way, Tween panel); // and the dim behind it; on the way out the window ends hidden
    void Disappear();
    void Obstruct(bool on); // keeps presses away from the window and all below it

    bool isInitialize = false;
    Setting<bool> _isPopUp{this, "popup"}, _useTopValue{this, "topBar"};
    OptionalField<Button> _backButton{this, "_backButton"}, _closeButton{this, "_closeButton"};
    OptionalField<Text> _title{this, "_title"};
    OptionalField<Graphic> _back{this, "_back"}; // dims what is behind the panel
    OptionalField<SceneObject> _panel{this, "_panel"};

private:
    void Arrive();

    Way _way = Way::In;
    int _movements = 0;
    bool _isLeaving = false;
    bool _isHeld = false;
    std::optional<int> _orderAtRest;
    Tween _movement;
    Ref<SceneObject> _obstruct;
};

}
