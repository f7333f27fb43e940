#include "net/Notice.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

void ShowNotice(int sentenceId, Ref<const Living> owner, std::function<void()> action)
{
    auto const& sentences = Table::LocalizationSentenceTable::Instance();
    MessageBoxManager::Instance().OnMessageBoxUI(owner, sentences.GetString(sentenceId), sentences.GetString(30011),
        sentences.GetString(30010), action, action, true, false);
}

void CloseOverlay()
{
    if (UIManager::HasInstance())
        UIManager::Instance().FinishLoading();
}
