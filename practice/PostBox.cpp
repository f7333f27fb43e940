/*
 * Files a new post with the account, then tells its client and saves.
 */
#include "practice/PostBox.h"
#include "data/tables/GamePostTable.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/Post.h"

using Brenvik::Dalmora::Table::GamePostTable;

namespace practice {

void SendPost(PracticeServer& server, Account& account, ePostSendType type, int itemDataId, std::int64_t count,
    const std::string& sender, const std::string& text)
{
    auto const row = GamePostTable::Instance().GetData(type);
    auto const post = account.progress.posts.emplace_back(std::make_shared<AcNetData_PostInfo>());
    // Raising the number first gives each post of the account an id of its own.
    post->_uId = std::to_string(account.user._uId) + "-" + std::to_string(++account.progress.lastNumber);
    post->_sendType = type;
    post->_senderName = sender;
    post->_description = text;
    post->_itemDataId = itemDataId;
    post->_itemCount = count;
    post->_regDate = server.Date();
    post->_newPost = true;
    // Without a row for its kind, or with one that is not limited, the post gets no end date.
    if (row && row->PeriodType == ePostPeriodType::TYPE_LIMITED) {
        post->_periodType = row->PeriodType;
        // PeriodTime is in minutes: 1440 make 86,400 seconds, one day.
        post->_endDate = server.Date().AddSeconds(60.0 * row->PeriodTime);
    }
    protocol::frontend::lobby::AcNetData_SCNotify_PostNewAdd notice;
    notice._postInfo = post;
    server.Notify(account, notice);
    server.accounts.Save();
}

}
