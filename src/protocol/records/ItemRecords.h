/*
 * Holds what a user owns and trades: balances split by origin, items, equipment, buffs, purchases
 * and exchanges. Fields hands the members to a wire in a fixed order; members left out of it live
 * on one side only. Where a value makes sense just in some cases, its flag goes first and the
 * value follows if the flag is set. Balances are read and written as totals through their All and
 * SetAll methods, and a safe passes both on to the chips inside it.
 */
#pragma once
#include "protocol/AcNetData_base.h"
#include "protocol/records/Enumerations.h"
#include <optional>

// Chips by where they came from. Here and below, a total that is set counts as come from an event.
struct AcNetData_ChipInfo : Record<AcNetData_ChipInfo> {
    std::int64_t _chipBuy = 0;
    std::int64_t _chipCoupon = 0;
    std::int64_t _chipBot = 0;
    std::int64_t _chipFree = 0;
    std::int64_t _chipEvent = 0;
    // Cleared by Reset and therefore by SetAllChip too, unlike the remainder of the QP.
    std::int64_t _chipDivisionRemain = 0; // stays off the wire

    void Fields(auto& wire) { wire(_chipBuy, _chipCoupon, _chipBot, _chipFree, _chipEvent); }

    // Leaves out the division remainder. Parts of 100, 0, 0, 20 and 5 give 125.
    std::int64_t AllChip() const;
    // Forgets where the chips came from: after setting 500, _chipEvent is 500 and the other parts
    // are 0.
    void SetAllChip(std::int64_t chip);
    void Reset() { *this = {}; }
};

// What the chips of a safe are for: the main table, one of the tables played beside it, or the championship.
enum class eSafeUseType : std::uint8_t {
    TYPE_MAIN = 0,
    TYPE_MULTIPLE1 = 1,
    TYPE_MULTIPLE2 = 2,
    TYPE_MULTIPLE3 = 3,
    TYPE_MULTIPLE4 = 4,
    TYPE_CUPCHAMPIONSHIP = 10,
};

struct AcNetData_SafeInfo : Record<AcNetData_SafeInfo> {
    std::int64_t _uId = 0;
    std::uint8_t _number = 0;
    AcNetData_ChipInfo _chipInfo;
    eSafeUseType _safeUseType{};

    void Fields(auto& wire) { wire(_uId, _number, _chipInfo, _safeUseType); }

    // Computed anew on each call from the parts, which hold the amount; there is no stored total
    // to keep in step.
    std::int64_t Chip() const { return _chipInfo.AllChip(); }
    void SetChip(std::int64_t chip) { _chipInfo.SetAllChip(chip); }
};

// Diamonds by where they came from.
struct AcNetData_DiamondInfo : Record<AcNetData_DiamondInfo> {
    std::int64_t _diamondBuy = 0;
    std::int64_t _diamondCoupon = 0;
    std::int64_t _diamondFree = 0;
    std::int64_t _diamondEvent = 0;

    void Fields(auto& wire) { wire(_diamondBuy, _diamondCoupon, _diamondFree, _diamondEvent); }

    std::int64_t AllDiamond() const;
    void SetAllDiamond(std::int64_t diamond);
    void Reset() { *this = {}; }
};

// QP by where they came from.
struct AcNetData_QuovaPointInfo : Record<AcNetData_QuovaPointInfo> {
    std::int64_t _quovaPointReward = 0;
    std::int64_t _quovaPointFree = 0;
    std::int64_t _quovaPointEvent = 0;
    std::int64_t _quovaPointBuy = 0;
    // Part of the wire format but not of the total. Reset turns it off, and Deposit leaves it
    // alone.
    bool _ticketQuovaPoint = false;
    std::int64_t _quovaPointDivisionRemain = 0; // stays off the wire

    void Fields(auto& wire)
    {
        wire(_quovaPointReward, _quovaPointFree, _quovaPointEvent, _quovaPointBuy, _ticketQuovaPoint);
    }

    std::int64_t AllQuovaPoint() const;
    void SetAllQuovaPoint(std::int64_t point);
    void Reset(); // keeps the remainder
    void Deposit(const AcNetData_QuovaPointInfo& more); // adds the amounts only
};

struct AcNetData_BuffInfo : Record<AcNetData_BuffInfo> {
    std::int64_t _uId = 0;
    std::int32_t _buffDataId = 0;
    DateTime _registerDateTime;
    DateTime _startDateTime;
    DateTime _endDateTime;
    std::int64_t _buffPriceValue = 0;

    void Fields(auto& wire)
    {
        wire(_uId, _buffDataId, _registerDateTime, _startDateTime, _endDateTime, _buffPriceValue);
    }
};

struct AcNetData_ItemInfo : Record<AcNetData_ItemInfo> {
    std::string _uId;
    std::int32_t _itemDataId = 0;
    std::int64_t _count = 0;
    // Says whether _timeLimitEndDate means anything; without it the date does not travel.
    bool _timeLimitOn = false;
    DateTime _timeLimitEndDate;
    bool _newItem = false;
    DateTime _regDate;

    void Fields(auto& wire)
    {
        wire(_uId, _itemDataId, _count, _timeLimitOn);
        if (_timeLimitOn)
            wire(_timeLimitEndDate);
        // Back in common order: these two follow the date or, without a limit, the flag itself,
        // which is how a reader finds them.
        wire(_newItem, _regDate);
    }
};

// The unique ids of the user's own items that are worn, by place.
struct AcNetData_ItemEquipInfo : Record<AcNetData_ItemEquipInfo> {
    std::int64_t _uId = -1; // -1 until the servers have given the record a number
    std::int64_t _userUId = 0;
    std::map<eItemEquipType, std::vector<std::string>> _itemEquipDic;
    // Data ids where the map above has unique ids; the same shape as the map of
    // AcNetData_ItemEquipSimpleInfo, which does travel.
    std::map<eItemEquipType, std::vector<std::int32_t>> _itemEquipSimpleDic; // stays off the wire

    void Fields(auto& wire)
    {
        // There is no member for this flag, so it is worked out from _uId. With -1 it is false and
        // the map follows at once; with 42 it is true, and 42 and the user's id come first.
        bool hasNumber = _uId != -1;
        wire(hasNumber);
        // Looks at the local flag and not at _uId, because a fresh record being read still has -1
        // there at this point.
        if (hasNumber)
            wire(_uId, _userUId);
        wire(_itemEquipDic);
    }
};

// The data ids of the items that another player wears, by place.
struct AcNetData_ItemEquipSimpleInfo : Record<AcNetData_ItemEquipSimpleInfo> {
    std::map<eItemEquipType, std::vector<std::int32_t>> _itemEquipDic;

    void Fields(auto& wire) { wire(_itemEquipDic); }
};

struct AcNetData_InventoryInfo : Record<AcNetData_InventoryInfo> {
    AcNetData_ItemEquipInfo _itemEquipInfo;
    // Shared pointers, so copies of the inventory refer to the same items.
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> _itemList;
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> _itemRemoveList;

    void Fields(auto& wire) { wire(_itemEquipInfo, _itemList, _itemRemoveList); }
};

struct AcNetData_ItemEquipRequestInfo : Record<AcNetData_ItemEquipRequestInfo> {
    std::string _itemUId;
    std::uint8_t _slotNumber = 0;

    void Fields(auto& wire) { wire(_itemUId, _slotNumber); }
};

struct AcNetData_ItemEquipResponseInfo : Record<AcNetData_ItemEquipResponseInfo, Header::With> {
    std::string _itemUId;
    std::uint8_t _slotNumber = 0;
    eItemEquipType _itemEquipType{};
    bool _timeLimitOn = false;
    DateTime _timeLimitEndDate;

    void Fields(auto& wire)
    {
        // The header has to be through before this point, for its result decides: after a failure
        // nothing follows it, and the members keep what they had.
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_itemUId, _slotNumber, _itemEquipType, _timeLimitOn);
        if (_timeLimitOn)
            wire(_timeLimitEndDate);
    }
};

// What an item has become after a change.
struct AcNetData_ItemChangeInfo : Record<AcNetData_ItemChangeInfo> {
    std::string _itemUId;
    std::int32_t _itemDataId = 0;
    // Holds the new count and not the difference: an item gone from 5 to 8 has 8 here.
    std::int64_t _count = 0;
    bool _timeLimitOn = false;
    DateTime _timeLimitEndDate;

    // These stay off the wire.
    std::int64_t _beforeCount = 0;
    std::int64_t _acquireCount = 0;
    eItemType _itemType{};

    void Fields(auto& wire)
    {
        wire(_itemUId, _itemDataId, _count, _timeLimitOn);
        if (_timeLimitOn)
            wire(_timeLimitEndDate);
    }
};

// An item gained.
struct AcNetData_ItemAcquireInfo : Record<AcNetData_ItemAcquireInfo> {
    std::int32_t _itemDataId = 0;
    std::int64_t _count = 0;

    // These stay off the wire.
    std::optional<std::vector<AcNetData_ItemChangeInfo>> _changeItemInfoList;
    eItemType _itemType{};

    // The list of changes stays behind, where an unset list can be told from an empty one.
    void Fields(auto& wire) { wire(_itemDataId, _count); }
};

// How often the user has bought a limited product.
struct AcNetData_UserLimitProductInfo : Record<AcNetData_UserLimitProductInfo> {
    std::int32_t _shopDataId = 0;
    DateTime _lastBuyDateTime;
    std::int32_t _count = 0;
    DateTime _enableBuyEndDateTime;

    void Fields(auto& wire)
    {
        // ShortDate is a type of its own, so a wire can treat these two dates otherwise than a
        // bare DateTime. Both ends have to agree on the wrapper.
        wire(_shopDataId, ShortDate{_lastBuyDateTime}, _count, ShortDate{_enableBuyEndDateTime});
    }
};

struct AcNetData_ShareRewardInfo : Record<AcNetData_ShareRewardInfo> {
    std::int64_t _uId = 0;
    std::vector<std::int32_t> _receiveRewardDataIdList;

    void Fields(auto& wire) { wire(_uId, _receiveRewardDataIdList); }
};

struct AcNetData_PaymentInfo : Record<AcNetData_PaymentInfo> {
    std::string _uId;
    std::int64_t _userUId = 0;
    ePaymentType _paymentType{};
    DateTime _requestDateTime;
    std::int32_t _productId = 0;
    std::int32_t _shopDataId = 0;
    std::string _orderId;
    // Independent of _recevie and _cancel: the type rules out no combination of the three.
    bool _verify = false;
    DateTime _recevieDateTime;
    bool _recevie = false;
    bool _cancel = false;
    std::int64_t _targetUserUId = 0;

    void Fields(auto& wire)
    {
        wire(_uId, _userUId, _paymentType, _requestDateTime, _productId, _shopDataId, _orderId, _verify,
            _recevieDateTime, _recevie, _cancel, _targetUserUId);
    }
};

enum class eCodaShopReceiveType : std::uint8_t {
    // Zero, and so the state of a payment record that has just been created.
    TYPE_NOTRECEIVE = 0,
    TYPE_RECEIVE = 1,
    TYPE_LIMITPRODUCTFAIL = 2,
    TYPE_FAIL = 3,
};

// A payment through the web store.
struct AcNetData_CodaShopPaymentInfo : Record<AcNetData_CodaShopPaymentInfo> {
    std::int64_t _uId = 0;
    std::int64_t _userUId = 0;
    std::int32_t _sku = 0;
    std::int32_t _shopDataId = 0;
    eCodaShopReceiveType _receiveType{};
    DateTime _recevieDateTime;

    void Fields(auto& wire) { wire(_uId, _userUId, _sku, _shopDataId, _receiveType, _recevieDateTime); }
};

struct AcNetData_PayTMInfo : Record<AcNetData_PayTMInfo> {
    std::int64_t _uId = 0;
    std::string _password;
    std::string _mailAddress;
    std::string _phoneNumber;
    std::int32_t _lastUseRewardDataId = 0;
    bool _useAgreement = false;

    void Fields(auto& wire) { wire(_uId, _password, _mailAddress, _phoneNumber, _lastUseRewardDataId, _useAgreement); }
};

enum class ePayTMExchangeType : std::uint8_t { TYPE_NORMAL = 0, TYPE_TICKET = 1, TYPE_COUPON = 2 };
enum class ePayTMExchangeResultType : std::uint8_t {
    // The default of a new exchange, because the braces on the member give zero.
    TYPE_WAIT = 0,
    TYPE_SUCCESS = 1,
    TYPE_PENDING = 2,
    TYPE_FAIL = 3,
};

// An exchange of QP into rupees.
struct AcNetData_PayTMExchangeInfo : Record<AcNetData_PayTMExchangeInfo> {
    std::string _uId;
    DateTime _requestDateTime;
    std::string _payTMPhoneNumber;
    ePayTMExchangeType _payTMExchangeType{};
    std::int32_t _dataId = 0;
    std::int64_t _itemCount = 0;
    ePayTMExchangeResultType _payTMExchangeResultType{};
    std::int64_t _exchangeINR = 0;
    std::int64_t _exchangeQP = 0;
    std::string _statusCode;
    std::string _statusMessage;
    // Goes beside the result type, which has states of its own; neither is derived from the other
    // here.
    bool _complete = false;

    void Fields(auto& wire)
    {
        wire(_uId, _requestDateTime, _payTMPhoneNumber, _payTMExchangeType, _dataId, _itemCount,
            _payTMExchangeResultType, _exchangeINR, _exchangeQP, _statusCode, _statusMessage, _complete);
    }
};
