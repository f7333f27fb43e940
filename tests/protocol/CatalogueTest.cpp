/*
 * Checks the message classes through the catalogue, without naming one. Each message and record is
 * filled at random, written, read into a new object and written again; the ids and names are
 * compared with a list on disk.
 */
#include "tests/protocol/Catalogue.h"
#include <algorithm>
#include <fstream>
#include <gmock/gmock.h>
#include <iomanip>
#include <set>

static std::vector<std::uint8_t> Written(AcNetData_base& message)
{
    WireWriter writer;
    message.Packing(writer);
    auto const bytes = writer.Finish();
    return {bytes.begin(), bytes.end()};
}

static void ExpectToSurviveTheWire(const MessageKind& kind)
{
    // The seed fixes the contents, so a failure can be repeated from the seed it prints.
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
        // Comparing bytes spares the classes an equality operator.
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

// The servers go by the list in ids.txt, so a class with another id or name is lost to them.
TEST(Catalogue, HasTheIdsThatServersKnow)
{
    // Multisets keep duplicates, so a class listed twice shows up, and they are sorted, as
    // set_symmetric_difference requires.
    std::multiset<std::string> ours, known;
    for (MessageKind const& kind : AllMessages()) {
        std::ostringstream line;
        // An id of 26 gives "0x0000001A".
        line << "0x" << std::hex << std::uppercase << std::setfill('0') << std::setw(8) << kind.id << ' ' << kind.name;
        ours.insert(line.str());
    }
    std::ifstream file{SOURCE_FOLDER "/tests/protocol/ids.txt"};
    for (std::string line; std::getline(file, line);)
        known.insert(line);
    EXPECT_EQ(known.size(), 293u);
    std::vector<std::string> differences;
    std::ranges::set_symmetric_difference(ours, known, std::back_inserter(differences));
    EXPECT_THAT(differences, testing::IsEmpty());
}
