/*
 * Fills a button with one phrase of the table and, on a tap, sends that phrase's sentence through
 * the chat window it sits in.
 */
#include "social/chat/ShotCutButton.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "social/chat/ChatUI.h"

namespace Brenvik::Dalmora {

static Registered<ShotCutButton> const registerShotCutButton{"ShotCutButton"};

void ShotCutButton::SetSlot(const Table::GameShortCutTableData& phrase)
{
    _name->SetIndex(phrase.NameId);
    _button->OnClick(this, [this, id = phrase.NameId] { ChatUI::Around(*this).SendTalk(Table::Sentence(id)); });
}

}
