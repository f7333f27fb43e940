#pragma once
#include "net/RequestPeer.h"

// One of several requests that run at the same time, and of which somebody needs to know when all are done.
struct ReqPacket {
    std::function<void(ResultCallback)> req; // sends it
    int tries = 0;
    bool finish = false;
};
