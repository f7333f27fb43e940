#pragma once
#include "engine/Easing.h"
#include "engine/Math.h"
#include <filesystem>
#include <string>
#include <vector>

class SceneObject;

// How a jointed figure moves, flat or not: its joints are the objects below it, found by name.
//     <motion seconds="0.8">
//       <joint name="arm">
//         <rotation at="0" value="0 0 0"/>
//         <rotation at="0.3" value="0 0 60" ease="OutBack"/>
class Motion {
public:
    // Throws, naming the file and what is wrong.
    static Motion Read(const std::filesystem::path& path);

    float Seconds() const { return _seconds; }
    // Puts the joints where they are at this time. What has no keys stays as it is, and joints that the figure lacks
    // are left out.
    void Pose(SceneObject& figure, float time) const;

private:
    enum class Part { Position, Rotation, Scale, Alpha };
    struct Key {
        float at;
        Vec3 value;
        Easing ease; // on the way here from the key before
    };
    struct Track {
        std::string joint;
        Part part;
        std::vector<Key> keys;
    };
    struct Reader;
    static Vec3 ValueAt(const std::vector<Key>& keys, float time);

    float _seconds = 0;
    std::vector<Track> _tracks;
};
