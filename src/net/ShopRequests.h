#pragma once
#include "net/RequestPeer.h"

void SendPacket_req_shopLimitProductInfoList(ResultCallback callback);
void SendPacket_req_buffInfoList(ResultCallback callback);
