#include "ui/TellPlayer.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

using Table::Sentence;

void TellPlayer(int sentenceId, Ref<const Living> owner, std::function<void()> action)
{
    TellPlayer(Sentence(sentenceId), owner, std::move(action));
}

void TellPlayer(const std::string& text, Ref<const Living> owner, std::function<void()> action)
{
    MessageBoxManager::Instance().OnMessageBoxUI(
        owner, {.message = text, .yes{Sentence(30011), action}, .no{.action = action}});
}

void AskPlayer(int sentenceId, Ref<const Living> owner, std::function<void()> yesAction, std::function<void()> noAction)
{
    MessageBoxManager::Instance().OnMessageBoxUI(owner,
        {.message = Sentence(sentenceId),
            .yes{Sentence(30011), std::move(yesAction)},
            .no{Sentence(30010), std::move(noAction)}});
}
