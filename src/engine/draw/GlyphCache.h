#pragma once
#include <cstdint>
#include <memory>
#include <set>
#include <unordered_map>
#include <vector>

class Face;

// Glyphs side by side, one byte a pixel.
class GlyphPage {
public:
    static constexpr int Side = 1024;

    // Finds room for a picture and copies it there; false if there is none.
    bool Add(const std::uint8_t* coverage, int width, int height, int& x, int& y);

    const std::uint8_t* Row(int row) const { return &_coverage[std::size_t(row) * Side]; }
    // The rows that changed since the last call, from the first to behind the last.
    std::pair<int, int> TakeChangedRows() const;

private:
    struct Shelf {
        int y, height, used;
    };
    Shelf* ShelfFor(int width, int height);

    std::vector<std::uint8_t> _coverage = std::vector<std::uint8_t>(std::size_t(Side) * Side);
    std::vector<Shelf> _shelves;
    mutable int _changedFrom = 0, _changedTo = Side;
};

// Glyphs in the sizes that are drawn, so that texts are sharp at any scale of the window.
class GlyphCache {
public:
    struct Glyph {
        std::shared_ptr<const GlyphPage> page;
        int x, y, width, height; // on the page
        int left, top; // from the glyph's place on the baseline to its first pixel
    };
    // Parts of a pixel that a glyph can stand beside a whole one.
    static constexpr int Shifts = 4;

    GlyphCache();
    void StartFrame();
    // The size in pixels that a text of this size is drawn from. A text that grows or shrinks has a new one in every
    // frame: until it rests it is drawn from a size near by.
    float SizeFor(float pixels);
    const Glyph& Find(const Face* face, std::uint32_t index, float size, int shift);

private:
    struct Key {
        const Face* face;
        std::uint32_t index;
        float size;
        int shift;
        friend bool operator==(const Key&, const Key&) = default;
    };
    struct Hash {
        std::size_t operator()(const Key& key) const;
    };
    void Clear();
    float SizeNear(float size) const;

    std::vector<std::shared_ptr<GlyphPage>> _pages;
    std::unordered_map<Key, Glyph, Hash> _glyphs;
    std::set<float> _sizes, _newSizes, _wanted, _wantedBefore;
};
