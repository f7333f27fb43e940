/*
 * Builds the usual message boxes for one or two answers. The forms with a sentence id look up the
 * text and pass it on to those that take a string, which hand the question to MessageBoxManager.
 */
#include "ui/TellPlayer.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "ui/MessageBoxManager.h"

using namespace Brenvik::Dalmora;

using Table::Sentence;

void TellPlayer(int sentenceId, Ref<const Living> owner, std::function<void()> action)
{
    TellPlayer(Sentence(sentenceId), owner, std::move(action));
}

void TellPlayer(const std::string& text, Ref<const Living> owner, std::function<void()> action)
{
    // The second answer has no text and so no button, but it carries the same action, because the
    // back key runs that of "no".
    MessageBoxManager::Instance().OnMessageBoxUI(
        owner, {.message = text, .yes{Sentence(30011), action}, .no{.action = action}});
}

void AskPlayer(int sentenceId, Ref<const Living> owner, std::function<void()> yesAction, std::function<void()> noAction)
{
    AskPlayer(Sentence(sentenceId), owner, std::move(yesAction), std::move(noAction));
}

void AskPlayer(
    const std::string& text, Ref<const Living> owner, std::function<void()> yesAction, std::function<void()> noAction)
{
    MessageBoxManager::Instance().OnMessageBoxUI(owner,
        {.message = text, .yes{Sentence(30011), std::move(yesAction)}, .no{Sentence(30010), std::move(noAction)}});
}
