/*
 * Lends out message boxes from a pool and opens them through the window stack. A question's
 * answers are wrapped first, then a box is fetched, filled and opened; when it has hidden itself
 * it comes back through EnqueueMessageBoxUI.
 */
#include "ui/MessageBoxManager.h"
#include "engine/Layout.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<MessageBoxManager> const registerMessageBoxManager{"MessageBoxManager"};

void MessageBoxManager::Awake()
{
    SceneSingleton::Awake();
    slotPool.emplace(_messageBoxUI, _tPool);
}

void MessageBoxManager::OnDestroy()
{
    SceneSingleton::OnDestroy();
    slotPool->Clear();
}

static std::function<void()> OrClose(Ref<const Living> owner, std::function<void()> action)
{
    // Whether there is still an action is tested when the button is pressed, not when the box
    // opens.
    return [action = Callback<>{owner, std::move(action)}] {
        if (action)
            action();
        else
            UIManager::Instance().CloseUI(true);
    };
}

Ref<UIWindow> MessageBoxManager::OnMessageBoxUI(Ref<const Living> owner, MessageBox question)
{
    // Both answers are wrapped, even one without a button, because the box calls the action of
    // "no" on closing without testing it.
    for (auto answer : {&question.yes, &question.no})
        answer->action = OrClose(owner, std::move(answer->action));
    auto& box = GetMessageBoxUI();
    box.SetMessageBox(question);
    UIManager::Instance().OpenUI(box);
    return &box;
}

MessageBoxUI& MessageBoxManager::GetMessageBoxUI()
{
    auto const box = slotPool->Get(Object());
    auto& object = box->Object();
    object.name = NameOf(eGameUI::MessageBox_UI);
    // Back under this object, because CloseAll looks for boxes among its children.
    object.SetParent(Object());
    object.scale = {1, 1, 1};
    return *box;
}

void MessageBoxManager::EnqueueMessageBoxUI(MessageBoxUI& box) { slotPool->Release(&box); }

void MessageBoxManager::CloseAll()
{
    for (auto& child : Object().ChildList())
        if (auto const box = child->Get<MessageBoxUI>()) {
            box->HideWindow();
            box->FinishHiding();
        }
}

}
