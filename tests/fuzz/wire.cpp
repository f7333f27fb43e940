#include "tests/protocol/Catalogue.h"
#include <algorithm>
#include <cstdlib>

// The first two bytes choose the message, the rest are its header and body. What can be read must survive being written
// and read again.

DateTime DateTime::Now() { return OfDevice(); } // there is no game whose clock it could be

static const std::vector<MessageKind>& Everything()
{
    static auto const kinds = [] {
        auto all = AllMessages();
        for (MessageKind const& record : AllRecords())
            all.push_back(record);
        return all;
    }();
    return kinds;
}

static std::vector<std::uint8_t> Written(AcNetData_base& message)
{
    WireWriter writer;
    message.Packing(writer);
    auto const bytes = writer.Finish();
    return {bytes.begin(), bytes.end()};
}

static bool Reads(AcNetData_base& message, std::span<const std::uint8_t> bytes)
{
    WireReader reader{bytes};
    message.Parse(reader);
    return !reader.Failed();
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    if (size < 2)
        return 0;
    MessageKind const& kind = Everything()[(data[0] | data[1] << 8) % Everything().size()];
    auto const first = kind.make();
    if (!Reads(*first, {data + 2, size - 2}))
        return 0;
    auto const bytes = Written(*first);
    auto const second = kind.make();
    if (!Reads(*second, bytes) || Written(*second) != bytes)
        std::abort();
    return 0;
}

// Chance alone hardly finds a date or a list of records, so now and then it starts anew from a whole message.
extern "C" std::size_t LLVMFuzzerMutate(std::uint8_t* data, std::size_t size, std::size_t limit);
extern "C" std::size_t LLVMFuzzerCustomMutator(std::uint8_t* data, std::size_t size, std::size_t limit, unsigned seed)
{
    if (seed % 16 != 0)
        return LLVMFuzzerMutate(data, size, limit);
    std::size_t const choice = seed / 16 % Everything().size();
    auto const message = Everything()[choice].make();
    RandomFill fill{seed};
    Everything()[choice].fill(*message, fill);
    auto bytes = Written(*message);
    bytes.insert(bytes.begin(), {static_cast<std::uint8_t>(choice), static_cast<std::uint8_t>(choice >> 8)});
    size = std::min(bytes.size(), limit);
    std::copy_n(bytes.begin(), size, data);
    return size;
}
