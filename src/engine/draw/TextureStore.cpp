#include "engine/draw/TextureStore.h"
#include "engine/draw/GlyphCache.h"
#include "engine/draw/Texture.h"
#include <epoxy/gl.h>
#include <malloc.h>

TextureStore::~TextureStore()
{
    for (auto const& [owner, name] : _names)
        glDeleteTextures(1, &name);
}

void TextureStore::Sweep()
{
    std::erase_if(_names, [](auto const& entry) {
        if (entry.first.expired())
            glDeleteTextures(1, &entry.second);
        return entry.first.expired();
    });
}

static void SetEdgesAndFilter(GLint wrap, GLint smaller)
{
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smaller);
}

static void Load(const Texture& texture)
{
    auto const picture = texture.TakePixels();
    glTexImage2D(
        GL_TEXTURE_2D, 0, GL_RGBA, picture.width, picture.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
    SetEdgesAndFilter(
        texture.UsedAs() == Texture::Kind::Repeated ? GL_REPEAT : GL_CLAMP_TO_EDGE, GL_LINEAR_MIPMAP_NEAREST);
    // The packer leaves four pixels between the pictures of an atlas, which are one at this level.
    if (texture.UsedAs() == Texture::Kind::Atlas)
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 2);
    glGenerateMipmap(GL_TEXTURE_2D);
}

void TextureStore::Bind(const std::shared_ptr<const Texture>& texture)
{
    GLuint& name = _names[texture];
    bool const isNew = name == 0;
    if (isNew)
        glGenTextures(1, &name);
    glBindTexture(GL_TEXTURE_2D, name);
    if (!isNew)
        return;
    Load(*texture);
    malloc_trim(0); // the decoded picture's memory, which would be kept for drawing otherwise
}

static void CreatePage()
{
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_R8, GlyphPage::Side, GlyphPage::Side);
    SetEdgesAndFilter(GL_CLAMP_TO_EDGE, GL_LINEAR);
    // Coverage counts for all four parts of a colour that is multiplied by alpha.
    for (GLenum const part : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
        glTexParameteri(GL_TEXTURE_2D, part, GL_RED);
}

void TextureStore::Bind(const std::shared_ptr<const GlyphPage>& page)
{
    GLuint& name = _names[page];
    bool const isNew = name == 0;
    if (isNew)
        glGenTextures(1, &name);
    glBindTexture(GL_TEXTURE_2D, name);
    if (isNew)
        CreatePage();
    if (auto const [from, to] = page->TakeChangedRows(); from < to)
        glTexSubImage2D(
            GL_TEXTURE_2D, 0, 0, from, GlyphPage::Side, to - from, GL_RED, GL_UNSIGNED_BYTE, page->Row(from));
}
