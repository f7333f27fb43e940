#include "ui/text/DromItemLabel.h"
#include "engine/Layout.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<DromItemLabel> const registerDromItemLabel{"DromItemLabel"};
static Registered<DromItemLabel> const registerDropLanguageItem{"DropLanguageItem"};

void DromItemLabel::OnEnable()
{
    // A converted text stays as it is when it is converted again, so this settles after one turn.
    auto const text = Object().Get<Text>();
    _subscriptions.Watch([text] { return text->GetText(); },
        [text](const std::string& written) { FontManager::Instance().ForceConvert(*text, written); });
}

}
