#pragma once
#include <enet/enet.h>

// What ENet lacks for quick answers and quick reconnects on a bad link.

// ENet doubles its waiting time at every loss, which is felt at the table. With this before every round of ENet, what
// is not acknowledged goes out again after the measured round trip and a margin, every time. Returns after how many
// milliseconds that is next, at most the number given.
enet_uint32 HoldResendTime(ENetPeer& peer, enet_uint32 now, enet_uint32 longest);

// Whether the datagram just received is for a connection whose place a new one has taken. While that one is still being
// made, ENet would take such a datagram for the answer and give up.
bool IsOutdated(const ENetHost& host);
