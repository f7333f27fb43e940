/*
 * Checks the state that the client keeps about its account: calendar rules, daily refills, expired
 * items, the cards at a table, and what a change of account clears. The first tests set the fields
 * of AcUserInfo directly and read them back through its methods, with the local time fixed at
 * noon. The later ones log in to the practice server, switch accounts or come back to tables, and
 * look at what is left in the client.
 */
#include "net/PlayerDataManager.h"
#include "protocol/game/RoomEntry.h"
#include "support/SessionTest.h"

namespace {
// A text that cannot be read is reported but does not stop the test. ASSERT is no choice here,
// because it returns nothing and this function has to return a date.
DateTime At(const char* text)
{
    DateTime date;
    EXPECT_TRUE(DateTime::Read(text, date)) << text;
    return date;
}

struct ClientState : SessionTest {
    // A Wednesday at noon; the dates in the tests for refills and expired items are chosen around
    // it.
    ClientState() { application->SetLocalTime(At("2024-05-15 12:00:00")); }
    AcUserInfo& state = AcUserInfo::Instance();
};
}

TEST(Calendar, KnowsDaysWeeksAndMonths)
{
    // Weeks begin on Monday, so two hours across Sunday midnight change the week, while 30 April
    // and 1 May 2024 share a week but not a month. The row with 2023 shows that the year counts,
    // although day and month are equal.
    struct {
        const char *a, *b;
        bool day, week, month;
    } const cases[] = {
        {"2024-05-12 23:00:00", "2024-05-13 01:00:00", false, false, true}, // a Sunday and the Monday after
        {"2024-05-13 00:00:00", "2024-05-19 23:59:59", false, true, true},
        {"2024-04-30 12:00:00", "2024-05-01 12:00:00", false, true, false},
        {"2023-05-15 12:00:00", "2024-05-15 12:00:00", false, false, false},
        {"2024-05-15 00:00:00", "2024-05-15 23:59:59", true, true, true},
    };
    for (auto& [a, b, day, week, month] : cases) {
        EXPECT_EQ(AcUserInfo::CompareDateDay(At(a), At(b)), day) << a;
        EXPECT_EQ(AcUserInfo::CompareDateWeek(At(a), At(b)), week) << a;
        EXPECT_EQ(AcUserInfo::CompareDateMonth(At(a), At(b)), month) << a;
    }
    EXPECT_EQ(AcUserInfo::RemainTimeWeek(At("2024-05-12 23:00:00")), 3600);
    // Exactly at the start of a week a full one remains, 7 * 86,400 seconds, and not 0.
    EXPECT_EQ(AcUserInfo::RemainTimeWeek(At("2024-05-13 00:00:00")), 604'800);
    EXPECT_EQ(AcUserInfo::RemainTimeMonth(At("2024-04-30 12:00:00")), 43'200);
}

TEST_F(ClientState, RefillsAndResetsWithTheServersDay)
{
    auto& user = state.User();
    // What counts is the calendar day, not 24 hours: 23:00 yesterday is only 13 hours ago, yet it
    // refills and takes the streak from 4 to 5. A day left out starts the streak again at 1.
    struct {
        const char* last;
        int streak;
        bool refills;
        int advertLevel;
    } const cases[] = {
        {"2024-05-15 01:00:00", 4, false, 2},
        {"2024-05-14 23:00:00", 5, true, 0},
        {"2024-05-13 23:00:00", 1, true, 0},
    };
    for (auto& [last, streak, refills, advertLevel] : cases) {
        SCOPED_TRACE(last);
        user._lastAttendanceDate = user._rouletteFreeUpdateDateTime = user._aDRewardLastUpdateDateTime = At(last);
        user._attendanceAccumulateCount = 4;
        // Emptied first, so that a count above 0 further down can come only from the refill.
        user._attendanceSlotMachineEnableCount = user._rouletteFreeCount = 0;
        user._aDRewardLastRewardLevel = 2;
        EXPECT_EQ(state.AttendanceAccumulateCount(), streak);
        // While the time is being checked the count reads 0 even in the rows that would refill, so
        // the flag has to be off again before the next checks.
        reconnection->severTimeChecking = true; // nobody knows the day
        EXPECT_EQ(state.RouletteSlotMachineEnableCount(), 0);
        reconnection->severTimeChecking = false;
        EXPECT_EQ(state.AttendanceSlotMachineEnableCount() > 0, refills);
        EXPECT_EQ(state.RouletteSlotMachineEnableCount() > 0, refills);
        EXPECT_EQ(state.ADRewardLastRewardLevel(), advertLevel);
    }
}

TEST_F(ClientState, TakesExpiredItemsOffTheAvatar)
{
    EXPECT_TRUE(state.ItemInfoList().empty());
    auto& inventory = state._netData_inventory.emplace();
    // One item ended a second before noon and the other ends a second after it.
    for (auto [uId, ends] : {std::pair{"old", "2024-05-15 11:59:59"}, {"new", "2024-05-15 12:00:01"}}) {
        auto& item = *inventory._itemList.emplace_back(std::make_shared<AcNetData_ItemInfo>());
        item._uId = uId;
        item._timeLimitOn = true;
        item._timeLimitEndDate = At(ends);
    }
    inventory._itemEquipInfo._itemEquipDic[eItemEquipType::TYPE_RING] = {"new", "old"};
    auto const items = state.ItemInfoList();
    ASSERT_EQ(items.size(), 1u);
    EXPECT_EQ(items[0]->_uId, "new");
    EXPECT_EQ(state._removeItemInfoList.size(), 1u);
    // The expired item's place in the list is blanked rather than erased, so the other entries
    // keep their positions.
    EXPECT_EQ(
        state.ItemEquipInfo()->_itemEquipDic.at(eItemEquipType::TYPE_RING), (std::vector<std::string>{"new", ""}));
}

TEST_F(ClientState, ShowsTheCardsOfATableThatIsBeingPlayed)
{
    state.User()._uId = 5;
    auto const room = std::make_shared<AcNetData_RoomInfo>();
    room->_state = eRoomState::STATE_GAMEPLAY;
    for (std::uint8_t seat = 0; seat < 3; ++seat) {
        auto& slot = *room->_slotList.emplace_back(std::make_shared<AcNetData_RoomSlotInfo>());
        slot._number = seat;
        slot._state = eRoomSlotState::STATE_GAMEPLAY;
    }
    AcEnterRoomInfo const watching{1, 0, room};
    EXPECT_FALSE(watching.IsPlay());
    // The player is found by _uId: before this no seat had 5, and so the table was only watched.
    room->_slotList[2]->_userInfo._uId = 5;
    room->_slotList[2]->_deckList.resize(1);
    AcEnterRoomInfo const playing{1, 0, room};
    EXPECT_TRUE(playing.IsPlay());
    EXPECT_EQ(playing._mySlotNumber, 2);
    ASSERT_EQ(playing._userDeckList.size(), 3u);
    // Seat 0 has no deck in the room's data, so three cards stand in for it, whereas the player's
    // own deck is shown as it is, here without cards.
    EXPECT_EQ(playing._userDeckList[0][0]._cardList.size(), 3u); // hidden ones
    EXPECT_EQ(playing._userDeckList[2][0]._cardList.size(), 0u);
}

TEST_F(ClientState, BelongsToOneAccount)
{
    ASSERT_EQ(Login("asha"), eGameResult::RESULT_OK);
    // The two values stand for two kinds: this one goes when another account logs in, while the
    // push token stays.
    state._eventAllInClearCount = 3;
    state._pushToken = "push";
    facade->SendPacket_Logout();
    Run(0.5);
    EXPECT_EQ(state.User()._userId, "asha"); // the lobby still shows it

    ASSERT_EQ(Login("ravi"), eGameResult::RESULT_OK);
    EXPECT_EQ(state._eventAllInClearCount, 0);
    EXPECT_EQ(state._pushToken, "push");

    state._eventAllInClearCount = 3;
    reconnection->reconnect = true; // a silent login goes on with what there is
    ASSERT_EQ(Login("ravi"), eGameResult::RESULT_OK);
    EXPECT_EQ(state._eventAllInClearCount, 3);
    ASSERT_EQ(Login("asha"), eGameResult::RESULT_OK);
    EXPECT_EQ(state._eventAllInClearCount, 0);
}

TEST_F(ClientState, TakesNothingThatWasForTheAccountBefore)
{
    // In both cases the answer comes after ravi has logged in. The run of 30 outlasts the longer
    // delay, so the old caller still gets its one call, but asha's table must not turn up among
    // ravi's.
    for (double const delay : {3, 25}) { // while the caller still waits, and after
        SCOPED_TRACE(delay);
        ASSERT_EQ(Login("asha"), eGameResult::RESULT_OK);
        auto const table = server->tables.QuickEnter(*server->accounts.Find("asha"), {.gameModeId = 10101}).place;
        server->Befall<protocol::frontend::game::AcNetData_CSReq_ReconnectionInfo>({.delay = delay});
        int answers = 0;
        facade->SendPacket_req_reconnectionInfo(
            {{{}, table.room->table->RoomIndex(), table.visit->sessionKey}}, {facade, [&](auto) { ++answers; }});
        PlayerDataManager::Instance().AddMission(std::make_shared<AcNetData_MissionInfo>());
        facade->SendPacket_Logout();
        ASSERT_EQ(Login("ravi"), eGameResult::RESULT_OK);
        ASSERT_EQ(answers, 0);
        Run(30);
        EXPECT_EQ(answers, 1);
        EXPECT_TRUE(state._enterRoomDic.empty());
        EXPECT_TRUE(PlayerDataManager::Instance().missionQueue.empty());
    }
}

TEST_F(ClientState, EntersTheTablesAgainThatAnswer)
{
    ASSERT_EQ(Login(), eGameResult::RESULT_OK);
    auto& account = *server->accounts.Find("guest");
    // Gives the second slot an end date a day ahead, as the table below is entered with order 1.
    account.user._multiSlotInfoList[1]->_multiEndDateTime = server->Date().AddDays(1);
    auto const table = server->tables.QuickEnter(account, {.gameModeId = 10101, .order = 1, .buyIn = 50'000}).place;
    auto const index = table.room->table->RoomIndex();
    auto const key = table.visit->sessionKey;
    GameServerList tables;
    auto result = eGameResult::RESULT_NONE;
    facade->SendPacket_login("guest", eAccountLinkType::TYPE_GUEST, "",
        {facade, [&](auto, GameServerList list) {
             // The list from the login is extended by a table index that does not answer. The
             // result must still be OK, with only the table that is there entered, under its old
             // key and order.
             tables = list;
             tables.push_back({{}, index + 1, key}); // one that has gone
             facade->SendPacket_req_reconnectionInfo(tables, {facade, [&](eGameResult answer) { result = answer; }});
         }});
    ASSERT_TRUE(Until([&] { return result != eGameResult::RESULT_NONE; }));
    EXPECT_EQ(result, eGameResult::RESULT_OK);
    ASSERT_EQ(state._enterRoomDic.size(), 1u);
    EXPECT_EQ(state.GetEnterRoom(index)->_gameServerSessionKey, key);
    EXPECT_EQ(state.GetEnterRoom(index)->_multiGameOrder, 1);
}
