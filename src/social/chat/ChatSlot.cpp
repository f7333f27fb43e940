/*
 * Fills a bubble from one line and keeps the line's number, by which ChatUI finds bubbles whose
 * line has gone and lines that have no bubble yet.
 */
#include "social/chat/ChatSlot.h"
#include "engine/Layout.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<ChatSlot> const registerChatSlot{"ChatSlot"};

void ChatSlot::SetSlot(const ChatInfo& line)
{
    lineNumber = line.number;
    FontManager::Instance().ForceConvert(*_chat, line._talkStr);
    if (_name)
        FontManager::Instance().ForceConvert(*_name, line._nickName);
    if (_picture)
        _picture->SetPicture(line._picturerId, line._uId);
}

}
