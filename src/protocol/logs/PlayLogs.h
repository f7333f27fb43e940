/*
 * Records a played hand for the room and for the users in it, together with league points, tips
 * and slot charges. AsLog_RoomPlay holds a list of whole AsLog_UserPlay records, and each of those
 * holds an AsLog_MadeWinLose and an AsLog_AutoWinLose, so one room record carries everything below
 * it. All four are LogRecords, so each can also be sent by itself under its own numbers. Between
 * hands, Reset on the room resets its plays as well.
 */
#pragma once
#include "protocol/game/Betting.h"
#include "protocol/logs/AsLog_Base.h"
#include "protocol/records/RoomRecords.h"
#include "protocol/records/UserRecords.h"

// An unset reason is TYPE_NONE and can be told from a real one, unlike an unset
// eMultiSlotChargeType, which reads as TYPE_ITEMBUY.
enum class eGameResultReasonType : std::int32_t {
    TYPE_NONE = 0,
    TYPE_FOLD = 1,
    TYPE_LEAVEROOM = 2,
    TYPE_SHOWWIN = 3,
    TYPE_SHOWLOSE = 4,
    TYPE_REMAINWIN = 5,
    TYPE_STANDUPLOSE = 6,
    TYPE_SIDESHOWLOSE = 7,
    TYPE_TURNTIMEOUTLOSE = 8,
};
enum class eMultiSlotChargeType : std::int32_t { TYPE_ITEMBUY = 0, TYPE_ITEMUSE = 1, TYPE_ADMINTOOL = 254 };

struct AsLog_MadeWinLose : LogRecord<AsLog_MadeWinLose, 2, 3> {
    // The key is GameMode here and in AsLog_RoomPlay, but AsLog_UserPlay gives the same enum under
    // GameType.
    eGameType GameMode{};
    std::string Made;
    std::uint8_t WinLoseType{};

    LOG_MEMBERS(GameMode, Made, WinLoseType)
};

struct AsLog_AutoWinLose : LogRecord<AsLog_AutoWinLose, 2, 4> {
    eGameType GameMode{};
    std::string AutoSet;
    std::uint8_t WinLoseType{};

    LOG_MEMBERS(GameMode, AutoSet, WinLoseType)
};

// A new field needs a place in LOG_MEMBERS to be logged at all, and a line in Reset if it must
// outlast a hand.
struct AsLog_UserPlay : LogRecord<AsLog_UserPlay, 2, 2> {
    std::int64_t UserUId{};
    eLeagueGradeType UserLGType{};
    // Text set by the caller, apart from _dateTime, which is stamped when the record is made and
    // which Reset keeps.
    std::string EndDateTime;
    // Only the mean is held, so working in a new turn takes a count kept elsewhere: with a mean of
    // 4 over 3 turns, a turn of 8 gives (4 * 3 + 8) / 4 = 5.
    double MeanTurnTime{};
    std::int32_t GameSlotId{};
    std::int32_t AutoType{};
    eSetAutoSettingType AutoSettingType{};
    // MainRoomType, RoomId, RoomInfoIndex and GameType outlast Reset; GameGuid, which stands among
    // them, does not and has to be set for each hand.
    std::int32_t MainRoomType{};
    std::int64_t RoomId{};
    std::int32_t RoomInfoIndex{};
    std::string GameGuid;
    eGameType GameType{};
    eGameResultType GameResultType{};
    eGameResultReasonType GameResultReasonType{};
    std::int64_t BeforeChip{};
    std::int64_t AfterChip{};
    std::int64_t BeforeTotalChip{};
    std::int64_t AfterTotalChip{};
    std::int64_t WinLoseChip{};
    std::int64_t DealerCost{};
    std::int64_t DealerTip{};
    std::int64_t TotalBettingChip{};
    std::int64_t GetLeaguePoint{};
    std::int64_t GetQuovaPoint{};
    std::int64_t BeforeQuovaPoint{};
    std::int64_t AfterQuovaPoint{};
    std::int64_t SavePrizePoolChip{};
    std::string DepositChip;
    std::string BlindBettingInfo;
    std::int32_t SeenTurn{};
    std::string FoldHand;
    std::string BettingHand;
    std::string SideShowHand;
    std::string SideShowAcceptHand;
    std::string SideShowRefuseHand;
    std::string AllInHand;
    std::string AllInAcceptHand;
    std::string AllInRefuseHand;
    std::string ShowHand;
    // A LogRecord inside a LogRecord: besides its three fields, its Members hands over its own
    // numbers, 2 and 3, while the play around it hands over 2 and 2. Its _dateTime is not listed
    // and stays out of the text.
    AsLog_MadeWinLose MadeWinLose;
    AsLog_AutoWinLose AutoWinLose;

    LOG_MEMBERS(UserUId, UserLGType, EndDateTime, MeanTurnTime, GameSlotId, AutoType, AutoSettingType, MainRoomType,
        RoomId, RoomInfoIndex, GameGuid, GameType, GameResultType, GameResultReasonType, BeforeChip, AfterChip,
        BeforeTotalChip, AfterTotalChip, WinLoseChip, DealerCost, DealerTip, TotalBettingChip, GetLeaguePoint,
        GetQuovaPoint, BeforeQuovaPoint, AfterQuovaPoint, SavePrizePoolChip, DepositChip, BlindBettingInfo, SeenTurn,
        FoldHand, BettingHand, SideShowHand, SideShowAcceptHand, SideShowRefuseHand, AllInHand, AllInAcceptHand,
        AllInRefuseHand, ShowHand, MadeWinLose, AutoWinLose)

    void Reset(); // for the next hand at the same table
};

struct AsLog_RoomPlay : LogRecord<AsLog_RoomPlay, 2, 1> {
    std::int64_t RoomId{};
    std::int32_t RoomInfoIndex{};
    std::int64_t BootChip{};
    std::string GameGuid;
    eGameType GameMode{};
    eRoomOpenType RoomOpenType{};
    std::string EndDateTime;
    std::int32_t LastTurn{};
    std::int64_t AllBatChip{};
    std::int64_t DealerCost{};
    // InvalidDivisionChip and InvalidDealerChip outlast Reset, unlike DealerCost and AllBatChip,
    // which start again from 0.
    std::int64_t InvalidDivisionChip{};
    std::int64_t InvalidDealerChip{};
    std::int64_t GivingWinnerChip{};
    // Text, whereas UserUIdList holds 64-bit numbers, so matching them takes a conversion.
    std::string WinnerPlayerUId;
    // Holds at most 255, and is not taken from the length of either list here.
    std::uint8_t PlayerCount{};
    std::vector<std::int64_t> UserUIdList;
    std::string PlayRecode;
    std::vector<AsLog_UserPlay> UserPlayList;

    LOG_MEMBERS(RoomId, RoomInfoIndex, BootChip, GameGuid, GameMode, RoomOpenType, EndDateTime, LastTurn, AllBatChip,
        DealerCost, InvalidDivisionChip, InvalidDealerChip, GivingWinnerChip, WinnerPlayerUId, PlayerCount, UserUIdList,
        PlayRecode, UserPlayList)

    void Reset(); // for the next hand, with the same players
};

struct AsLog_LeaguePointAccumulate : LogRecord<AsLog_LeaguePointAccumulate, 2, 6> {
    std::int64_t UserUId{};
    std::int32_t MultiSlotNumber{};
    std::int64_t TotalBettingChip{};
    std::int64_t BeforeQuovaPoint{};
    std::int64_t AfterQuovaPoint{};
    std::int64_t GetQuovaPoint{};
    // A DateTime, where EndDateTime in the play records is text, so its written form is left to
    // ToJson.
    DateTime LeagueStartDateTime;
    eLeagueGradeType LeagueGradeType{};
    std::int64_t GetPrizeChip{};

    LOG_MEMBERS(UserUId, MultiSlotNumber, TotalBettingChip, BeforeQuovaPoint, AfterQuovaPoint, GetQuovaPoint,
        LeagueStartDateTime, LeagueGradeType, GetPrizeChip)
};

struct AsLog_DealerTip : LogRecord<AsLog_DealerTip, 2, 7> {
    std::int64_t UserUId{};
    std::int64_t RoomIndex{};
    std::int32_t RoomDataId{};
    std::int64_t DealerTip{};
    std::int64_t BeforeChip{};
    std::int64_t AfterChip{};

    LOG_MEMBERS(UserUId, RoomIndex, RoomDataId, DealerTip, BeforeChip, AfterChip)
};

// Stands under subject 11, not under the 2 of the other records here.
struct AsLog_MultiSlotChargeInfo : LogRecord<AsLog_MultiSlotChargeInfo, 11, 1> {
    std::int64_t UserUId{};
    std::int32_t SlotNumber{};
    eMultiSlotChargeType ChargeType{};
    std::int32_t ItemIndex{};
    std::int32_t ChargeTime{};
    DateTime BeforeChargeTime;
    DateTime AfterChargeTime;
    std::int64_t BeforeItemValue{};
    std::int64_t AfterItemValue{};

    LOG_MEMBERS(UserUId, SlotNumber, ChargeType, ItemIndex, ChargeTime, BeforeChargeTime, AfterChargeTime,
        BeforeItemValue, AfterItemValue)
};
