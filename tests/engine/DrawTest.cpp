#include "engine/draw/Painter.h"
#include "engine/draw/Surface.h"
#include "engine/draw/Texture.h"
#include "engine/text/TextLayout.h"
#include "support/EngineTest.h"
#include <fstream>
#include <gtest/gtest.h>
#include <jpeglib.h>
#include <sys/stat.h>

namespace {
constexpr Colour red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1}, white, black{0, 0, 0};

BoxStyle Plain(Colour colour) { return {colour, colour}; }

// A picture of four squares: red and green above, blue and white below.
Picture Squares(int side)
{
    Picture picture{side * 2, side * 2};
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) {
            bool const right = x >= side, low = y >= side;
            std::uint8_t* const pixel = picture.At(x, y);
            pixel[0] = right == low ? 255 : 0;
            pixel[1] = right ? 255 : 0;
            pixel[2] = low ? 255 : 0;
            pixel[3] = 255;
        }
    return picture;
}
}

// 100 pixels a side, one for each unit, so that the scene reaches from -50 to 50.
class Draw : public testing::Test {
protected:
    struct Probe {
        Vec2 at;
        Colour colour;
    };

    void Begin() { painter.Begin(1, black); }
    void Expect(std::initializer_list<Probe> probes)
    {
        painter.End();
        auto const picture = painter.Capture();
        for (auto const& [at, colour] : probes) {
            auto const* pixel = picture.At(int(at.x) + 50, 49 - int(at.y));
            for (int part = 0; part < 3; ++part)
                EXPECT_NEAR(pixel[part], (&colour.r)[part] * 255, 3) << at.x << ' ' << at.y << " part " << part;
        }
    }

    std::unique_ptr<Surface> surface = Surface::OpenOffscreen(100, 100);
    Painter painter{*surface};
};

TEST_F(Draw, Boxes)
{
    Begin();
    painter.DrawBox({-40, -40, 40, 80}, {white, black, 10, 4, red, {}});
    painter.DrawBox({10, 10, 20, 20}, Plain(blue));
    painter.DrawBox({10, -30, 20, 20}, {white, white, 0, 0, {}, {green, 10, {}}});
    Expect({{{-39, 0}, red}, {{-40, 39}, black}, {{-20, 34}, {0.93f, 0.93f, 0.93f}}, {{-20, 0}, {0.5f, 0.5f, 0.5f}},
        {{10, 10}, blue}, {{9, 10}, black}, {{29, 29}, blue}, {{30, 29}, black}, {{15, -15}, white},
        {{30, -20}, {0, 0.47f, 0}}, {{42, -20}, black}});
}

TEST_F(Draw, SpritesWithTintAndBorders)
{
    auto sprite = Sprite::Of(Squares(8));
    Begin();
    painter.DrawSprite(sprite, {-40, 0, 16, 16}, {0.5f, 1, 1});
    painter.DrawRounded(sprite, {20, 0, 20, 20}, 10);
    sprite.borders = {4, 4, 4, 4};
    painter.DrawSprite(sprite, {-40, -40, 80, 32});
    Expect({{{-36, 12}, {0.5f, 0, 0}}, {{-28, 12}, green}, {{-36, 4}, blue}, {{-28, 4}, {0.5f, 1, 1}}, {{20, 0}, black},
        {{25, 15}, red}, {{-39, -9}, red}, {{38, -9}, green}, {{-39, -39}, blue}, {{38, -39}, white}});
}

TEST_F(Draw, PartlyFilledSprites)
{
    auto const sprite = Sprite::Of(Squares(20));
    Begin();
    painter.DrawSprite(sprite, {-45, 0, 40, 40}, white, {Fill::Kind::Horizontal, 0.25f});
    painter.DrawSprite(sprite, {5, 0, 40, 40}, white, {Fill::Kind::Radial, 0.625f});
    painter.DrawSprite(sprite, {5, -45, 40, 40}, white, {Fill::Kind::Radial, 0});
    Expect({{{-36, 30}, red}, {{-34, 30}, black}, {{30, 35}, green}, {{30, 5}, white}, {{20, 5}, blue},
        {{8, 15}, black}, {{20, 35}, black}, {{30, -15}, black}});
}

TEST_F(Draw, ClipsFadesAndTurns)
{
    Begin();
    painter.PushClip({-40, -40, 40, 80});
    painter.PushClip({-50, 0, 200, 50});
    painter.PushOpacity(0.5f);
    painter.PushOpacity(0.5f);
    painter.DrawBox({-50, -50, 100, 100}, Plain(white));
    painter.PopOpacity();
    painter.PopOpacity();
    painter.PopClip();
    painter.PopClip();
    painter.SetTransform(Matrix::Pose({25, -25}, {0, 0, 90}, {2, 1, 1}));
    painter.DrawBox({0, 0, 10, 5}, Plain(red));
    Expect({{{-20, 20}, {0.25f, 0.25f, 0.25f}}, {{20, 20}, black}, {{-45, 20}, black}, {{-20, -20}, black},
        {{22, -8}, red}, {{22, -28}, black}, {{27, -20}, black}});
}

TEST_F(Draw, AFrameThatDidNotChangeIsNotDrawnAgain)
{
    OpenFonts(BUILD_FOLDER "/fonts");
    TextLayout const text{"still", {}};
    auto const frame = [&](Colour colour) {
        Begin();
        painter.DrawText(text, {-40, 40}, colour);
        return painter.End();
    };
    EXPECT_TRUE(frame(white));
    EXPECT_FALSE(frame(white));
    EXPECT_TRUE(frame(red));
    EXPECT_FALSE(frame(red));
}

namespace {
class SeenSurface final : public Surface {
public:
    int Width() const override { return _surface->Width(); }
    int Height() const override { return _surface->Height(); }
    void Use() override { _surface->Use(); }
    void Present() override { ++frames; }
    SDL_Window* Window() const override { return reinterpret_cast<SDL_Window*>(_surface.get()); }
    int frames = 0;

private:
    std::unique_ptr<Surface> _surface = OpenOffscreen(100, 100);
};
}

using DrawInAWindow = EngineTest;

// The file is a pipe, so it is read for as long as the test likes.
TEST_F(DrawInAWindow, APictureStaysUntilAllOfTheNextOneIsLoaded)
{
    auto const file = dataFolder / "slow.png";
    ASSERT_EQ(mkfifo(file.c_str(), 0600), 0);
    SeenSurface surface;
    Painter painter{surface};
    Sprite const sprite{std::make_shared<Texture>(file), {0, 0, 16, 16}, {}, 1};
    auto const frame = [&] {
        painter.Begin(1);
        painter.DrawSprite(sprite, {-50, -50, 100, 100});
        return painter.End();
    };
    EXPECT_TRUE(frame());
    EXPECT_TRUE(frame());
    EXPECT_EQ(surface.frames, 0);
    WritePngFile(Squares(8), file);
    while (surface.frames == 0)
        frame();
    EXPECT_FALSE(frame());
    EXPECT_EQ(painter.Capture().At(10, 10)[0], 255);
}

TEST_F(Draw, ACapturedPictureHasOneAlpha)
{
    for (float const alpha : {0.5f, 1.f}) {
        Begin();
        painter.DrawBox({-40, -40, 40, 80}, Plain({1, 0, 0, 0.3f}));
        if (alpha != 1)
            painter.SetAlpha(alpha);
        painter.End();
        auto const picture = painter.Capture();
        EXPECT_NEAR(picture.At(20, 50)[3], alpha * 255, 1);
        EXPECT_NEAR(picture.At(90, 50)[3], alpha * 255, 1);
    }
}

TEST_F(Draw, ATextFillsTheSizeThatItMeasures)
{
    OpenFonts(BUILD_FOLDER "/fonts");
    TextLayout const text{"HgH", {Font::Regular, 40}};
    Begin();
    painter.DrawText(text, {-45, 45}, white);
    painter.End();
    auto const picture = painter.Capture();
    int left = 100, right = 0, top = 100, bottom = 0;
    for (int y = 0; y < 100; ++y)
        for (int x = 0; x < 100; ++x)
            if (picture.At(x, y)[0] > 60) {
                left = std::min(left, x);
                right = std::max(right, x);
                top = std::min(top, y);
                bottom = std::max(bottom, y);
            }
    EXPECT_NEAR(left, 5 + 3, 2);
    EXPECT_NEAR(right, 5 + text.Size().x - 3, 2);
    EXPECT_NEAR(top, 5 + 40 * (0.93f - 0.71f), 2); // ascent and height of a capital
    EXPECT_NEAR(bottom, 5 + 40 * (0.93f + 0.21f), 2); // ascent and tail of the g
}

TEST_F(Draw, ASpriteIsFreedWithItsLastUse)
{
    auto sprite = Sprite::Of(Squares(8));
    std::weak_ptr<const Texture> const texture = sprite.texture;
    Begin();
    painter.DrawSprite(sprite, {0, 0, 16, 16});
    painter.End();
    sprite = {};
    Begin();
    painter.End();
    Begin();
    EXPECT_TRUE(texture.expired());
}

// A picture that takes the place of the file tells when it is read.
TEST_F(Draw, ATextureKeepsNoMoreThanIsDrawn)
{
    auto const file = std::filesystem::path{testing::TempDir()} / "texture.png";
    WritePngFile(Squares(32), file);
    Sprite const sprite{std::make_shared<Texture>(file), {0, 0, 64, 64}, {}, 1};
    auto const drawn = [&](float side, int frames) {
        for (int frame = 0; frame < frames; ++frame) {
            Begin();
            painter.DrawSprite(sprite, {-side / 2, -side / 2, side, side});
            painter.End();
        }
        return painter.Capture().pixels;
    };
    auto const leave = [&] {
        for (int frame = 0; frame < 601; ++frame) {
            Begin();
            painter.End();
        }
    };
    auto const small = drawn(32, 1), large = drawn(64, 1);
    WritePngFile(Squares(16), file);
    EXPECT_EQ(drawn(64, 601), large);
    EXPECT_EQ(drawn(32, 601), small);
    EXPECT_NE(drawn(64, 1), large) << "still had the large picture, though only the half one was drawn";
    WritePngFile(Squares(32), file);
    leave();
    EXPECT_EQ(drawn(64, 1), large) << "was kept, though nothing drew it";
}

// An update puts new files in place of the old ones, whose lists of sprites the client still has.
TEST_F(Draw, ATextureStaysWhatItWasWhenItsFileIsReplaced)
{
    auto const folder = std::filesystem::path{testing::TempDir()};
    auto const file = folder / "replaced.png", next = folder / "next.png";
    std::filesystem::remove(file);
    Texture const late{file};
    EXPECT_THROW(late.TakeLevels(), std::runtime_error);
    WritePngFile(Squares(8), file);
    EXPECT_EQ(late.TakeLevels().front().pixels, Squares(8).pixels) << "it came later";

    Texture const texture{file};
    WritePngFile(Squares(16), next);
    std::filesystem::rename(next, file);
    EXPECT_EQ(texture.TakeLevels().front().pixels, Squares(8).pixels);
}

static std::string GreyJpeg()
{
    jpeg_compress_struct jpeg{};
    jpeg_error_mgr errors{};
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &bytes, &size);
    jpeg.image_width = jpeg.image_height = 16;
    jpeg.input_components = 1;
    jpeg.in_color_space = JCS_GRAYSCALE;
    jpeg_set_defaults(&jpeg);
    jpeg_simple_progression(&jpeg);
    jpeg_start_compress(&jpeg, TRUE);
    JSAMPLE row[16] = {};
    for (JSAMPROW line = row; jpeg.next_scanline < 16;)
        jpeg_write_scanlines(&jpeg, &line, 1);
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    std::string const file{reinterpret_cast<char*>(bytes), size};
    free(bytes);
    return file;
}

// A file of thousands of passes, each almost empty, would take seconds.
TEST(DrawFiles, RefuseAPictureOfTooManyPasses)
{
    auto const bytes = GreyJpeg();
    auto const pass = bytes.rfind("\xFF\xDA");
    auto const withPasses = [&](int more) {
        auto many = bytes;
        for (int i = 0; i < more; ++i)
            many.insert(pass, bytes, pass, bytes.size() - pass - 2); // the last two bytes only say that it ends
        return many;
    };
    EXPECT_EQ(ReadPictureSize(bytes).width, 16);
    EXPECT_TRUE(IsPicture(withPasses(20)));
    EXPECT_FALSE(IsPicture(withPasses(200)));
}

TEST(DrawFiles, RefusePicturesThatAreNone)
{
    auto const path = std::filesystem::path{testing::TempDir()} / "squares.png";
    WritePngFile(Squares(3), path);
    EXPECT_EQ(ReadPictureFile(path).pixels, Squares(3).pixels);
    std::ifstream file{path, std::ios::binary};
    std::vector<std::uint8_t> const bytes{std::istreambuf_iterator<char>{file}, {}};
    for (std::size_t size = 0; size < bytes.size() - 12; size += 7) // the last 12 bytes only say that it ends
        EXPECT_FALSE(ReadPng(std::span{bytes}.first(size))) << size;
    EXPECT_THROW(ReadPictureFile(path / "none"), std::runtime_error);
    EXPECT_THROW(WritePngFile(Squares(1), path / "none"), std::runtime_error);
}

TEST(DrawFiles, AnAtlasNamesItsBadLine)
{
    auto const path = std::filesystem::path{testing::TempDir()} / "art.atlas";
    std::ofstream{path} << "scale 2\nbutton 4 4 96 48 8 8 8 8\n";
    EXPECT_EQ(SpriteAtlas{path}.Find("button").Size(), (Vec2{48, 24}));
    EXPECT_FALSE(SpriteAtlas{path}.Find("none"));
    std::ofstream{path} << "scale 2\nbutton 4 4 96 48\n";
    try {
        SpriteAtlas{path};
        FAIL();
    } catch (const std::runtime_error& error) {
        EXPECT_TRUE(std::string_view{error.what()}.ends_with("art.atlas, line 2"));
    }
}
