/*
 * Shows one notice at a time and hides it after its duration.
 */
#include "ui/ToastManager.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<ToastManager> const registerToastManager{"ToastManager"};

void ToastManager::ShowToast(const std::string& message, float duration)
{
    _message->SetText(message);
    _toast->SetActive(true);
    // Drops the timer of the notice before, which would otherwise hide this one too early.
    _end.Clear();
    _end.After(duration, [this] { CancelToast(); });
}

void ToastManager::CancelToast() { _toast->SetActive(false); }

}
