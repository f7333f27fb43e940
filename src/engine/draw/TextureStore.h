#pragma once
#include "engine/draw/Rect.h"
#include <limits>
#include <map>
#include <memory>

class GlyphPage;
class Texture;

// The textures on the graphics card. Each is loaded when it is first bound.
class TextureStore {
public:
    TextureStore() = default;
    ~TextureStore();
    TextureStore(const TextureStore&) = delete;
    TextureStore& operator=(const TextureStore&) = delete;

    // Returns the size by which its texels count. Who draws it small says so: then its largest picture may be gone.
    Vec2 Bind(const std::shared_ptr<const Texture>& texture, float texelsPerPixel = 0);
    void Bind(const std::shared_ptr<const GlyphPage>& page);
    // Whether it can be bound without being read.
    bool Has(const std::shared_ptr<const Texture>& texture, float texelsPerPixel) const;
    // Frees what nobody holds any more.
    void Sweep();
    // Tells that it stands on the screen, though nothing draws it anew.
    void Use(const std::shared_ptr<const Texture>& texture, float texelsPerPixel);
    // Frees what was not used since the last call, and the largest picture of what was only drawn small.
    void FreeUnused();

private:
    static constexpr float unused = std::numeric_limits<float>::infinity();

    struct Loaded {
        unsigned name = 0;
        int levels = 0;
        Vec2 size;
        bool isHalf = false; // the largest picture is gone
        float texelsPerPixel = unused; // the fewest since the last call of FreeUnused

        bool Serves(float texels) const;
    };
    static void Load(const Texture& texture, Loaded& loaded);
    static void LoadOrLog(const Texture& texture, Loaded& loaded);
    static void Halve(Loaded& loaded);

    bool _isMemoryFree = false; // since the last sweep
    // Compared by owner, which stays unique even when a new texture gets the address of an old one.
    std::map<std::weak_ptr<const Texture>, Loaded, std::owner_less<>> _textures;
    std::map<std::weak_ptr<const GlyphPage>, Loaded, std::owner_less<>> _pages;
};
