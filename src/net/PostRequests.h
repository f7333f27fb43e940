#pragma once
#include "net/InventoryRequests.h"

// The post box. A post that turns out to have expired, or to be gone, leaves the client state too.

void SendPacket_req_postBoxInfo(ResultCallback callback);
void SendPacket_req_postItemAcquire(const std::string& postUId, AcquireCallback callback); // and the post is gone
void SendPacket_req_postRemove(const std::string& postUId, ResultCallback callback);
void SendPacket_req_postRead(const std::string& postUId, ResultCallback callback);
