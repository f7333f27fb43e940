#pragma once
#include "foundation/Pool.h"
#include "foundation/SceneSingleton.h"
#include "ui/MessageBoxUI.h"
#include <optional>

namespace Brenvik::Dalmora {

// Opens boxes on top of the window stack. It keeps them for the next time, also across scenes.
class MessageBoxManager final : public Orvo::SceneSingleton<MessageBoxManager> {
public:
    bool IsGlobal() const override { return true; }

    // Texts are shown as they are. The actions belong to the owner: once it is gone, the buttons just close the box.
    // For the usual boxes see ui/TellPlayer.h.
    Ref<UIWindow> OnMessageBoxUI(Ref<const Living> owner, MessageBox box);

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
