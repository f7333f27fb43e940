/*
 * Lists the presets as cards and shows, for the table picked by the toggles, which one it uses.
 * Picking a toggle gives its order to every card.
 */
#include "multi_table/AutoSelectUI.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<AutoSelectUI> const registerAutoSelectUI{"AutoSelectUI"};

void AutoSelectUI::Start()
{
    UIWindow::Start();
    for (int order = 0; order < std::ssize(_toggle); ++order)
        _toggle[order].OnChange(this, [this, order](bool on) {
            if (on)
                SetSlot(order);
        });
}

void AutoSelectUI::Refresh()
{
    for (int order = 0; order < std::ssize(_toggle); ++order)
        _toggle[order].SetSilently(order == 0);
    SetSlot(0);
}

void AutoSelectUI::SetSlot(int order)
{
    for (auto& card : _slots)
        card->SetSlot(order);
}

void AutoSelectUI::RefreshSlot(int preset)
{
    if (preset >= 0 && preset < std::ssize(_slots))
        _slots[preset].RefrshSlot();
}

}
