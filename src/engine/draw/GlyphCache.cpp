#include "engine/draw/GlyphCache.h"
#include "engine/text/Face.h"
#include <algorithm>
#include <cmath>
#include <utility>

// Around each glyph, so that turned ones have soft edges and none shows at the edge of another.
static constexpr int gap = 1;

GlyphPage::Shelf* GlyphPage::ShelfFor(int width, int height)
{
    for (auto& shelf : _shelves)
        if (height <= shelf.height && height * 4 >= shelf.height * 3 && shelf.used + width <= Side)
            return &shelf;
    int const y = _shelves.empty() ? gap : _shelves.back().y + _shelves.back().height;
    if (y + height > Side || width > Side)
        return nullptr;
    return &_shelves.emplace_back(Shelf{y, height, gap});
}

bool GlyphPage::Add(const std::uint8_t* coverage, int width, int height, int& x, int& y)
{
    Shelf* const shelf = ShelfFor(width + gap, height + gap);
    if (!shelf)
        return false;
    x = std::exchange(shelf->used, shelf->used + width + gap);
    y = shelf->y;
    for (int row = 0; row < height; ++row)
        std::copy_n(coverage + std::size_t(row) * width, width, &_coverage[std::size_t(y + row) * Side + x]);
    _changedFrom = std::min(_changedFrom, y);
    _changedTo = std::max(_changedTo, y + height);
    return true;
}

std::pair<int, int> GlyphPage::TakeChangedRows() const
{
    return {std::exchange(_changedFrom, Side), std::exchange(_changedTo, 0)};
}

std::size_t GlyphCache::Hash::operator()(const Key& key) const
{
    auto const size = std::size_t(key.size * 8);
    return (reinterpret_cast<std::size_t>(key.face) + key.index + (size << 20) + (std::size_t(key.shift) << 40))
        * 0x9E3779B97F4A7C15u
        >> 20;
}

GlyphCache::GlyphCache() { Clear(); }

void GlyphCache::Clear()
{
    _glyphs.clear();
    _sizes.clear();
    _pages.assign(1, std::make_shared<GlyphPage>());
}

void GlyphCache::StartFrame()
{
    constexpr std::size_t mostPages = 6;
    if (_pages.size() > mostPages)
        Clear();
    _sizes.merge(_newSizes);
    _newSizes.clear();
    _wantedBefore = std::exchange(_wanted, {});
}

// The next larger size, or else the next smaller one, if it is close enough; 0 if none is.
float GlyphCache::SizeNear(float size) const
{
    constexpr float close = 1.25f;
    auto const next = _sizes.lower_bound(size);
    if (next != _sizes.end() && *next <= size * close)
        return *next;
    return next != _sizes.begin() && *std::prev(next) * close >= size ? *std::prev(next) : 0;
}

float GlyphCache::SizeFor(float pixels)
{
    constexpr float largest = 300, step = 8;
    float const size = std::clamp(std::round(pixels * step) / step, 1.f, largest);
    if (_sizes.contains(size) || _newSizes.contains(size))
        return size;
    float const near = SizeNear(size);
    if (near == 0 || _wantedBefore.contains(size))
        return *_newSizes.insert(size).first;
    _wanted.insert(size);
    return near;
}

const GlyphCache::Glyph& GlyphCache::Find(const Face* face, std::uint32_t index, float size, int shift)
{
    auto const [found, isNew] = _glyphs.try_emplace({face, index, size, shift});
    if (!isNew)
        return found->second;
    auto const drawn = face->Draw(index, size, float(shift) / Shifts);
    Glyph& glyph = found->second = {_pages.back(), 0, 0, drawn.width, drawn.height, drawn.left, drawn.top};
    if (!_pages.back()->Add(drawn.coverage.data(), drawn.width, drawn.height, glyph.x, glyph.y)) {
        glyph.page = _pages.emplace_back(std::make_shared<GlyphPage>());
        if (!_pages.back()->Add(drawn.coverage.data(), drawn.width, drawn.height, glyph.x, glyph.y))
            glyph.width = glyph.height = 0; // larger than a page: no letter is
    }
    return glyph;
}
