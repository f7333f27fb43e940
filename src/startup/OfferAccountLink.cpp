/*
 * Opens a box with two buttons, of which the first starts the account link and the second has no
 * action of its own.
 */
#include "startup/OfferAccountLink.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "startup/LoginManager.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

void OfferAccountLink(int sentenceId, Ref<const Living> owner)
{
    auto const link = [] {
        // The box is closed before the link starts, so it does not cover what follows.
        UIManager::Instance().CloseUI(true);
        LoginManager::Instance().FaceBookAccountLink();
    };
    MessageBoxManager::Instance().OnMessageBoxUI(owner,
        {.message = Table::Sentence(sentenceId),
            .yes{Table::Sentence(30008), link},
            .no{Table::Sentence(30009)}});
}

}
