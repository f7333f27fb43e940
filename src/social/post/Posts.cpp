/*
 * Reads the posts out of the client state as a copy, empty while there is no post box, and tells
 * which can be collected together.
 */
#include "social/post/Posts.h"
#include "data/tables/ItemBaseTable.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

std::vector<Post> Posts()
{
    auto const& postBox = AcUserInfo::Instance()._netData_postbox;
    return postBox ? postBox->_postList : std::vector<Post>{};
}

bool IsForAll(const Post& post)
{
    // An item that is not in the table rules the post out.
    auto const item = Table::ItemBaseTable::Instance().GetData(post->_itemDataId);
    return item && item->PostAllGetType == 0;
}

}
