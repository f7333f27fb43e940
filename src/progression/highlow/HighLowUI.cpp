#include "progression/highlow/HighLowUI.h"
#include "engine/Layout.h"
#include "lobby/TopUI.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<HighLowUI> const registerHighLowUI{"HighLowUI"};

void HighLowUI::ClickCloseButton() { UIManager::Instance().OpenUI(eGameUI::HighLowMenu_UI); }

void HighLowUI::ReplaceLobby(bool on)
{
    if (TopUI::HasInstance())
        TopUI::Instance().Object().SetActive(!on);
    if (InGameManager::HasInstance())
        InGameManager::Instance().OutGame().SetActive(!on);
}

}
