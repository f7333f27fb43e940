#pragma once
#include "protocol/lobby/LobbyMessage.h"

// A purchase at the store: the lobby opens it under an id, the store takes the money, and the lobby gives the goods for
// the store's receipt.
namespace protocol::frontend::lobby {
struct AcNetData_CSReq_PaymentId : UserRequest<AcNetData_CSReq_PaymentId, e_offset::CSReq_PaymentId> {
    ePaymentType _paymentType{};
    std::int32_t _shopDataId{};
    std::int64_t _targetUserUId{}; // a friend for whom it is a gift, or 0

    void Fields(auto& wire) { wire(_uId, _paymentType, _shopDataId, _targetUserUId); }
};

struct AcNetData_SCRes_PaymentId : LobbyMessage<AcNetData_SCRes_PaymentId, e_offset::SCRes_PaymentId> {
    std::string _paymentId;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_paymentId);
    }
};

struct AcNetData_CSReq_PaymentVerify : UserRequest<AcNetData_CSReq_PaymentVerify, e_offset::CSReq_PaymentVerify> {
    std::string _receipt;
    ePaymentType _paymentType{};

    void Fields(auto& wire) { wire(_uId, _receipt, _paymentType); }
};

struct AcNetData_SCRes_PaymentVerify : ItemRewardAnswer<AcNetData_SCRes_PaymentVerify, e_offset::SCRes_PaymentVerify> {
};

// The goods of a verified payment that had not been given yet.
struct AcNetData_SCNotify_PaymentVerifyNonGiveGoods
    : LobbyMessage<AcNetData_SCNotify_PaymentVerifyNonGiveGoods, e_offset::SCNotify_PaymentVerifyNonGiveGoods> {
    std::int32_t _shopDataId{};
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_shopDataId, _itemChangeInfoList, _itemAcquireInfoList);
    }
};

struct AcNetData_CSReq_PaymentCancel : UserRequest<AcNetData_CSReq_PaymentCancel, e_offset::CSReq_PaymentCancel> {
    std::string _paymentId;

    void Fields(auto& wire) { wire(_uId, _paymentId); }
};

// Goods paid at the web store have arrived in the post box.
struct AcNetData_SCNotify_PaymentCodaGiveGoods
    : LobbyMessage<AcNetData_SCNotify_PaymentCodaGiveGoods, e_offset::SCNotify_PaymentCodaGiveGoods> {
    std::int32_t _shopBaseId{};

    void Fields(auto& wire) { wire(_shopBaseId); }
};
}
