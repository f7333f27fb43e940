// A table-like frame in software: 200 lit models, 300 sprites and 50 texts at 1920 x 1200. The first benchmark draws it
// whole, with every model moving; the second only builds the lists; the third repeats a frame that does not change.
#include "engine/draw/Mesh.h"
#include "engine/draw/ModelScene.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Surface.h"
#include "engine/draw/Texture.h"
#include "engine/text/TextLayout.h"
#include <benchmark/benchmark.h>

namespace {
// A soft pattern, so that sampling costs what it does in the game.
Sprite Pattern(Texture::Kind kind)
{
    Picture picture{256, 256};
    for (int y = 0; y < 256; ++y)
        for (int x = 0; x < 256; ++x) {
            std::uint8_t* const pixel = picture.At(x, y);
            // Greys from 200 to 231: x = 10 and y = 3 give 70 ^ 39 = 97, whose low five bits are
            // 1, so 201.
            pixel[0] = pixel[1] = pixel[2] = std::uint8_t(200 + ((x * 7 ^ y * 13) & 31));
            pixel[3] = 255;
        }
    return {std::make_shared<Texture>(std::move(picture), kind), {0, 0, 256, 256}, {}, 1};
}

template <class... T>
std::shared_ptr<const Mesh> Share(Mesh mesh)
{
    return std::make_shared<Mesh>(std::move(mesh));
}

// What the three benchmarks draw from, made once and kept, so that Build alone is repeated. The
// constructor opens the fonts before it lays out the texts, which Build then just draws.
struct Table {
    Table()
    {
        KeepMemoryForDrawing();
        OpenFonts(BUILD_FOLDER "/fonts");
        for (int i = 0; i < 50; ++i)
            texts.emplace_back("Player " + std::to_string(i) + "  ₹ 1,25,000", TextStyle{Font::Regular, 28});
    }

    void AddModel(ModelScene& scene, const std::shared_ptr<const Mesh>& mesh, const Matrix& place, Colour colour)
    {
        for (std::size_t slot = 0; slot < mesh->slots.size(); ++slot)
            scene.parts.push_back({mesh, slot, place, {"", felt, colour, {}, true, false}, {}});
    }

    ModelScene Models(float time)
    {
        ModelScene scene;
        scene.view.place = Matrix::Pose({0, 11, 9}, {-52, 0, 0}, {1, 1, 1});
        scene.view.area = {-960, -600, 1920, 1200};
        AddModel(scene, top, Matrix::Pose({0, -0.3f, 0}, {-90, 0, 0}, {1, 1, 1}), {0.05f, 0.45f, 0.28f});
        // The top and these 199 make 200 models, in rows of 20, with a card at every fourth place.
        // Number 45 falls in column 5 of row 2 and stands at x = -4.5 * 0.6 = -2.7 and z = -2.5 *
        // 0.6 = -1.5; being no multiple of four, it is a chip.
        for (int i = 0; i < 199; ++i) {
            float const x = float(i % 20) - 9.5f, z = float(i / 20) - 4.5f;
            if (i % 4 == 0)
                AddModel(scene, card, Matrix::Pose({x * 0.6f, 0, z * 0.6f}, {-90, time + float(i), 0}, {1, 1, 1}), {});
            else
                AddModel(scene, chip, Matrix::Pose({x * 0.6f, 0, z * 0.6f}, {0, time, 0}, {1, 1, 1}),
                    {0.85f, 0.2f + 0.1f * float(i % 5), 0.2f});
        }
        return scene;
    }

    // Fills the painter's lists and leaves End to the caller, which is how BuildLists can time the
    // building alone.
    void Build(float time)
    {
        painter.Begin(Painter::ReferenceScale(*surface), {0.03f, 0.16f, 0.11f, 1});
        painter.DrawScene(Models(time));
        // Rows of 30 lie 12 apart though a sprite is 48 high, so they overlap and many pixels are
        // covered more than once. Number 95 is at -625, -524.
        for (int i = 0; i < 300; ++i)
            painter.DrawSprite(
                icon, {-940.f + float(i % 30) * 63, -560.f + float(i / 30) * 12, 48, 48}, {1, 0.8f, 0.4f});
        BoxStyle const panel{{0.1f, 0.3f, 0.22f, 0.9f}, {0.05f, 0.2f, 0.14f, 0.9f}, 12, 2, {0.8f, 0.65f, 0.3f}, {}};
        for (std::size_t i = 0; i < texts.size(); ++i) {
            // The upper left corner, with y growing upwards: text 7 is at -180, 546, and its panel
            // reaches from 506 to 546.
            Vec2 const place{-940.f + float(i % 5) * 380, 590.f - float(i / 5) * 44};
            painter.DrawBox({place.x, place.y - 40, 360, 40}, panel);
            painter.DrawText(texts[i], place + Vec2{12, -3}, {});
        }
    }

    // Stays ahead of the painter, which is built on it and so is destroyed before it.
    std::unique_ptr<Surface> surface = Surface::OpenOffscreen(1920, 1200);
    Painter painter{*surface};
    Sprite felt = Pattern(Texture::Kind::Repeated), icon = Pattern(Texture::Kind::Picture);
    std::shared_ptr<const Mesh> card = Share(MakePlate({0.5f, 0.7f}, 0.05f, 0.01f));
    std::shared_ptr<const Mesh> top = Share(MakePlate({15, 9}, 4.4f, 0.5f));
    std::shared_ptr<const Mesh> chip = Share(MakeTurned(
        std::array<Vec2, 6>{{{0, 0}, {0.25f, 0}, {0.27f, 0.02f}, {0.27f, 0.1f}, {0.25f, 0.12f}, {0, 0.12f}}}));
    std::vector<TextLayout> texts;
};

Table& TheTable()
{
    static Table table;
    return table;
}
}

static void DrawTable(benchmark::State& state)
{
    float time = 0;
    for (auto _ : state) {
        // A new time turns the cards and chips a step further, so the scene changes from frame to
        // frame.
        TheTable().Build(time += 1);
        if (!TheTable().painter.End())
            state.SkipWithError("the frame was not drawn");
    }
    // Outside the timed loop, so writing the last frame does not count.
    if (const char* const path = std::getenv("DRAW_PNG"))
        WritePngFile(TheTable().painter.Capture(), path);
}
BENCHMARK(DrawTable)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(60)->Repetitions(5);

static void BuildLists(benchmark::State& state)
{
    for (auto _ : state)
        TheTable().Build(1);
}
BENCHMARK(BuildLists)->Unit(benchmark::kMillisecond);

static void RestingTable(benchmark::State& state)
{
    for (auto _ : state) {
        // The same time gives the same scene as in the round before.
        TheTable().Build(1);
        benchmark::DoNotOptimize(TheTable().painter.End());
    }
}
BENCHMARK(RestingTable)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
