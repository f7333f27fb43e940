// atlas FOLDER OUT [SCALE]: draws the SVG files of a folder and packs them into OUT.png and OUT.atlas, which
// SpriteAtlas reads. A sprite is named after its file. data-border="left top right bottom" at the root of an SVG, in
// its own units, names the parts that keep their size when the sprite is stretched.
#include "engine/draw/Picture.h"
#include <algorithm>
#include <array>
#include <atomic>
#include <cmath>
#include <cstring>
#include <fstream>
#include <iostream>
#include <limits>
#include <pugixml.hpp>
#include <spawn.h>
#include <sstream>
#include <sys/wait.h>
#include <thread>

namespace fs = std::filesystem;

namespace {
// Keeps neighbours apart in the two smaller levels of the texture.
constexpr int gap = 4;
constexpr int largestSide = 4096;

struct Piece {
    fs::path file;
    Picture picture{};
    std::array<float, 4> borders{};
    int x = 0, y = 0;
};

Picture DrawSvg(const fs::path& svg, const fs::path& png, const std::string& scale)
{
    std::array<std::string, 6> words{"rsvg-convert", "--zoom=" + scale, "-o", png.string(), "--", svg.string()};
    std::array<char*, 7> arguments{};
    std::ranges::transform(words, arguments.begin(), [](std::string& word) { return word.data(); });
    pid_t process = 0;
    int status = 1;
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, arguments.data(), environ) != 0
        || waitpid(process, &status, 0) != process || status != 0)
        throw std::runtime_error{"Cannot draw " + svg.string()};
    auto picture = ReadPictureFile(png);
    fs::remove(png);
    return picture;
}

std::array<float, 4> ReadBorders(const fs::path& svg, float scale)
{
    pugi::xml_document document;
    if (!document.load_file(svg.c_str()))
        throw std::runtime_error{"Not an SVG: " + svg.string()};
    std::istringstream words{document.document_element().attribute("data-border").value()};
    std::array<float, 4> borders{};
    for (float& border : borders)
        words >> border;
    for (float& border : borders)
        border *= scale;
    return borders;
}

std::vector<Piece> FindPieces(const fs::path& folder)
{
    std::vector<Piece> pieces;
    for (auto const& entry : fs::directory_iterator{folder})
        if (entry.path().extension() == ".svg")
            pieces.push_back({entry.path()});
    std::ranges::sort(pieces, {}, &Piece::file);
    return pieces;
}

// Each drawing is a process of its own, which mostly starts: several run at a time.
void DrawPieces(std::vector<Piece>& pieces, const fs::path& out, const std::string& scale)
{
    std::atomic<std::size_t> next = 0;
    std::atomic<bool> failed = false;
    auto const work = [&] {
        for (std::size_t i; !failed && (i = next++) < pieces.size();)
            try {
                pieces[i].picture = DrawSvg(pieces[i].file, out.string() + '.' + std::to_string(i) + ".piece", scale);
                pieces[i].borders = ReadBorders(pieces[i].file, std::stof(scale));
            } catch (const std::exception& error) {
                std::cerr << error.what() + std::string{"\n"};
                failed = true;
            }
    };
    {
        std::vector<std::jthread> workers;
        for (unsigned i = 0; i < std::clamp(std::thread::hardware_concurrency(), 1u, 8u); ++i)
            workers.emplace_back(work);
    }
    if (failed)
        throw std::runtime_error{"No atlas was made"};
}

// Side by side in rows, tallest first. Gives the height that this takes.
int Place(std::vector<Piece*>& pieces, int width)
{
    int x = gap, y = gap, row = 0;
    for (Piece* const piece : pieces) {
        if (x + piece->picture.width + gap > width) {
            x = gap;
            y += row + gap;
            row = 0;
        }
        piece->x = x;
        piece->y = y;
        x += piece->picture.width + gap;
        row = std::max(row, piece->picture.height);
    }
    return y + row + gap;
}

// Where the fewest pixels stay empty, for they take memory too.
int BestWidth(std::vector<Piece*>& pieces, int narrowest)
{
    int best = 0, fewest = std::numeric_limits<int>::max();
    for (int width = (narrowest + 3) / 4 * 4; width <= largestSide; width += 4)
        if (int const height = Place(pieces, width); height <= largestSide && width * height < fewest) {
            fewest = width * height;
            best = width;
        }
    if (best == 0)
        throw std::runtime_error{"Too much for one atlas: use two folders"};
    return best;
}

Picture Pack(std::vector<Piece>& pieces)
{
    std::vector<Piece*> order;
    int widest = 0;
    for (auto& piece : pieces) {
        order.push_back(&piece);
        widest = std::max(widest, piece.picture.width);
    }
    std::ranges::stable_sort(order, std::greater{}, [](const Piece* piece) { return piece->picture.height; });
    int const width = BestWidth(order, widest + 2 * gap);
    Picture atlas{width, Place(order, width)};
    for (auto const& [file, picture, borders, x, y] : pieces)
        for (int row = 0; row < picture.height; ++row)
            std::memcpy(atlas.At(x, y + row), picture.At(0, row), std::size_t(picture.width) * 4);
    return atlas;
}

void WriteList(const std::vector<Piece>& pieces, const fs::path& path, const std::string& scale)
{
    std::ofstream list{path};
    list << "scale " << scale << '\n';
    for (auto const& [file, picture, borders, x, y] : pieces) {
        list << file.stem().string() << ' ' << x << ' ' << y << ' ' << picture.width << ' ' << picture.height;
        for (float const border : borders)
            list << ' ' << border;
        list << '\n';
    }
    if (!list.flush())
        throw std::runtime_error{"Cannot write " + path.string()};
}
}

int main(int count, char** arguments)
try {
    if (count < 3 || count > 4) {
        std::cerr << "usage: atlas FOLDER OUT [SCALE]\n";
        return 2;
    }
    fs::path const out = arguments[2];
    std::string const scale = count == 4 ? arguments[3] : "1";
    auto pieces = FindPieces(arguments[1]);
    DrawPieces(pieces, out, scale);
    WritePngFile(Pack(pieces), out.string() + ".png");
    WriteList(pieces, out.string() + ".atlas", scale);
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
