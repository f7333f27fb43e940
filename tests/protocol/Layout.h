#pragma once
#include "protocol/Wire.h"
#include <cstdint>
#include <gtest/gtest.h>
#include <string_view>
#include <vector>

// A message laid out by hand, field after field, one bit at a time: slow, and with nothing in common with BitWriter.
class Layout {
public:
    Layout& operator()(std::int64_t value, unsigned bits)
    {
        for (unsigned bit = 0; bit < bits; ++bit, ++_size) {
            if (_size % 8 == 0)
                _bytes.push_back(0);
            if (value >> bit & 1)
                _bytes.back() |= static_cast<std::uint8_t>(1 << _size % 8);
        }
        return *this;
    }
    Layout& operator()(std::string_view text) // shorter than 128
    {
        (*this)(static_cast<std::int64_t>(text.size()), 8);
        for (char const c : text)
            (*this)(c, 8);
        return *this;
    }
    const std::vector<std::uint8_t>& Bytes() const { return _bytes; }

private:
    std::vector<std::uint8_t> _bytes;
    std::size_t _size = 0;
};

// Reader and writer hold each other's mistakes in the catalogue's tests; here they meet bytes laid out by hand.
template <class T>
void ExpectLayout(T& record, const Layout& layout)
{
    WireWriter writer;
    record.Packing(writer);
    auto const written = writer.Finish();
    EXPECT_EQ(std::vector(written.begin(), written.end()), layout.Bytes());

    T got;
    WireReader reader{layout.Bytes()};
    got.Parse(reader);
    EXPECT_FALSE(reader.Failed());
    EXPECT_LT(reader.Left(), 8u);
    writer.Clear();
    got.Packing(writer);
    auto const again = writer.Finish();
    EXPECT_EQ(std::vector(again.begin(), again.end()), layout.Bytes());
}
