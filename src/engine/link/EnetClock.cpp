#include <atomic>
#include <chrono>
#include <enet/enet.h>

// ENet would read the system's clock, and a player who sets that back would lose the connection until it has caught up.
// The program's functions go before those of the library, so all of ENet counts on these.
static enet_uint32 SteadyMilliseconds()
{
    using namespace std::chrono;
    return static_cast<enet_uint32>(duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count());
}

static std::atomic<enet_uint32> timeBase{0};

extern "C" enet_uint32 enet_time_get() { return SteadyMilliseconds() - timeBase; }
extern "C" void enet_time_set(enet_uint32 now) { timeBase = SteadyMilliseconds() - now; }
