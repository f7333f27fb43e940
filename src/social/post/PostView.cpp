/*
 * Fills in the look of one post from the post itself and the tables: its kind, its texts and the
 * item it holds. Show stores the post and then runs the three parts, which read it from there. The
 * take button passes the post to TakePost together with the callback that Show was given.
 */
#include "social/post/PostView.h"
#include "data/ResourcesManager.h"
#include "data/tables/GamePostTable.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "social/post/TakePost.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<PostView> const registerPostView{"PostView"};

using Table::Sentence;

void PostView::Start()
{
    _getButton->OnClick(this, [this] { TakePost(*info, {this, _taken}); });
}

// The view is used again for other posts, so each part has to set or hide what it is in charge of,
// or something of the last post would remain.
void PostView::Show(const Post& post, std::function<void()> taken)
{
    info = post;
    _taken = std::move(taken);
    ShowKind();
    ShowTexts();
    ShowItem();
}

void PostView::ShowKind()
{
    auto const kind = Table::GamePostTable::Instance().GetData(info->_sendType);
    _titleBack->Object().SetActive(kind);
    // "None" in the table stands for a kind without a label, so no sprite is looked up for it.
    bool const hasLabel = kind && kind->LabelImage != "None";
    _baseImage->Object().SetActive(hasLabel);
    if (kind)
        _titleBack->colour = kind->LabelColor;
    if (hasLabel)
        _baseImage->sprite = ResourcesManager::Instance().GetSprite(kind->LabelImage);
}

void PostView::ShowTexts()
{
    using enum ePostSendType;
    auto const kind = Table::GamePostTable::Instance().GetData(info->_sendType);
    auto const write = [this](const std::string& title, const std::string& text) {
        FontManager::Instance().ForceConvert(*_title, title);
        FontManager::Instance().ForceConvert(*_dec, text);
    };
    // Here the post brings its own texts. The check for a missing kind must stay first, as
    // everything below reads from it.
    if (!kind || info->_sendType == TYPE_SYSTEM || info->_sendType == TYPE_EVENT)
        return write(info->_senderName, info->_description);
    if (info->_sendType == TYPE_STORE) {
        // The text of a store post is the name of its item, or empty if the item is not in the
        // table.
        auto const item = Table::ItemBaseTable::Instance().GetData(info->_itemDataId);
        return write(Sentence(kind->SenderNameId), item ? Sentence(item->ItemNameId) : "");
    }
    // The sender's name is put into both sentences, the title and the text.
    if (info->_sendType == TYPE_FRIENDSHOPBUYGIFT)
        return write(Orvo::Format(Sentence(kind->SenderNameId), info->_senderName),
            Orvo::Format(Sentence(kind->DescId), info->_senderName));
    write(Sentence(kind->SenderNameId), Sentence(kind->DescId));
}

void PostView::ShowItem()
{
    auto const item = Table::ItemBaseTable::Instance().GetData(info->_itemDataId);
    _item->SetActive(item);
    _getButton->Object().SetActive(item);
    // Not every layout has this object, so it is checked before use.
    if (_post)
        _post->SetActive(!item);
    if (!item)
        return;
    _itemIcon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
    _itemCount->SetText(
        ConvertNumber::GetItemNumber(item->ItemType, info->_itemCount, static_cast<int>(_itemCount->fontSize), true));
}

}
