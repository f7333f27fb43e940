#include "protocol/Message.h"
#include <gtest/gtest.h>

namespace {
struct Inner : Record<Inner> {
    std::uint8_t _kind = 0;
    DateTime _date;

    void Fields(auto& wire) { wire(_kind, ShortDate{_date}); }
};
struct Sample : Message<Sample, protocol::frontend::e_segment::_relay_server_, std::uint16_t{6}> {
    bool _flag = false;
    std::int64_t _chips = 0;
    int _slot = 0;
    std::vector<std::shared_ptr<Inner>> _list;
    std::map<int, std::vector<std::string>> _texts;

    void Fields(auto& wire) { wire(_flag, _chips, As<std::uint8_t>(_slot), _list, _texts); }
};
}

TEST(Wire, ReadsBackWhatItWrote)
{
    Sample sent;
    sent._flag = true;
    sent._chips = -5;
    sent._slot = 3;
    sent._list.push_back(std::make_shared<Inner>());
    sent._list[0]->_date = DateTime{{2026, 12, 25, 1, 2, 3}};
    sent._texts[7] = {"ace", std::string(200, 'x')};
    WireWriter writer;
    sent.Packing(writer);
    auto const bytes = writer.Finish();

    Sample got;
    WireReader reader{bytes};
    got.Parse(reader);
    EXPECT_FALSE(reader.Failed());
    EXPECT_LT(reader.Left(), 8u);
    EXPECT_EQ(got._chips, -5);
    EXPECT_EQ(got._slot, 3);
    EXPECT_EQ(got._list.at(0)->_date.Text(), "2026-12-25 01:02:03.000");
    EXPECT_EQ(got._texts, sent._texts);
    EXPECT_EQ(Sample::_packet_id_(), 0x00030006u);

    for (std::size_t size = 0; size < bytes.size(); ++size) {
        WireReader cut{bytes.first(size)};
        got.Parse(cut);
        EXPECT_TRUE(cut.Failed()) << size;
    }
}
