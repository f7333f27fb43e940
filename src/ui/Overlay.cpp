/*
 * Ties one numbered wait of the window manager to a shared object. Copies of an Overlay share that
 * wait, which ends at the first Lift or with the last copy.
 */
#include "ui/Overlay.h"
#include "ui/UIManager.h"

using Brenvik::Dalmora::UIManager;

// It stays with the scene in which it was raised.
struct Overlay::Wait {
    explicit Wait(const std::string& text)
    {
        // Without a manager there is no wait, and Lift does nothing.
        if (!UIManager::HasInstance())
            return;
        windows = &UIManager::Instance();
        number = windows->StartLoading(text);
    }
    ~Wait() { Lift(); }
    void Lift()
    {
        if (windows)
            windows->FinishLoading(number);
    }

    Ref<UIManager> windows;
    int number = 0;
};

Overlay::Overlay(const std::string& text) : _wait(std::make_shared<Wait>(text)) { }

void Overlay::Lift() const { _wait->Lift(); }

void LiftOverlays()
{
    if (UIManager::HasInstance())
        UIManager::Instance().FinishLoading();
}
