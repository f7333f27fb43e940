/*
 * Lists requests as data, so that a test can go through them, send each one and compare its
 * outcome with the one expected. Each row is an AnyRequest built by Of, which takes the packet id
 * from the request type; its send function gets an Ends, which stands in for whatever callback the
 * request wants and notes how it ended. Arguments that depend on the player come from the
 * namespace has, which reads the client's state at the moment of sending. Login, inventory, post,
 * friends and a table therefore have to be there before the rows that use them are sent.
 */
#pragma once
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/AutoPlayRequests.h"
#include "net/FriendRequests.h"
#include "net/PostRequests.h"
#include "net/ProfileRequests.h"
#include "net/RankRequests.h"
#include "net/RewardRequests.h"
#include "net/SafeRequests.h"
#include "net/ShopRequests.h"
#include "net/SlotMachineRequests.h"
#include "net/TableRequests.h"
#include "net/TutorialRequests.h"
#include "net/WalletRequests.h"
#include "practice/PracticeServer.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/FriendRequest.h"
#include "protocol/buddy/Invite.h"
#include "protocol/buddy/Talk.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/Mission.h"
#include "protocol/lobby/MultiTable.h"
#include "protocol/lobby/Payment.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/RoomEntry.h"
#include "protocol/lobby/Safe.h"
#include "protocol/lobby/Shop.h"
#include "protocol/lobby/User.h"
#include "protocol/lobby/Wallet.h"
#include "protocol/rank/Rank.h"

// Counts how often a callback runs and keeps the last result, whatever else it is told.
struct Ends {
    // Zero means that no answer has come yet, and more than one that a callback ran again. Look at
    // this before result, which holds a value even when nothing has ended.
    int count = 0;
    eGameResult result{};

    // Lets an Ends be passed wherever a callback is wanted that gets the result first and perhaps
    // more after it. The compiler deduces More from the parameter of the request function: for
    // Callback<eGameResult, int> it is int, for Callback<eGameResult> it is empty. The further
    // values are accepted and dropped.
    template <class... More>
    operator Callback<eGameResult, More...>()
    {
        // The lambda holds a pointer to this object, not a copy. The Ends must therefore stay
        // alive and in place until the last answer that may come, including a late one; counting
        // in a copy would go unnoticed.
        return {&AcNetFacade::Instance(), [this](eGameResult last, More...) { Note(last); }};
    }
    // Serves the requests that hand over their whole answer by reference. Here only _result is
    // read, so an answer type without that member does not compile. The two conversions do not
    // compete, as the first needs eGameResult by value as the first parameter.
    template <class Answer>
    operator Callback<const Answer&>()
    {
        return {&AcNetFacade::Instance(), [this](const Answer& answer) { Note(answer._result); }};
    }
    // Both kinds of callback meet here, so a refusal counts just as a success does, and a later
    // answer replaces the result of an earlier one.
    void Note(eGameResult last)
    {
        ++count;
        result = last;
    }
};

// One row of the table: what to call it, which packet it sends, how to send it and how it should
// end.
struct AnyRequest {
    // Tells rows apart in messages, so rows for the same request need different names, such as the
    // two for missionRewardAcquire.
    const char* name;
    // Not a unique key: slotMachinePlay, slotMachineAttendancePlay and slotMachineRoulettePlay
    // share one request type and so one id, as do the two rows for payTMExchange and
    // payTMItemExchange.
    std::uint32_t id;
    // A plain function pointer, so the lambdas in the rows cannot capture anything. Whatever they
    // need has to be a constant, come through ends or be read from the client's state inside the
    // lambda.
    void (*send)(Ends& ends);
    // A refusal can be the right outcome. Rows for which the server should say no name that
    // result.
    eGameResult expected = eGameResult::RESULT_OK; // of the practice server, for the player of these tests
};

// Request cannot be deduced from the arguments and has to be written out in each row. Nothing
// compares it with what the lambda really sends, so a new row must name the type that its
// SendPacket function uses, or the id will belong to another packet. The default result is
// repeated here because the return fills all four members, which leaves the default in AnyRequest
// without effect for these rows.
template <class Request>
AnyRequest Of(const char* name, void (*send)(Ends& ends), eGameResult expected = eGameResult::RESULT_OK)
{
    return {name, Request::_packet_id_(), send, expected};
}

// What the player of these tests has; the practice server's data tables tell what it is.
namespace has {
// Finds the id of one particular item of the player from the number of its kind. The requests name
// items by the former, which is not known when the table is written, while the kind is.
inline std::string Item(int itemDataId)
{
    // The first match wins, so with several items of one kind the order of the list decides.
    for (auto& item : AcUserInfo::Instance().ItemInfoList())
        if (item->_itemDataId == itemDataId)
            return item->_uId;
    // Nothing of this kind is held. The empty id is still sent, so a missing item shows up as an
    // unexpected result and not as a crash.
    return {};
}
// Takes the first post at the time of the call. The list must not be empty, so the post box has to
// be filled before a row for post is sent; if an earlier row removed a post, the next one gets
// whichever is first then.
inline std::string Post() { return AcUserInfo::Instance()._netData_postbox->_postList.front()->_uId; }
// The first table that the player has entered. There must be one, as nothing here checks for an
// empty list; Key and Room both go through it, so session key and room index belong to the same
// table.
inline AcEnterRoomInfo& Table() { return *AcUserInfo::Instance()._enterRoomDic.front(); }
inline std::uint64_t Key() { return Table()._gameServerSessionKey; }
inline std::int64_t Room() { return Table()._netData_room->_roomIndex; }
}

// Every request that waits for an answer, but those of the session (Operations.h).
inline std::vector<AnyRequest> const allRequests = [] {
    using namespace protocol::frontend::lobby;
    using namespace protocol::frontend::buddy;
    using namespace protocol::frontend::rank;
    namespace game = protocol::frontend::game;
    using enum eGameResult;
    // Building the list sends nothing: it only stores functions, which is why it can be filled
    // before anyone has logged in. The alias game is needed because both lobby and game have a
    // UserProfileInfo request, and opening both namespaces would make the name ambiguous. Do not
    // count on one row preparing another: payTMRegister expects success, yet payTMExchange with
    // the same password expects RESULT_PAYTM_NOTREGISTER. Likewise leaveRoom stands before rows
    // that need a table, so whoever sends them all has to see to the state each one requires.
    return std::vector<AnyRequest>{
        // Profile and presets
        Of<AcNetData_CSReq_UserProfileRegister>(
            "userProfileRegister", [](Ends& ends) { SendPacket_req_userProfileRegister("Somebody", 2, ends); }),
        Of<AcNetData_CSReq_UserPictureChange>(
            "pictureChange", [](Ends& ends) { SendPacket_req_pictureChange(3, ends); }),
        Of<AcNetData_CSReq_UserProfileInfo>(
            "userProfileInfo", [](Ends& ends) { SendPacket_req_userProfileInfo(501, {}, ends); }),
        Of<game::AcNetData_CSReq_UserProfileInfo>("userProfileInfo at a table",
            [](Ends& ends) { SendPacket_req_userProfileInfo(AcUserInfo::User()._uId, has::Key(), ends); }),
        Of<AcNetData_CSReq_SetAutoInfoSave>("setAutoInfoSave",
            [](Ends& ends) {
                // Works on a copy, so that the preset held by the client is not already changed
                // when the request goes out. There must be a second preset, since index 1 is used.
                auto preset = *AcUserInfo::User()._setAutoInfoList.at(1);
                preset._setAutoValueInfoDic[eSetAutoType::TYPE_SHOW]._autoValue = 9;
                // The copy ends with this lambda, long before the answer, so the request must not
                // keep a reference to it.
                SendPacket_req_setAutoInfoSave(preset, ends);
            }),
        Of<AcNetData_CSReq_SetAutoSettingReset>(
            "setAutoInfoReset", [](Ends& ends) { SendPacket_req_setAutoInfoReset(2, ends); }),

        // Safes and items
        Of<AcNetData_CSReq_SafeDeposit>("safeDeposit", [](Ends& ends) { SendPacket_req_safeDeposit(1, 1000, ends); }),
        Of<AcNetData_CSReq_SafeWithdraw>("safeWithdraw", [](Ends& ends) { SendPacket_req_safeWithdraw(2, 70, ends); }),
        Of<AcNetData_CSReq_SafeBuyInSameChipBefore>(
            "safeBuyInSameChipBefore", [](Ends& ends) { SendPacket_req_safeBuyInSameChipBefore(2, ends); }),
        Of<AcNetData_CSReq_InventoryInfo>("inventoryInfo", [](Ends& ends) { SendPacket_req_inventoryInfo(ends); }),
        Of<AcNetData_CSReq_ItemEquip>("itemEquip",
            [](Ends& ends) {
                // Maps a place on the body to a list of item ids, here a single one for the head.
                // The id is looked up when the lambda runs.
                SendPacket_req_itemEquip({{eItemEquipType::TYPE_HEAD, {has::Item(1001)}}}, ends);
            }),
        Of<AcNetData_CSReq_ItemUnEquip>(
            "itemUnEquip", [](Ends& ends) { SendPacket_req_itemUnEquip(0, eItemEquipType::TYPE_TOP, ends); }),
        Of<AcNetData_CSReq_ItemSell>(
            "itemSell", [](Ends& ends) { SendPacket_req_itemSell(has::Item(1031), 1031, 1, ends); }),
        Of<AcNetData_CSReq_ItemSafeUse>(
            "itemSafeUse", [](Ends& ends) { SendPacket_req_itemSafeUse(31, 1, 1, 10, ends); }, RESULT_NOTEXIST),
        Of<AcNetData_CSReq_ItemUse>("itemUse", [](Ends& ends) { SendPacket_req_itemUse(has::Item(31), ends); }),
        Of<AcNetData_CSReq_ItemPieceCraft>(
            "itemPieceCraft", [](Ends& ends) { SendPacket_req_itemPieceCraft(31, 1, ends); }, RESULT_NOTEXIST),
        Of<AcNetData_CSReq_ItemMultiAutoUseTicketUse>(
            "itemMultiAutoUseTicketUse", [](Ends& ends) { SendPacket_req_itemMultiAutoUseTicketUse(11, 0, ends); }),

        // Shop and wallet
        Of<AcNetData_CSReq_ShopItemBuy>("shopItemBuy", [](Ends& ends) { SendPacket_req_shopItemBuy(503, 0, ends); }),
        Of<AcNetData_CSReq_ShopGachaBuy>("shopGachaBuy", [](Ends& ends) { SendPacket_req_shopGachaBuy(1, ends); }),
        Of<AcNetData_CSReq_UserLimitProductInfoList>(
            "shopLimitProductInfoList", [](Ends& ends) { SendPacket_req_shopLimitProductInfoList(ends); }),
        Of<AcNetData_CSReq_PaymentId>(
            "paymentId", [](Ends& ends) { SendPacket_req_paymentId(ePaymentType::TYPE_ANDROID, 201, 0, ends); }),
        Of<AcNetData_CSReq_PaymentVerify>("paymentVerify",
            [](Ends& ends) { SendPacket_req_paymentVerify("paid: payment-1", ePaymentType::TYPE_ANDROID, ends); }),
        Of<AcNetData_CSReq_PayTMUseAgreement>(
            "payTMUseAgreement", [](Ends& ends) { SendPacket_req_payTMUseAgreement(ends); }),
        Of<AcNetData_CSReq_PayTMOTPMessageSend>(
            "payTMOTPSend", [](Ends& ends) { SendPacket_req_payTMOTPSend("9876543210", ends); }),
        Of<AcNetData_CSReq_PayTMOTPMessageResend>(
            "payTMOTPResend", [](Ends& ends) { SendPacket_req_payTMOTPResend("9876543210", ends); }),
        Of<AcNetData_CSReq_PayTMInfoRegister>("payTMRegister",
            [](Ends& ends) { SendPacket_req_payTMRegister("secret", "a@b.c", "9876543210", "123456", ends); }),
        Of<AcNetData_CSReq_PayTMPhoneNumberChange>(
            "payTMPhoneNumberChange",
            [](Ends& ends) { SendPacket_req_payTMPhoneNumberChange("wrong", "9876543211", "123456", ends); },
            RESULT_PAYTM_WRONGPASSWORD),
        Of<AcNetData_CSReq_PayTMPasswordChange>(
            "payTMPasswordChange", [](Ends& ends) { SendPacket_req_payTMPasswordChange("new", "123456", ends); },
            RESULT_PAYTM_NOTREGISTER),
        Of<AcNetData_CSReq_PayTMExchange>(
            "payTMExchange", [](Ends& ends) { SendPacket_req_payTMExchange("secret", 1, ends); },
            RESULT_PAYTM_NOTREGISTER),
        Of<AcNetData_CSReq_PayTMExchange>(
            "payTMItemExchange", [](Ends& ends) { SendPacket_req_payTMItemExchange("secret", 41, 1, ends); },
            RESULT_PAYTM_NOTREGISTER),
        Of<AcNetData_CSReq_PayTMShareRewardAcquire>(
            "payTMShareRewardAcquire", [](Ends& ends) { SendPacket_req_payTMShareRewardAcquire("share-1", ends); }),

        // Post, missions, tutorial
        Of<AcNetData_CSReq_PostBoxInfo>("postBoxInfo", [](Ends& ends) { SendPacket_req_postBoxInfo(ends); }),
        Of<AcNetData_CSReq_PostItemAcquire>(
            "postItemAcquire", [](Ends& ends) { SendPacket_req_postItemAcquire(has::Post(), ends); }),
        Of<AcNetData_CSReq_PostRemove>("postRemove", [](Ends& ends) { SendPacket_req_postRemove(has::Post(), ends); }),
        Of<AcNetData_CSReq_PostRead>("postRead", [](Ends& ends) { SendPacket_req_postRead(has::Post(), ends); }),
        Of<AcNetData_CSReq_MissionList>("missionList", [](Ends& ends) { SendPacket_req_missionList(ends); }),
        Of<AcNetData_CSReq_MissionRewardAcquire>("missionRewardAcquire, with a follow-up",
            [](Ends& ends) { SendPacket_req_missionRewardAcquire(13, ends); }),
        Of<AcNetData_CSReq_MissionRewardAcquire>(
            "missionRewardAcquire, the last", [](Ends& ends) { SendPacket_req_missionRewardAcquire(11, ends); }),
        Of<AcNetData_CSReq_ShareRewardInfo>(
            "shareRewardInfo", [](Ends& ends) { SendPacket_req_shareRewardInfo(ends); }),
        Of<AcNetData_CSReq_ShareRewardAcquire>(
            "shareRewardAcquire", [](Ends& ends) { SendPacket_req_shareRewardAcquire(1, ends); }),
        Of<AcNetData_CSReq_TutorialBaseRewardAcquire>(
            "tutorialBaseRewardAcquire", [](Ends& ends) { SendPacket_req_tutorialBaseRewardAcquire(102, ends); }),
        Of<AcNetData_CSReq_TutorialDururarRewardAcquire>(
            "tutorialDururarRewardAcquire", [](Ends& ends) { SendPacket_req_tutorialDururarRewardAcquire(2, ends); }),

        // Gifts and machines
        Of<AcNetData_CSReq_DururarTip>("dururarTip", [](Ends& ends) { SendPacket_req_dururarTip(ends); }),
        Of<AcNetData_CSReq_DururarPocketConvertQP>(
            "dururarPocketConvertQP", [](Ends& ends) { SendPacket_req_dururarPocketConvertQP(ends); }),
        Of<AcNetData_CSReq_ADRewardAcquire>(
            "aDRewardRewardAcquire", [](Ends& ends) { SendPacket_req_aDRewardRewardAcquire(ends); }),
        Of<AcNetData_CSReq_EmptyChipRewardAcquire>(
            "emptyChipRewardRewardAcquire", [](Ends& ends) { SendPacket_req_emptyChipRewardRewardAcquire(ends); },
            RESULT_EMPTYCHIPREWARD_EMPTYCHIPCUTLINE),
        Of<AcNetData_CSReq_EmptyChipDoubleRewardAcquire>(
            "emptyChipDoubleRewardRewardAcquire",
            [](Ends& ends) { SendPacket_req_emptyChipDoubleRewardRewardAcquire(ends); },
            RESULT_EMPTYCHIPREWARD_EMPTYCHIPCUTLINE),
        Of<AcNetData_CSReq_SlotMachinePlay>(
            "slotMachinePlay", [](Ends& ends) { SendPacket_req_slotMachinePlay(200'000, ends); }),
        Of<AcNetData_CSReq_SlotMachinePlay>(
            "slotMachineAttendancePlay", [](Ends& ends) { SendPacket_req_slotMachineAttendancePlay(ends); }),
        Of<AcNetData_CSReq_SlotMachinePlay>(
            "slotMachineRoulettePlay", [](Ends& ends) { SendPacket_req_slotMachineRoulettePlay(ends); }),
        Of<AcNetData_CSReq_SlotMachinePlayReward>(
            "slotMachinePlayReward", [](Ends& ends) { SendPacket_req_slotMachinePlayReward(77, ends); }),
        Of<AcNetData_CSReq_SlotMachineRoulettePlayReward>("slotMachineRoulettePlayReward",
            [](Ends& ends) { SendPacket_req_slotMachineRoulettePlayReward(78, ends); }),

        // Rankings
        Of<AcNetData_CSReq_RankUserList>("rankUserList", [](Ends& ends) { SendPacket_req_rankUserList(ends); }),
        Of<AcNetData_CSReq_ChipRankUserList>(
            "chipRankUserList", [](Ends& ends) { SendPacket_req_chipRankUserList(ends); }),
        Of<AcNetData_CSReq_LeagueGroupInfo>(
            "leagueGroupInfo", [](Ends& ends) { SendPacket_req_leagueGroupInfo(ends); }),
        Of<AcNetData_CSReq_SimpleLeagueGroupInfo>(
            "simpleLeagueGroupInfo", [](Ends& ends) { SendPacket_req_simpleLeagueGroupInfo(ends); }),
        Of<AcNetData_CSReq_UserLeagueRewardAcquire>(
            "leagueRewardAcquire", [](Ends& ends) { SendPacket_req_leagueRewardAcquire(ends); }),

        // Friends
        Of<AcNetData_CSReq_FriendList>("friendList", [](Ends& ends) { SendPacket_req_friendList(ends); }),
        Of<AcNetData_CSReq_FriendUserStateInfoList>(
            "friendUserStateInfoList", [](Ends& ends) { SendPacket_req_friendUserStateInfoList(ends); }),
        Of<AcNetData_CSReq_FriendRemove>("friendRemove",
            [](Ends& ends) { SendPacket_req_friendRemove(AcUserInfo::Instance()._friendList.at(0)->_uId, ends); }),
        Of<AcNetData_CSReq_FriendTalk>("friendTalk", [](Ends& ends) { SendPacket_req_friendTalk(501, "Hello", ends); }),
        Of<AcNetData_CSReq_FriendRequest>("friendRequest", [](Ends& ends) { SendPacket_req_friendRequest(503, ends); }),
        Of<AcNetData_CSReq_FriendRequestList>(
            "friendRequestList", [](Ends& ends) { SendPacket_req_friendRequestList(ends); }),
        Of<AcNetData_CSReq_FriendRequestAccept>("friendRequestAccept",
            [](Ends& ends) {
                // Answers the first request waiting in the client's list. That list has to be
                // fetched beforehand and hold at least one entry, or at(0) has nothing to give.
                SendPacket_req_friendRequestAccept(AcUserInfo::Instance()._friendRequestList.at(0)->_uId, true, ends);
            }),
        Of<AcNetData_CSReq_FriendSync>(
            "friendSync", [](Ends& ends) { SendPacket_req_friendSync({}, {501}, {}, ends); }),
        Of<AcNetData_CSReq_FriendInviteInfo>(
            "friendInviteInfo", [](Ends& ends) { SendPacket_req_friendInviteInfo(ends); }),
        Of<AcNetData_CSReq_FriendRecommend>(
            "friendRecommend", [](Ends& ends) { SendPacket_req_friendRecommend("nobody's", "device", ends); },
            RESULT_NOTEXIST),
        Of<AcNetData_CSReq_FriendInviteRewardAcquire>(
            "friendInviteRewardAcquire", [](Ends& ends) { SendPacket_req_friendInviteRewardAcquire(1, ends); }),
        Of<AcNetData_CSReq_FriendPrivateRoomInvite>("friendPrivateRoomInvite",
            [](Ends& ends) { SendPacket_req_friendPrivateRoomInvite(501, has::Room(), has::Key(), 101, false, ends); }),

        // Tables
        Of<AcNetData_CSReq_RoomPrivateCreate>("roomPrivateCreate",
            [](Ends& ends) {
                // The braces fill one parameter with all the settings of the new table, so their
                // order has to follow that type.
                SendPacket_req_roomPrivateCreate({10101, false, 101, 15, 4, true}, ends);
            }),
        Of<AcNetData_CSReq_RoomEnter>(
            "roomEnter",
            [](Ends& ends) {
                // Asks for a room that is not there. The row expects RESULT_NOTEXIST, which tells
                // that a refusal also reaches the callback and does not leave the caller waiting.
                SendPacket_req_roomEnter({999, 0}, ends);
            },
            RESULT_NOTEXIST),
        Of<AcNetData_CSReq_RoomQuickEnter>("roomQuickEnter",
            [](Ends& ends) {
                // Uses mode 10101 and room 101, as roomRecommendEnter does below; that one passes
                // them singly and also needs the key of a table already entered.
                SendPacket_req_roomQuickEnter({0, 10101, 101}, ends);
            }),
        Of<game::AcNetData_CSReq_RoomRecommendEnter>("roomRecommendEnter",
            [](Ends& ends) { SendPacket_req_roomRecommendEnter(has::Key(), 0, 10101, 101, ends); }),
        Of<game::AcNetData_CSReq_RoomSwitchingEnter>("roomSwitchingEnter",
            [](Ends& ends) { SendPacket_req_roomSwitchingEnter(has::Key(), has::Room(), false, ends, {}); }),
        Of<game::AcNetData_CSReq_RoomLeave>(
            "leaveRoom", [](Ends& ends) { SendPacket_req_leaveRoom(has::Key(), has::Room(), ends); }),
        Of<protocol::frontend::support::AcNetData_CSReq_EnableEnterChannelInfo>(
            "enableEnterChannelInfo", [](Ends& ends) { SendPacket_req_enableEnterChannelInfo(10101, ends); }),
        Of<game::AcNetData_CSReq_EnableEnterHighGradeChannel>("enableEnterHighGradeChannel",
            [](Ends& ends) { SendPacket_req_enableEnterHighGradeChannel(has::Key(), has::Room(), ends); }),
        Of<game::AcNetData_CSReq_RoomSlotAttend>(
            "RoomSlotAttend", [](Ends& ends) { SendPacket_req_RoomSlotAttend(has::Key(), has::Room(), 0, ends); },
            RESULT_ATTEND_ALREADYATTEND),
        Of<game::AcNetData_CSReq_RoomSlotStandUp>(
            "roomSlotStandUp", [](Ends& ends) { SendPacket_req_roomSlotStandUp(has::Key(), has::Room(), ends); }),
        Of<game::AcNetData_CSReq_RoomTalk>(
            "roomTalk", [](Ends& ends) { SendPacket_req_roomTalk(has::Key(), has::Room(), "Hello", ends); }),
        Of<game::AcNetData_CSReq_RoomPrivatePlayStateChange>(
            "roomPrivatePlayStateChange",
            [](Ends& ends) {
                // This row and those for betting, cardSee, sideShowAccept, allInAccept and
                // animation expect RESULT_FAIL in the state that the tests set up. What they check
                // is that the refusal arrives. If the player's table were in another state when
                // they are sent, such as at the player's own turn, these expectations might have
                // to change. The dealer tip after them expects success again.
                SendPacket_req_roomPrivatePlayStateChange(
                    has::Key(), has::Room(), ePrivateRoomPlayState::STATE_PLAY, ends);
            },
            RESULT_FAIL),
        Of<game::AcNetData_CSReq_Betting>(
            "betting",
            [](Ends& ends) { SendPacket_req_betting(has::Key(), has::Room(), eBettingType::TYPE_CALL, 1, ends); },
            RESULT_FAIL),
        Of<game::AcNetData_CSReq_CardSee>(
            "cardSee", [](Ends& ends) { SendPacket_req_cardSee(has::Key(), has::Room(), ends); }, RESULT_FAIL),
        Of<game::AcNetData_CSReq_SideShowAccept>(
            "sideShowAccept", [](Ends& ends) { SendPacket_req_sideShowAccept(has::Key(), has::Room(), true, ends); },
            RESULT_FAIL),
        Of<game::AcNetData_CSReq_AllInAccept>(
            "allInAccept", [](Ends& ends) { SendPacket_req_allInAccept(has::Key(), has::Room(), true, ends); },
            RESULT_FAIL),
        Of<game::AcNetData_CSReq_Animation>(
            "animation", [](Ends& ends) { SendPacket_req_animation(has::Key(), has::Room(), 1, 99'999, ends); },
            RESULT_FAIL),
        Of<game::AcNetData_CSReq_DealerTip>(
            "dealerTip", [](Ends& ends) { SendPacket_req_dealerTip(has::Key(), has::Room(), ends); }),
    };
}();
