#pragma once
#include "foundation/Pool.h"
#include "foundation/SceneSingleton.h"
#include "ui/MessageBoxUI.h"
#include <optional>

namespace Brenvik::Dalmora {

// Opens boxes on top of the window stack. It keeps them for the next time, also across scenes.
class MessageBoxManager final : public Orvo::SceneSingleton<MessageBoxManager> {
public:
    using Action = std::function<void()>;
    bool IsGlobal() const override { return true; }

    // Texts are shown as they are. Both actions belong to the owner; without one, or once the owner is gone, the button
    // just closes the box. An action closes the box itself, mostly first of all. The back key does what "no" does.
    void OnMessageBoxUI(Ref<const Living> owner, const std::string& message, const std::string& yesText,
        const std::string& noText, Action yesAction, Action noAction, bool yesButton, bool noButton,
        bool isPopUp = true);

    void EnqueueMessageBoxUI(MessageBoxUI& box);
    void CloseAll(); // at once, for a caller that has emptied the window stack

    void Awake() override;
    void OnDestroy() override;

private:
    MessageBoxUI& GetMessageBoxUI();

    Field<MessageBoxUI> _messageBoxUI{this, "_messageBoxUI"};
    Field<SceneObject> _tPool{this, "_tPool"};
    std::optional<Orvo::Pool<MessageBoxUI>> slotPool;
};

}
