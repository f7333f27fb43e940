/*
 * Checks the bytes of lobby messages against bodies written by hand. Body fills a message, packs
 * it and cuts off the common header, so a case states just the fields of the message itself. The
 * first test compares whole bodies, where the order, the width and the bit position of fields
 * matter. The second compares only sizes, to pin down which result or field value ends a body
 * early or lengthens it.
 */
#include "protocol/lobby/Account.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/RoomEntry.h"
#include "protocol/lobby/SlotMachine.h"
#include "protocol/lobby/Wallet.h"
#include <gtest/gtest.h>

using namespace protocol::frontend::lobby;
using namespace std::string_literals;

namespace {
constexpr auto Good = eGameResult::RESULT_OK;
constexpr auto Bad = eGameResult::RESULT_FAIL;
// Two numbers of 64 bits and a result of 16 bits: 8 + 8 + 2 bytes. They end on a whole byte, so
// the body can be cut off without shifting bits.
constexpr std::size_t HeaderSize = 18;

// T can't be deduced, so the caller names it; that also fixes the type that a generic lambda gets
// when it turns into the function pointer. Without a filler the message keeps its defaults apart
// from the result. The returned string is a copy and outlives the writer.
template <class T>
std::string Body(
    eGameResult result, void (*fill)(T&) = [](T&) {})
{
    T message;
    message._result = result;
    fill(message);
    WireWriter writer;
    message.Packing(writer);
    auto const body = writer.Finish().subspan(HeaderSize);
    return {body.begin(), body.end()};
}
}

TEST(LobbyMessages, BodiesByHand)
{
    // The literal is split because a hex escape takes in every hex digit that follows, and the
    // date begins with some. 0x17 is 23, the length of the text.
    auto const date = "\x17"
                      "0001-01-01 00:00:00.000"s;
    // Texts with zero bytes need the s suffix, or they would end at the first zero. In the private
    // room the automatic flag takes bit 0 and pushes what follows up by one bit: 3 becomes 6 and
    // 20 becomes 0x28. With the flag set the room id is left out, so 20 follows at once and shares
    // its byte with the flag: 0x28 + 1 = 0x29.
    struct {
        const char* what;
        std::string body, expected;
    } const cases[] = {
        {"login of a banned account",
            Body<AcNetData_SCRes_Login>(eGameResult::RESULT_LOGIN_BANID, [](auto& m) { m._userUId = 7; }),
            "\7\0\0\0\0\0\0\0"s},
        {"login while a championship runs",
            Body<AcNetData_SCRes_Login>(Good,
                [](auto& m) {
                    m._cupChampionShipState = eCupChampionShipState::STATE_START;
                    m._cupChampionShipGameModeDataId = 9;
                }),
            std::string(12, '\0') + "\2" + date + "\t\0\0\0"s},
        {"private room with its own stake",
            Body<AcNetData_CSReq_RoomPrivateCreate>(Good,
                [](auto& m) {
                    m._gameRoomDataInfoId = 3;
                    m._turnLimitSecond = 20;
                    m._isPotLimit = true;
                }),
            std::string(12, '\0') + "\6\0\0\0\x28\0\0\0\0\0\0\0\2"s + std::string(16, '\0')},
        {"private room with an automatic stake",
            Body<AcNetData_CSReq_RoomPrivateCreate>(Good,
                [](auto& m) {
                    m._isAutoBootChip = true;
                    m._gameRoomDataInfoId = 3;
                    m._turnLimitSecond = 20;
                }),
            std::string(12, '\0') + "\x29\0\0\0"s + std::string(21, '\0')},
        {"exchange",
            Body<AcNetData_SCRes_PayTMExchange>(Good,
                [](auto& m) {
                    m._lastUseRewardDataId = 5;
                    m._shareRewardToken = "share";
                    m._errorCode = "none";
                }),
            "\5\0\0\0\5share"s},
        {"refused exchange",
            Body<AcNetData_SCRes_PayTMExchange>(Bad,
                [](auto& m) {
                    m._lastUseRewardDataId = 5;
                    m._errorCode = "late";
                }),
            "\4late"s},
    };
    for (auto const& [what, body, expected] : cases)
        EXPECT_EQ(body, expected) << what;
}

TEST(LobbyMessages, ConditionsEndABody)
{
    // Sizes count whole bytes, a last one that is partly filled included. The two slot machine
    // messages differ in their condition: a reward of -1 adds no 8 bytes to the attendance (44)
    // but does to the roulette (52). The advert's date adds 24 bytes, one for the length and 23 of
    // text.
    struct {
        const char* what;
        std::string body;
        std::size_t size;
    } const cases[] = {
        {"login, any other failure", Body<AcNetData_SCRes_Login>(Bad), 0},
        {"login, no championship", Body<AcNetData_SCRes_Login>(Good), 13},
        {"attendance, negative reward",
            Body<AcNetData_SCRes_SlotMachineAttendancePlay>(Good, [](auto& m) { m._rewardUId = -1; }), 44},
        {"attendance, reward", Body<AcNetData_SCRes_SlotMachineAttendancePlay>(Good, [](auto& m) { m._rewardUId = 1; }),
            52},
        {"roulette, no reward", Body<AcNetData_SCRes_SlotMachineRoulettePlay>(Good), 44},
        {"roulette, negative reward",
            Body<AcNetData_SCRes_SlotMachineRoulettePlay>(Good, [](auto& m) { m._rewardUId = -1; }), 52},
        {"failed slot machine reward", Body<AcNetData_SCRes_SlotMachinePlayReward>(Bad), 0},
        {"failed roulette reward", Body<AcNetData_SCRes_SlotMachineRoulettePlayReward>(Bad), 8},
        {"advert reward without a date", Body<AcNetData_SCRes_ADRewardAcquire>(Good), 13},
        {"advert reward with a date",
            Body<AcNetData_SCRes_ADRewardAcquire>(Good, [](auto& m) { m._updateDateTime = true; }), 37},
        {"failed mission reward", Body<AcNetData_SCRes_MissionRewardAcquire>(Bad), 4},
        {"failed post reward", Body<AcNetData_SCRes_PostItemAcquire>(Bad), 1},
        {"failed account link", Body<AcNetData_SCRes_AccountLink>(Bad), 3},
    };
    for (auto const& [what, body, size] : cases)
        EXPECT_EQ(body.size(), size) << what;
}
