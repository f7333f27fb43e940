/*
 * Checks the behaviour that records have beyond their fields: the card index, balances made of
 * several parts, copying, and a password that is read but dropped. Most tests set fields directly
 * and ask the record's methods; the last one goes through writer and reader, because there the
 * bytes themselves are the result.
 */
#include "protocol/records/AccountRecords.h"
#include "protocol/records/UserRecords.h"
#include <gtest/gtest.h>
#include <limits>

TEST(Records, CardImagesGoFromTheAceOfSpadesToTheKingOfClovers)
{
    using enum eCardShapeType;
    // Each suit takes 13 places and the ace, numbered 14, comes first in its suit. The king of
    // clovers is 39 + 12 = 51, the last of 52.
    struct {
        eCardShapeType suit;
        std::uint8_t number;
        int index;
    } const cases[] = {{TYPE_SPADE, 14, 0}, {TYPE_SPADE, 2, 1}, {TYPE_SPADE, 13, 12}, {TYPE_DIAMOND, 14, 13},
        {TYPE_HEART, 14, 26}, {TYPE_CLOVER, 14, 39}, {TYPE_CLOVER, 13, 51}};
    for (auto [suit, number, index] : cases) {
        AcNetData_CardInfo card;
        card._shapeType = suit;
        card._number = number;
        EXPECT_EQ(card.CardIndex(), index);
    }
}

TEST(Records, ABalanceThatIsSetReplacesAllItsParts)
{
    AcNetData_UserInfo user;
    user._diamondInfo._diamondBuy = 100;
    user._diamondInfo._diamondFree = 50;
    EXPECT_EQ(user.Diamond(), 150);
    // The whole amount goes to the event part. Since the total is 500 and not 650, the bought and
    // free parts no longer count.
    user.SetDiamond(500);
    EXPECT_EQ(user.Diamond(), 500);
    EXPECT_EQ(user._diamondInfo._diamondEvent, 500);

    user._quovaPointInfo._quovaPointReward = 3;
    user._quovaPointInfo._ticketQuovaPoint = true;
    user._quovaPointInfo._quovaPointDivisionRemain = 4;
    // The reward of 3 is replaced rather than added to, and the ticket mark goes, but the
    // remainder of the division is left alone.
    user.SetQuovaPoint(7);
    EXPECT_EQ(user.QuovaPoint(), 7);
    EXPECT_FALSE(user._quovaPointInfo._ticketQuovaPoint);
    EXPECT_EQ(user._quovaPointInfo._quovaPointDivisionRemain, 4);
    EXPECT_EQ(user.QuovaPointBuyIn(), 0);

    AcNetData_QuovaPointInfo more;
    more._quovaPointReward = 5;
    more._ticketQuovaPoint = true;
    // A deposit adds, 7 + 5 = 12, and does not take over the ticket mark of what is paid in.
    user._quovaPointInfo.Deposit(more);
    EXPECT_EQ(user.QuovaPoint(), 12);
    EXPECT_FALSE(user._quovaPointInfo._ticketQuovaPoint);
}

TEST(Records, OnlyTheSafesTogetherReportAnOverflow)
{
    constexpr auto most = std::numeric_limits<std::int64_t>::max();
    AcNetData_UserInfo user;
    EXPECT_EQ(user.Chip(), 0);
    user._safeInfoList.resize(2);
    user._safeInfoList[0]._chipInfo._chipBuy = 300;
    // The 300 bought before must be gone, or this safe would already be over the limit.
    user._safeInfoList[0].SetChip(most);
    EXPECT_EQ(user.Chip(), most);
    user._safeInfoList[1].SetChip(1);
    EXPECT_THROW(user.Chip(), std::overflow_error);
    // A single safe adds up its parts without a check: the largest number plus 1 wraps round to
    // the smallest. Only the sum over the safes throws.
    user._safeInfoList[0]._chipInfo._chipFree = 1;
    EXPECT_EQ(user._safeInfoList[0].Chip(), std::numeric_limits<std::int64_t>::min());
}

TEST(Records, ACopiedPeriodHasNoRunningTask)
{
    AcNetData_LeagueProgressInfo period;
    period._progressId = 5;
    period._taskOn = true;
    AcNetData_LeagueProgressInfo const copy = period;
    EXPECT_EQ(copy._progressId, 5);
    EXPECT_FALSE(copy._taskOn);
}

// A user record begins with 18 bytes of header, 8 of number, the login id and then the password.
TEST(Records, APasswordIsNeitherKeptNorSent)
{
    AcNetData_UserInfo user;
    user._userId = "ab";
    user._nickName = "Asha";
    WireWriter writer;
    user.Packing(writer);
    auto const written = writer.Finish();
    std::string const sent(written.begin(), written.end());
    // The login id "ab" takes 3 bytes, one for its length and two of text. An empty password is
    // then a single zero, followed by the nickname with its length of 4.
    constexpr std::size_t password = 18 + 8 + 3;
    EXPECT_EQ(sent.substr(password, 6), std::string("\0\4Asha", 6));

    std::string received = sent;
    // Puts a password of six letters in place of the empty one. The reader must step over it to
    // find the nickname, and packing again must give the first bytes, with no trace of it.
    received.replace(password, 1, "\6secret");
    AcNetData_UserInfo got;
    WireReader reader{{reinterpret_cast<const std::uint8_t*>(received.data()), received.size()}};
    got.Parse(reader);
    EXPECT_FALSE(reader.Failed());
    EXPECT_EQ(got._nickName, "Asha");
    writer.Clear();
    got.Packing(writer);
    auto const again = writer.Finish();
    EXPECT_EQ(std::string(again.begin(), again.end()), sent);
}
