#include "engine/draw/Mesh.h"
#include <charconv>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

void Mesh::StartSlot(std::string name)
{
    auto const at = std::uint32_t(indices.size());
    slots.push_back({std::move(name), at, at});
}

std::uint32_t Mesh::Add(const Vertex& vertex)
{
    vertices.push_back(vertex);
    return std::uint32_t(vertices.size() - 1);
}

void Mesh::AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c)
{
    if (slots.empty())
        StartSlot("");
    indices.insert(indices.end(), {a, b, c});
    slots.back().endIndex = std::uint32_t(indices.size());
}

namespace {
class MeshReader {
public:
    // False if the line is faulty. Unknown words, such as comments and groups, are left out.
    bool Read(const std::string& line)
    {
        std::istringstream words{line};
        std::string kind;
        words >> kind;
        if (kind == "v")
            return ReadNumbers(words, _places);
        if (kind == "vn")
            return ReadNumbers(words, _normals);
        if (kind == "vt") {
            Vec2 texel;
            words >> texel.x >> texel.y;
            _texels.push_back({texel.x, 1 - texel.y});
            return !words.fail();
        }
        if (kind == "usemtl") {
            std::string name;
            words >> name;
            _mesh.StartSlot(name);
            return !name.empty();
        }
        return kind != "f" || ReadFace(words);
    }

    Mesh Finish() { return std::move(_mesh); }

private:
    using Corner = std::array<int, 3>; // place, texel and normal, counted from 1; 0 for none

    static bool ReadNumbers(std::istream& words, std::vector<Vec3>& into)
    {
        Vec3 value;
        words >> value.x >> value.y >> value.z;
        into.push_back(value);
        return !words.fail();
    }

    // "7", "7/3", "7//5" or "7/3/5"; a negative number counts back from the last one.
    bool ReadCorner(std::string_view word, Corner& corner) const
    {
        std::size_t const counts[] = {_places.size(), _texels.size(), _normals.size()};
        for (std::size_t part = 0; part < 3 && !word.empty(); ++part) {
            auto const field = word.substr(0, word.find('/'));
            word.remove_prefix(std::min(word.size(), field.size() + 1));
            if (field.empty())
                continue;
            int& number = corner[part];
            if (std::from_chars(field.data(), field.data() + field.size(), number).ptr != field.data() + field.size())
                return false;
            if (number < 0)
                number += int(counts[part]) + 1;
            if (number < 1 || std::size_t(number) > counts[part])
                return false;
        }
        return word.empty() && corner[0] != 0;
    }

    bool ReadFace(std::istream& words)
    {
        std::vector<Corner> corners;
        for (std::string word; words >> word;)
            if (!ReadCorner(word, corners.emplace_back()))
                return false;
        if (corners.size() < 3)
            return false;
        auto const at = [&](std::size_t corner) { return _places[std::size_t(corners[corner][0] - 1)]; };
        Vec3 const normal = Cross(at(1) - at(0), at(2) - at(0));
        std::vector<std::uint32_t> indices;
        for (auto const& corner : corners)
            indices.push_back(AddCorner(corner, normal));
        for (std::size_t i = 2; i < indices.size(); ++i)
            _mesh.AddTriangle(indices[0], indices[i - 1], indices[i]);
        return true;
    }

    // Corners of neighbouring faces that are equal in everything share a vertex.
    std::uint32_t AddCorner(const Corner& corner, Vec3 faceNormal)
    {
        auto const place = _places[std::size_t(corner[0] - 1)];
        auto const texel = corner[1] ? _texels[std::size_t(corner[1] - 1)] : Vec2{};
        if (!corner[2])
            return _mesh.Add({place, faceNormal, texel});
        auto const [found, isNew] = _shared.try_emplace(corner);
        if (isNew)
            found->second = _mesh.Add({place, _normals[std::size_t(corner[2] - 1)], texel});
        return found->second;
    }

    Mesh _mesh;
    std::vector<Vec3> _places, _normals;
    std::vector<Vec2> _texels;
    std::map<Corner, std::uint32_t> _shared;
};
}

Mesh ReadMesh(const std::filesystem::path& path)
{
    std::ifstream file{path};
    if (!file)
        throw std::runtime_error{"Mesh missing: " + path.string()};
    MeshReader reader;
    std::string line;
    for (int number = 1; std::getline(file, line); ++number)
        if (!reader.Read(line))
            throw std::runtime_error{"Mesh " + path.string() + ", line " + std::to_string(number)};
    return reader.Finish();
}
