#include "account_view/ChatButton.h"
#include "engine/Layout.h"
#include "net/PlayerDataManager.h"
#include "ui/open/OpenChat.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<ChatButton> const registerChatButton{"ChatButton"};

void ChatButton::Start()
{
    _button->OnClick(this, [this] {
        UIManager::Instance().OpenUI(OpenChat{_isInLobby ? PlayerDataManager::Instance().ChatToRead() : multiOder});
    });
}

void ChatButton::OnEnable()
{
    disposalbles.Watch([] { return PlayerDataManager::Instance().newChatCount; },
        [this](int count) {
            _effect->SetActive(count > 0);
            ShowCount(*_count, *_countValue, count);
        });
}

}
