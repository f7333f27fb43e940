#include "engine/draw/StillGround.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Surface.h"
#include "engine/draw/Texture.h"
#include "engine/text/TextLayout.h"
#include <epoxy/gl.h>
#include <gtest/gtest.h>

namespace {
// It can change its size as a window does, and is white then.
class ResizableSurface final : public Surface {
public:
    int Width() const override { return _width; }
    int Height() const override { return _height; }
    void Use() override { _surface->Use(); }
    void Present() override { }
    bool TakeLost() override { return std::exchange(_isLost, false); }

    void Resize(int width, int height)
    {
        _width = width;
        _height = height;
        _isLost = true;
        glDisable(GL_SCISSOR_TEST);
        glClearColor(1, 1, 1, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }

private:
    int _width = 400, _height = 300;
    bool _isLost = false;
    std::unique_ptr<Surface> _surface = OpenOffscreen(500, 400);
};

class StillGrounds : public testing::Test {
protected:
    // Panels, a picture and a text that stand still, something that moves among them, and perhaps a window over all.
    void Draw(Painter& painter, int frame, bool hasPicture, bool hasWindow)
    {
        painter.Begin(1, {0.1f, 0.2f, 0.3f, 1});
        painter.DrawBox({-190, -130, 200, 200}, {{0.2f, 0.5f, 0.4f}, {}, 12, 2, {}, {{0, 0, 0, 0.5f}, 10, {}}});
        if (hasPicture)
            painter.DrawSprite(picture, {-150, -80, 120, 90}, {1, 1, 1, 0.7f});
        painter.DrawText(text, {-100, 40}, {1, 1, 0});
        painter.SetTransform(Matrix::Pose({float(frame % 40 * 7 - 150), 10}, {0, 0, float(frame * 7)}, {1, 1, 1}));
        painter.DrawSprite(moving, {-20, -15, 40, 30}, {1, 1, 1, 0.5f});
        painter.SetTransform({});
        painter.DrawBox({70, -20, 60, 50}, {{0.6f, 0.1f, 0.2f, 0.7f}, {}, 15}); // it flies below this one, too
        painter.DrawBox({-190, 90, 60, 50}, {{0.1f, 0.1f, 0.6f, 0.7f}, {}, 15}); // but never here
        if (hasWindow)
            painter.DrawBox({-60, -60, 140, 120}, {{0.9f, 0.9f, 0.8f, 0.8f}, {}, 20});
        painter.End();
    }

    std::vector<std::uint32_t> Standing() const
    {
        std::vector<std::uint32_t> pixels(std::size_t(surface.Width() * surface.Height()));
        glReadPixels(0, 0, surface.Width(), surface.Height(), GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
        return pixels;
    }

    void ExpectWholeFrames(const char* when, int frames, bool hasPicture = true, bool hasWindow = false)
    {
        for (int i = 0; i < frames; ++i) {
            Draw(painter, ++frame, hasPicture, hasWindow);
            if (i > 1 && i % 9 != 0)
                continue; // a painter of its own takes long to make
            auto const over = Standing();
            Draw(*std::make_unique<Painter>(surface), frame, hasPicture, hasWindow);
            auto const whole = Standing();
            auto const at = std::ranges::mismatch(over, whole).in1 - over.begin();
            ASSERT_EQ(std::size_t(at), over.size()) << when << ", frame " << i << ", from this pixel on";
        }
    }

    // In a file, from which each painter reads it. Tests run side by side, so each has its own.
    static Sprite Stripes()
    {
        Picture picture{64, 64};
        for (std::size_t i = 0; i < picture.pixels.size(); ++i)
            picture.pixels[i] = i % 4 == 3 ? 255 : std::uint8_t(i * 5 ^ i / 256 * 9);
        std::string const test = testing::UnitTest::GetInstance()->current_test_info()->name();
        auto const file = std::filesystem::path{testing::TempDir()} / (test + ".png");
        WritePngFile(picture, file);
        return {std::make_shared<Texture>(file), {0, 0, 64, 64}, {}, 1};
    }

    ResizableSurface surface;
    Painter painter{surface};
    Sprite picture = Stripes(), moving = Stripes();
    TextLayout text = [] {
        OpenFonts(BUILD_FOLDER "/fonts");
        return TextLayout{"over it", {Font::Regular, 40}};
    }();
    int frame = 0;
};
}

TEST_F(StillGrounds, AFrameWithOneLooksLikeAWholeOne)
{
    ExpectWholeFrames("once it stands still", 40);
    ExpectWholeFrames("with a window", 40, true, true);
    ExpectWholeFrames("after the window", 3);
    surface.Resize(450, 260);
    ExpectWholeFrames("in a new size", 40);
    ExpectWholeFrames("while the picture is away", 20, false);
    for (int i = 0; i < 700; ++i) // its texture is freed meanwhile
        Draw(painter, ++frame, false, false);
    ExpectWholeFrames("with the picture back", 40);
    surface.Resize(450, 260);
    ExpectWholeFrames("after the window system lost it", 3);
}

// Each letter is something in the column of that name, above what stands before it in the text; capitals move. What the
// ground holds is left of the text.
TEST_F(StillGrounds, HoldWhatStandsStillAndLiesOverNothingThatMoves)
{
    StillGround ground;
    auto const held = [&](int frames, std::string text) {
        DrawList list{.width = 300, .height = 40, .background = {}};
        std::vector<bool> changed;
        for (char const letter : text) { // a scene fills its scissor, and so needs no triangles
            int const column = std::tolower(letter) - 'a';
            list.batches.push_back({.kind = DrawList::Batch::Kind::Scene, .scissor = {column * 64, 0, 9, 9}});
            changed.push_back(std::isupper(letter));
        }
        for (int i = 0; i < frames; ++i)
            ground.Follow(list, changed, [](auto&) {});
        for (std::size_t i = 0; i < text.size(); ++i)
            text[i] = ground.Has(i) ? text[i] : '-';
        return text;
    };
    EXPECT_EQ(held(3, "abBbc"), "-----");
    EXPECT_EQ(held(40, "abBbc"), "ab--c");
    EXPECT_EQ(held(40, "abbbc"), "abbbc") << "all has come to rest";
    EXPECT_EQ(held(1, "abBbc"), "-----") << "one of them has changed";
    EXPECT_EQ(held(40, "abBbc"), "ab--c");
    EXPECT_EQ(held(1, "abCbc"), "-----") << "it flies below another";
    EXPECT_EQ(held(40, "abCbc"), "ab-b-") << "which is left out from now on";
    EXPECT_EQ(held(1, "abCb"), "----") << "there are fewer";
}
