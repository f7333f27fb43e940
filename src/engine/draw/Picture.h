#pragma once
#include <cstddef>
#include <cstdint>
#include <filesystem>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

// Pixels in memory, top row first: red, green, blue and alpha, one byte each.
struct Picture {
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;

    Picture() = default;
    Picture(int width, int height) : width(width), height(height), pixels(std::size_t(width) * height * 4) { }

    const std::uint8_t* At(int x, int y) const { return &pixels[(std::size_t(y) * width + x) * 4]; }
    std::uint8_t* At(int x, int y) { return &pixels[(std::size_t(y) * width + x) * 4]; }
};

// None if the bytes are no sound PNG, or one larger than any texture (4096 pixels a side).
std::optional<Picture> ReadPng(std::span<const std::uint8_t> bytes);
std::optional<Picture> ReadPicture(std::string_view bytes); // the same for a PNG or JPEG
bool IsPicture(std::string_view bytes); // whether that would bring one, at the same cost
Picture ReadPictureSize(std::string_view bytes); // without its pixels, at almost none
// These throw, naming the file.
Picture ReadPictureFile(const std::filesystem::path& path);
void WritePngFile(const Picture& picture, const std::filesystem::path& path);
