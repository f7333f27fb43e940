#pragma once
#include "net/InventoryRequests.h"

// Buying, in the currencies of the game and in the store.

void SendPacket_req_shopLimitProductInfoList(ResultCallback callback);
void SendPacket_req_buffInfoList(ResultCallback callback);

// A gift names the friend who gets it, 0 is for the player.
void SendPacket_req_shopItemBuy(int shopDataId, std::int64_t targetUserUId, AcquireCallback callback);
// `late` has what was in a box that has come too late; nothing, after the next login, if the link was lost before.
void SendPacket_req_shopGachaBuy(int shopGachaDataId, AcquireCallback callback,
    std::function<void(const std::vector<AcNetData_ItemAcquireInfo>&)> late = {});

// The servers open a payment, the store takes the money, and its receipt brings the goods.
void SendPacket_req_paymentId(
    ePaymentType paymentType, int shopDataId, std::int64_t targetUserUId, Callback<eGameResult, std::string> callback);
void SendPacket_req_paymentVerify(const std::string& receipt, ePaymentType paymentType, AcquireCallback callback);
void SendPacket_req_paymentCancel(const std::string& paymentId); // nothing answers
