/*
 * Checks how log events become JSON text and request packets. An event writes its two type numbers
 * first and then its own fields; the packet carries that text together with the same numbers and
 * the time. The tests cover escaping, nested lists, what a reset keeps, and that the listed events
 * have distinct pairs of numbers. The fixture supplies the application whose local time stamps a
 * packet.
 */
#include "protocol/logs/AccountLogs.h"
#include "protocol/logs/ClientLogs.h"
#include "protocol/logs/DururarLogs.h"
#include "protocol/logs/LeagueLogs.h"
#include "protocol/logs/PlayLogs.h"
#include "protocol/logs/SafeLogs.h"
#include "protocol/logs/ServiceLogs.h"
#include "protocol/logs/SlotMachineLogs.h"
#include "protocol/logs/SocialLogs.h"
#include "tests/support/EngineTest.h"
#include <gmock/gmock.h>
#include <set>

class Logs : public EngineTest { };

TEST_F(Logs, AnEventTravelsWithItsTimeBesideItsText)
{
    application->SetLocalTime(DateTime{{2026, 5, 6, 7, 8, 9, 10}});
    AsLog_ButtonClick click;
    // This is 2^53 + 1, the first whole number that a double can't hold. Were the id to pass
    // through floating point, the text would end in 992.
    click._userUId = 9'007'199'254'740'993;
    click._buttonType = eButtonType::TYPE_PROFILE;
    auto const request = click.CreateRequestPacket();
    EXPECT_EQ(request._dateTime.Text(), "2026-05-06 07:08:09.010");
    EXPECT_EQ(request._mainLogType, 8);
    EXPECT_EQ(request._subLogType, 7);
    EXPECT_EQ(request._logStr,
        R"({"_mainLogType":8,"_subLogType":7,"_userUId":9007199254740993,"_buttonType":34,"_value":0})");
}

TEST_F(Logs, WhatAnInviterTypedStaysInsideItsText)
{
    AsLog_FriendInviteInstallInfo install;
    // The raw literal holds a, a quote and a backslash. In the event's text the last two are each
    // escaped once; in CreateLogJson that text is itself a string value, so its quotes are escaped
    // again.
    install.InviteCode = R"(a"\)";
    EXPECT_EQ(install.CreateLogStr(), R"({"_mainLogType":10,"_subLogType":3,"DeviceCode":"","InviteCode":"a\"\\"})");
    EXPECT_NE(install.CreateLogJson().find(R"("_subLogType":3,"_logStr":"{\"_mainLogType\":10)"), std::string::npos);
}

TEST_F(Logs, AListHoldsPlainRecordsAndWholeEvents)
{
    // An element of ItemSellInfo is a plain record and shows only its own fields. An element of
    // PacketInfoList below is an event itself, so its two type numbers come first even inside a
    // list.
    AsLog_ItemSell sell;
    sell.ItemSellInfo.resize(1);
    sell.ItemSellInfo[0].AfterItemValue = -1;
    EXPECT_THAT(sell.CreateLogStr(),
        testing::EndsWith(R"("ItemSellInfo":[{"ItemUId":"","BeforeItemValue":0,"AfterItemValue":-1}]})"));

    AsLog_LatancyLogout logout;
    logout.PacketInfoList.resize(1);
    EXPECT_THAT(
        logout.CreateLogStr(), testing::EndsWith(R"("PacketInfoList":[{"_mainLogType":0,"_subLogType":0,"M":0}]})"));
}

TEST_F(Logs, ANewHandKeepsTheTableAndItsPlayers)
{
    // Reset works field by field: the stake stays while the total bet and the list of user ids are
    // emptied. The play entries stay in place, each losing its user id but keeping its room and
    // the made hand. The result and the auto setting are expected at fixed values, whatever the
    // hand before left there.
    AsLog_RoomPlay room;
    room.BootChip = 100;
    room.AllBatChip = 5000;
    room.UserUIdList = {1, 2};
    room.UserPlayList.resize(1);
    AsLog_UserPlay& play = room.UserPlayList[0];
    play.UserUId = 1;
    play.RoomId = 7;
    play.MadeWinLose.Made = "pair";
    room.Reset();
    EXPECT_EQ(room.BootChip, 100);
    EXPECT_EQ(room.AllBatChip, 0);
    EXPECT_TRUE(room.UserUIdList.empty());
    // An assertion, since the lines below index the list and must not run if it is empty.
    ASSERT_EQ(room.UserPlayList.size(), 1u);
    EXPECT_EQ(room.UserPlayList[0].UserUId, 0);
    EXPECT_EQ(room.UserPlayList[0].RoomId, 7);
    EXPECT_EQ(room.UserPlayList[0].MadeWinLose.Made, "pair");
    EXPECT_EQ(room.UserPlayList[0].GameResultType, eGameResultType::TYPE_LOSE);
    EXPECT_EQ(room.UserPlayList[0].AutoSettingType, eSetAutoSettingType::TYPE_CUSTOM);
}

template <class... T>
static void ExpectTheirOwnNumbers()
{
    // Takes the event by reference to its base, so a temporary of a derived type is not sliced.
    // The slash keeps pairs apart that would otherwise read alike: 1 and 11 against 11 and 1.
    auto const kind = [](AsLog_Base&& log) {
        auto const text = log.CreateLogStr();
        EXPECT_TRUE(JsonReader::Parse(text)) << text;
        return std::to_string(log._mainLogType) + "/" + std::to_string(log._subLogType);
    };
    // The set drops repeated pairs, so it comes out smaller than the number of types as soon as
    // two of them share both numbers.
    std::set<std::string> const kinds{kind(T{})...};
    EXPECT_EQ(kinds.size(), sizeof...(T));
}

TEST_F(Logs, NoTwoEventsShareTheirNumbers)
{
    // The list is kept by hand; an event takes part in the comparison once it is named here.
    ExpectTheirOwnNumbers<AsLog_ADViewReward, AsLog_Account, AsLog_AccountLink, AsLog_AutoWinLose, AsLog_ButtonClick,
        AsLog_DailyReward, AsLog_DealerTip, AsLog_DururarPocketConvertQP, AsLog_DururarTip, AsLog_EmoticonUse,
        AsLog_FriendInviteInstallInfo, AsLog_FriendInviteRewardAcquireInfo, AsLog_FriendRecommendInfo,
        AsLog_ItemAcquire, AsLog_ItemCheating, AsLog_ItemCraft, AsLog_ItemRandomBox, AsLog_ItemSell, AsLog_LatancyLogin,
        AsLog_LatancyLogout, AsLog_LeagueEnd, AsLog_LeaguePointAccumulate, AsLog_LeagueRewardAcquire, AsLog_LeagueStart,
        AsLog_Login, AsLog_Logout, AsLog_MadeWinLose, AsLog_MaximumCurrentUser, AsLog_MultiSlotChargeInfo, AsLog_Patch,
        AsLog_PostItemAcquire, AsLog_PostRemove, AsLog_PostSend, AsLog_ProfileRegister, AsLog_Research,
        AsLog_ResearchEndLackChipReward, AsLog_RoomPlay, AsLog_SafeCharge, AsLog_SafeDeposit, AsLog_SafeEquip,
        AsLog_SafeWithdraw, AsLog_ServerCurrentUser, AsLog_ServerTotalChip, AsLog_ServerTotalDiamond, AsLog_ShopBuy,
        AsLog_SlotMachinePlay, AsLog_SlotMachineReward, AsLog_TermsOfService, AsLog_UserPlay>();
}
