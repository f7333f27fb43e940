#include "net/Notice.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static std::string Sentence(int id) { return Table::LocalizationSentenceTable::Instance().GetString(id); }

void ShowNotice(int sentenceId, Ref<const Living> owner, std::function<void()> action)
{
    ShowNotice(Sentence(sentenceId), owner, std::move(action));
}

void ShowNotice(const std::string& text, Ref<const Living> owner, std::function<void()> action)
{
    MessageBoxManager::Instance().OnMessageBoxUI(
        owner, text, Sentence(30011), Sentence(30010), action, action, true, false);
}

void ShowQuestion(
    int sentenceId, Ref<const Living> owner, std::function<void()> yesAction, std::function<void()> noAction)
{
    MessageBoxManager::Instance().OnMessageBoxUI(owner, Sentence(sentenceId), Sentence(30011), Sentence(30010),
        std::move(yesAction), std::move(noAction), true, true);
}

void CloseOverlay()
{
    if (UIManager::HasInstance())
        UIManager::Instance().FinishLoading();
}
