/*
 * Compares messages from several servers with layouts built field by field. ExpectLayout packs a
 * record, parses the expected bytes into a fresh one and packs that again, so both directions have
 * to agree with the layout. Records are reused with their fields still set, which shows that a
 * field is left out because of its condition and not because it is empty.
 */
#include "protocol/game/Betting.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Talk.h"
#include "protocol/relay/Login.h"
#include "protocol/support/Channel.h"
#include "protocol/system/Handshake.h"
#include "tests/protocol/Layout.h"

using namespace protocol::frontend;

// The start shared by these messages: two numbers left at zero and the result, 18 bytes in all. A
// test chains its body onto the returned layout.
static Layout Header(eGameResult result = eGameResult::RESULT_OK)
{
    return Layout{}(0, 64)(0, 64)(static_cast<int>(result), 16);
}

TEST(ServerMessages, ALoginHasABodyOnlyIfItWorkedOrIsStillOpen)
{
    using enum eGameResult;
    relay::AcNetData_SCRes_Login login;
    login._loginToken = "key";
    ExpectLayout(login, Header()("key")(0, 1));

    login._result = RESULT_LOGIN_ALREADYLOGIN;
    login._is_reconnect = true;
    // One room is a count of 1 in 32 bits and two numbers of 64 bits. The key has all its bits
    // set, which the layout writes as -1.
    login._room_indexs.resize(1);
    login._room_indexs[0]._room_index = 7;
    login._room_indexs[0]._game_server_session_key = ~std::uint64_t{};
    ExpectLayout(login, Header(RESULT_LOGIN_ALREADYLOGIN)("key")(1, 1)(1, 32)(7, 64)(-1, 64));

    // The token and the room are still set here, yet the message ends with its header.
    login._result = RESULT_NOTEXIST;
    ExpectLayout(login, Header(RESULT_NOTEXIST));
}

TEST(ServerMessages, ABetCarriesWhatItsKindAsksFor)
{
    game::AcNetData_SCNotify_Betting bet;
    bet._roomIndex = 7;
    bet._slotNumber = 2;
    bet._totalPot = 100;
    bet._bettingBalance = 20;
    bet._stakeBalance = 10;
    bet._bettingUserBalance = 5000;
    bet._allInChipSlotList = {30, 40};
    bet._sideShowSrcSlotNumber = 3;
    bet._sideShowDstSlotNumber = 4;
    bet._changeBuffQP = -9;
    // Sets the kind on the bet and returns the part that all kinds share. ExpectLayout takes the
    // bet by reference and packs it only after this call, so message and layout have the same
    // kind.
    auto const start = [&](eBettingType type) {
        bet._bettingType = type;
        return Header()(7, 64)(2, 8)(static_cast<int>(type), 8)(100, 64)(20, 64)(10, 64)(5000, 64);
    };
    ExpectLayout(bet, start(eBettingType::TYPE_RAISE)(-9, 64));
    ExpectLayout(bet, start(eBettingType::TYPE_ALLINPOTLIMIT)(-9, 64));
    // Only this kind sends the chip list, with its count in front, and only the side show below
    // sends the two slots. The buff change of -9 closes each of the four.
    ExpectLayout(bet, start(eBettingType::TYPE_ALLIN)(2, 32)(30, 64)(40, 64)(-9, 64));
    ExpectLayout(bet, start(eBettingType::TYPE_SIDESHOW)(3, 8)(4, 8)(-9, 64));
}

TEST(ServerMessages, ConditionsOnAField)
{
    game::AcNetData_SCNotify_AllInAccept answer;
    answer._allInUserSlotNumber = 4;
    answer._totalPot = 300;
    // The pot of 300 is already set but follows only an accepted answer.
    ExpectLayout(answer, Header()(0, 64)(0, 1)(4, 8));
    answer._accept = true;
    ExpectLayout(answer, Header()(0, 64)(1, 1)(4, 8)(300, 64));

    game::AcNetData_SCNotify_RoomStateChange state;
    state._roomState = eRoomState::STATE_GAMEPLAY;
    ExpectLayout(state, Header()(0, 64)(2, 8));
    state._roomState = eRoomState::STATE_COUNTDOWN;
    ExpectLayout(state, Header()(0, 64)(1, 8)("0001-01-01 00:00:00.000"));

    support::AcNetData_SCRes_EnableEnterChannelInfo channels;
    channels._gameModeDataId = 5;
    // An empty list still sends its count when the result is good; after a failure the message
    // stops behind the game mode.
    ExpectLayout(channels, Header()(5, 32)(0, 32));
    channels._result = eGameResult::RESULT_FAIL;
    ExpectLayout(channels, Header(eGameResult::RESULT_FAIL)(5, 32));
}

TEST(ServerMessages, WidthsThatDifferFromTheirNeighbours)
{
    game::AcNetData_CSReq_Animation thrown;
    thrown._animationId = 0x1234;
    thrown._dstSlotNumber = 2;
    ExpectLayout(thrown, Header()(0, 64)(0, 64)(0x1234, 16)(2, 8));

    game::AcNetData_SCNotify_Animation seen;
    // Needs more than 16 bits, so the test would fail if the notice used the narrow width of the
    // request above.
    seen._animationId = 0x12345;
    seen._srcSlotNumber = 1;
    seen._dstSlotNumber = 2;
    seen._userSafeChip = 3;
    ExpectLayout(seen, Header()(0, 64)(0x12345, 32)(1, 8)(2, 8)(3, 64));

    // The room index comes last here, unlike in the betting notice, where it follows the header.
    game::AcNetData_SCNotify_DealerTip tip;
    tip._roomIndex = 7;
    tip._slotNumber = 1;
    tip._userSafeChip = 500;
    ExpectLayout(tip, Header()(1, 8)(500, 64)(7, 64));

    protocol::system::AcNetData_cs_certification_req certification;
    certification.server_session_key = 9;
    certification.certification_type = protocol::system::e_certification_type::_manage_server_type_;
    ExpectLayout(certification, Header()(9, 64)(128, 16));
}
