#include "tests/protocol/Catalogue.h"
#include <gtest/gtest.h>

static std::vector<std::uint8_t> Written(AcNetData_base& message)
{
    WireWriter writer;
    message.Packing(writer);
    auto const bytes = writer.Finish();
    return {bytes.begin(), bytes.end()};
}

static void ExpectToSurviveTheWire(const MessageKind& kind)
{
    for (unsigned seed = 0; seed < 100; ++seed) {
        RandomFill fill{seed};
        auto const sent = kind.make();
        kind.fill(*sent, fill);
        auto const bytes = Written(*sent);

        auto const got = kind.make();
        WireReader reader{bytes};
        got->Parse(reader);
        ASSERT_FALSE(reader.Failed()) << kind.name << ", seed " << seed;
        ASSERT_LT(reader.Left(), 8u) << kind.name << ", seed " << seed;
        ASSERT_EQ(Written(*got), bytes) << kind.name << ", seed " << seed;
    }
}

TEST(Catalogue, EveryMessageSurvivesTheWire)
{
    for (MessageKind const& kind : AllMessages())
        ExpectToSurviveTheWire(kind);
}

TEST(Catalogue, EveryRecordSurvivesTheWire)
{
    for (MessageKind const& kind : AllRecords())
        ExpectToSurviveTheWire(kind);
}
