/*
 * Clears play records between hands by filling a fresh record with the fields that last and moving
 * it over the old one; whatever is not copied, such as GameGuid, goes back to its default.
 */
#include "protocol/logs/PlayLogs.h"

void AsLog_UserPlay::Reset()
{
    AsLog_UserPlay next;
    // A new record takes the time of its making; this puts the old time back.
    next._dateTime = _dateTime;
    next.MainRoomType = MainRoomType;
    next.RoomId = RoomId;
    next.RoomInfoIndex = RoomInfoIndex;
    next.GameType = GameType;
    next.MadeWinLose = std::move(MadeWinLose);
    next.AutoWinLose = std::move(AutoWinLose);
    next.AutoSettingType = eSetAutoSettingType::TYPE_CUSTOM;
    // Until another result is set, the play reads as lost.
    next.GameResultType = eGameResultType::TYPE_LOSE;
    *this = std::move(next);
}

void AsLog_RoomPlay::Reset()
{
    AsLog_RoomPlay next;
    next._dateTime = _dateTime;
    next.RoomId = RoomId;
    next.RoomInfoIndex = RoomInfoIndex;
    next.BootChip = BootChip;
    next.GameMode = GameMode;
    next.RoomOpenType = RoomOpenType;
    next.InvalidDivisionChip = InvalidDivisionChip;
    next.InvalidDealerChip = InvalidDealerChip;
    // Moved over first and then reset in place, so the rows keep their number and order.
    next.UserPlayList = std::move(UserPlayList);
    for (AsLog_UserPlay& play : next.UserPlayList)
        play.Reset();
    *this = std::move(next);
}
