/*
 * Checks the wire format itself: single bits, texts, dates, lists, maps and fields that depend on
 * others. Good records go through ExpectLayout in both directions. Malformed bytes go through
 * Reads, which only tells whether the reader accepted them. RoomLayout describes a room by hand
 * and serves two tests, one over its states and one that cuts its bytes short.
 */
#include "protocol/records/AccountRecords.h"
#include "protocol/records/UserRecords.h"
#include "tests/protocol/Layout.h"
#include <gtest/gtest.h>

template <class T>
static bool Reads(const Layout& layout)
{
    T record;
    WireReader reader{layout.Bytes()};
    record.Parse(reader);
    return !reader.Failed();
}

TEST(Wire, PacksBitsWithoutAlignment)
{
    // The flag takes bit 0, so everything after it sits one bit higher. -2 begins with 0xfe, which
    // becomes 0xfc, and the flag makes it 0xfd. The length 200 is two groups of seven bits, 0xc8
    // and 0x01; shifted, and with the top bit of the number below them, they give 0x91 and 0x03.
    // The letter x, 0x78, becomes 0xf0. In all 1 + 64 + 16 + 1600 = 1681 bits need 211 bytes.
    WireWriter writer;
    bool yes = true;
    std::int64_t number = -2;
    std::string text(200, 'x');
    writer(yes, number, text);
    std::uint8_t const start[] = {0xfd, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0xff, 0x91, 0x03, 0xf0};
    auto const bytes = writer.Finish();
    EXPECT_EQ(bytes.size(), 211u);
    EXPECT_TRUE(std::equal(std::begin(start), std::end(start), bytes.begin()));
}

TEST(Wire, RecordWithAHeaderOfItsOwn)
{
    AcNetData_UserLoginInfo login;
    login._proxy_guid = -7;
    // The highest and the lowest bit are set, so a key cut short or changed on its way through a
    // signed type would show.
    login._server_session_key = 0x8000'0000'0000'0001;
    login._uId = 5;
    login._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    login._regDate = DateTime{{2026, 2, 28, 23, 59, 58, 7}};
    login._payTMUseUser = true;
    ExpectLayout(login,
        Layout{}(-7, 64)(std::int64_t(0x8000'0000'0000'0001), 64)(1, 16)(5, 64)(1, 8)("2026-02-28 23:59:58.007")(
            "0001-01-01 00:00:00.000")(1, 1));
}

TEST(Wire, ShortDates)
{
    AcNetData_UserLimitProductInfo product;
    product._shopDataId = 300;
    // The short form has no milliseconds, so the 999 is lost. Packing the parsed record still
    // gives the same bytes, because the text is all that is compared.
    product._lastBuyDateTime = DateTime{{2024, 2, 29, 1, 2, 3, 999}};
    ExpectLayout(product, Layout{}(300, 32)("2024-02-29 01:02:03")(0, 32)("0001-01-01 00:00:00"));
}

TEST(Wire, MapsAndAFlagThatFollowsFromTheNumber)
{
    AcNetData_ItemEquipInfo equip;
    ExpectLayout(equip, Layout{}(0, 1)(0, 16));
    // With a number of 0 the record sends a cleared flag and an empty map; now the flag is set and
    // both ids follow it.
    equip._uId = 9;
    equip._userUId = 8;
    // The ring is named first, but the map sends its entries by key, so the head (1) comes before
    // the ring (6). A map counts its entries in 16 bits, a list in 32.
    equip._itemEquipDic = {{eItemEquipType::TYPE_RING, {"a", ""}}, {eItemEquipType::TYPE_HEAD, {}}};
    ExpectLayout(equip, Layout{}(1, 1)(9, 64)(8, 64)(2, 16)(1, 8)(0, 32)(6, 8)(2, 32)("a")(""));
}

TEST(Wire, BodiesEndWhereTheirConditionsSay)
{
    AcNetData_LeagueRewardInfo noReward;
    ExpectLayout(noReward, Layout{}(0, 1));

    AcNetData_ItemEquipResponseInfo refused;
    refused._result = eGameResult::RESULT_FAIL;
    ExpectLayout(refused, Layout{}(0, 64)(0, 64)(2, 16));

    AcNetData_ItemInfo unlimited;
    unlimited._newItem = true;
    ExpectLayout(unlimited, Layout{}("")(0, 32)(0, 64)(0, 1)(1, 1)("0001-01-01 00:00:00.000"));
    // Only the first date depends on this flag. The new-item flag and the last date are sent in
    // both cases.
    unlimited._timeLimitOn = true;
    ExpectLayout(
        unlimited, Layout{}("")(0, 32)(0, 64)(1, 1)("0001-01-01 00:00:00.000")(1, 1)("0001-01-01 00:00:00.000"));
}

// Restates the conditions of a room independently of the record. Its numbers must match those that
// ARoomCarriesWhatItsStateAsksFor puts into its room.
static Layout RoomLayout(eRoomState state, eRoundState round, eRoomOpenType open)
{
    Layout room;
    room(1, 64)(int(state), 8)(2, 32)(3, 32)(1, 1)(0, 8)(-1, 16)(0, 32)(1, 8)(int(open), 8)(int(round), 8);
    if (state == eRoomState::STATE_COUNTDOWN || state == eRoomState::STATE_GAMEPLAY)
        room("2026-01-02 03:04:05.006");
    if (state == eRoomState::STATE_GAMEPLAY) {
        // The round is always sent as a byte, but its own fields follow only during play: the side
        // show's two slots, or the all-in slot with a list of one chip amount, 900.
        room(0, 8)(4, 32)(-1, 32)(5, 64)(6, 64)(7, 16)(8, 64);
        if (round == eRoundState::STATE_SIDESHOW)
            room(3, 8)(4, 8);
        if (round == eRoundState::STATE_ALLIN)
            room(2, 8)(1, 32)(900, 64);
    }
    if (open == eRoomOpenType::TYPE_PRIVATE)
        room(10, 64)(1, 8);
    return room(0, 32);
}

TEST(Wire, ARoomCarriesWhatItsStateAsksFor)
{
    AcNetData_RoomInfo room;
    room._roomIndex = 1;
    room._roomDataId = 2;
    room._turnLimitSecond = 3;
    room._autoBootChip = true;
    room._blindRoundMaxCount = -1;
    room._gameCategory = eGameCategory::CATEGORY_TEENPATTI;
    room._turnEndDateTime = DateTime{{2026, 1, 2, 3, 4, 5, 6}};
    room._dealerSlotNumber = 4;
    room._currentTurnSlotNumber = -1;
    room._totalPot = 5;
    room._stakeChip = 6;
    room._circleCount = 7;
    room._prevBettingBalance = 8;
    room._sideShowSrcSlotNumber = 3;
    room._sideShowDstSlotNumber = 4;
    room._allInActiveSlotNumber = 2;
    room._allInChipSlotList = {900};
    room._masterUserUId = 10;
    room._privateRoomPlayState = ePrivateRoomPlayState::STATE_PLAY;
    // Goes through all 3 * 3 * 2 = 18 combinations with the same filled room, so a field sent in
    // the wrong state changes the bytes.
    for (auto state : {eRoomState::STATE_WAIT, eRoomState::STATE_COUNTDOWN, eRoomState::STATE_GAMEPLAY})
        for (auto round : {eRoundState::STATE_USERTURN, eRoundState::STATE_SIDESHOW, eRoundState::STATE_ALLIN})
            for (auto open : {eRoomOpenType::TYPE_PUBLIC, eRoomOpenType::TYPE_PRIVATE}) {
                room._state = state;
                room._roundState = round;
                room._roomOpenType = open;
                ExpectLayout(room, RoomLayout(state, round, open));
            }
}

TEST(Wire, RefusesHostileBytes)
{
    using Numbers = AcNetData_ShareRewardInfo; // i64, list of i32
    using Locks = AcNetData_ContentMainLockInfo; // u8, bool, map of i32 to {u8, i32, bool}
    // Lays out the record with one date between an 8-bit number and an empty list, so that only
    // the date decides whether it can be read.
    auto const date = [](std::string_view text) { return Layout{}(0, 8)(text)(0, 32); };
    // A negative count reads as an empty list, while a count beyond the bytes that are left is
    // refused. In the maps 41 bits are one value of 8 + 32 + 1 bits. The long text has length
    // bytes 200 and 1, which is 72 + 128 = 200 letters, with only four bytes left. In the endless
    // size each byte says that another one follows.
    struct {
        const char* what;
        bool read, expected;
    } const cases[] = {
        {"negative count", Reads<Numbers>(Layout{}(1, 64)(-5, 32)), true},
        {"more elements than bytes", Reads<Numbers>(Layout{}(1, 64)(0x7fffffff, 32)(1, 32)), false},
        {"map", Reads<Locks>(Layout{}(1, 8)(0, 1)(2, 16)(7, 32)(0, 41)(8, 32)(0, 41)), true},
        {"repeated key", Reads<Locks>(Layout{}(1, 8)(0, 1)(2, 16)(7, 32)(0, 41)(7, 32)(0, 41)), false},
        {"long text", Reads<AcNetData_UserConnectInfo>(Layout{}(1, 64)(200, 8)(1, 8)(0, 32)), false},
        {"endless text size", Reads<AcNetData_UserConnectInfo>(Layout{}(1, 64)(-1, 64)), false},
        {"leap day", Reads<AcNetData_ResearchInfo>(date("2024-02-29 00:00:00.000")), true},
        {"short date where a long one is usual", Reads<AcNetData_ResearchInfo>(date("2024-02-29 00:00:00")), true},
        {"no such day", Reads<AcNetData_ResearchInfo>(date("2023-02-29 00:00:00.000")), false},
        {"no date", Reads<AcNetData_ResearchInfo>(date("")), false},
    };
    for (auto const& [what, read, expected] : cases)
        EXPECT_EQ(read, expected) << what;
}

namespace {
struct Bit : Record<Bit> {
    bool _value = false;

    void Fields(auto& wire) { wire(_value); }
};
struct ManyBits : Record<ManyBits> {
    std::vector<Bit> _bits;

    void Fields(auto& wire) { wire(_bits); }
};
}

TEST(Wire, AMessageHasLimitedlyManyElementsHoweverSmall)
{
    // Writes the count and then one bit for each element, 50 at a time, so count has to be a
    // multiple of 50. Both messages hold all the bits they promise; the larger is refused for the
    // number of its elements alone, not for missing bytes.
    auto const bits = [](int count) {
        Layout layout;
        layout(count, 32);
        for (int i = 0; i < count / 50; ++i)
            layout(0, 50);
        return layout;
    };
    EXPECT_TRUE(Reads<ManyBits>(bits(50'000)));
    EXPECT_FALSE(Reads<ManyBits>(bits(50'050)));
}

TEST(Wire, AMessageCutShortFails)
{
    // This combination sends all the optional parts of a room, so the cuts fall into each of them.
    // Padding is less than a byte, so even the longest prefix lacks bits of the closing count and
    // has to fail.
    Layout const whole = RoomLayout(eRoomState::STATE_GAMEPLAY, eRoundState::STATE_ALLIN, eRoomOpenType::TYPE_PRIVATE);
    for (std::size_t size = 0; size < whole.Bytes().size(); ++size) {
        AcNetData_RoomInfo room;
        WireReader reader{std::span{whole.Bytes()}.first(size)};
        room.Parse(reader);
        EXPECT_TRUE(reader.Failed()) << size;
    }
}
