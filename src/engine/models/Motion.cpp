#include "engine/models/Motion.h"
#include "engine/Field.h"
#include <pugixml.hpp>
#include <stdexcept>

static Easing ReadEasing(std::string_view text)
{
    static constexpr std::pair<std::string_view, Easing> words[] = {{"", Easing::Default}, {"linear", Easing::Linear},
        {"in-quad", Easing::InQuad}, {"out-quad", Easing::OutQuad}, {"in-out-quad", Easing::InOutQuad},
        {"in-sine", Easing::InSine}, {"out-sine", Easing::OutSine}, {"in-out-sine", Easing::InOutSine},
        {"in-expo", Easing::InExpo}, {"out-expo", Easing::OutExpo}, {"in-back", Easing::InBack},
        {"out-back", Easing::OutBack}, {"out-bounce", Easing::OutBounce}};
    for (auto const& [word, easing] : words)
        if (word == text)
            return easing;
    throw std::invalid_argument{"no easing " + std::string{text}};
}

struct Motion::Reader {
    Motion motion{};

    void Add(const std::string& joint, pugi::xml_node node)
    {
        static constexpr std::pair<std::string_view, Part> words[] = {
            {"position", Part::Position}, {"rotation", Part::Rotation}, {"scale", Part::Scale}, {"alpha", Part::Alpha}};
        auto const word =
            std::ranges::find(words, std::string_view{node.name()}, &std::pair<std::string_view, Part>::first);
        if (word == std::end(words))
            throw std::invalid_argument{"a joint has no " + std::string{node.name()}};
        Key key{0, {}, ReadEasing(node.attribute("ease").value())};
        ReadValue(node.attribute("at").value(), key.at);
        ReadValue(node.attribute("value").value(), key.value);

        auto& tracks = motion._tracks;
        if (tracks.empty() || tracks.back().joint != joint || tracks.back().part != word->second)
            tracks.push_back({joint, word->second, {}});
        auto& keys = tracks.back().keys;
        if (!keys.empty() && key.at < keys.back().at)
            throw std::invalid_argument{"keys out of order"};
        keys.push_back(key);
    }
};

Motion Motion::Read(const std::filesystem::path& path)
{
    pugi::xml_document document;
    auto const result = document.load_file(path.c_str());
    std::string joint;
    try {
        if (!result)
            throw std::runtime_error{result.description()};
        Reader reader;
        ReadValue(document.document_element().attribute("seconds").value(), reader.motion._seconds);
        for (auto const node : document.document_element().children("joint")) {
            joint = node.attribute("name").value();
            for (auto const key : node.children())
                reader.Add(joint, key);
        }
        return std::move(reader.motion);
    } catch (const std::exception& fault) {
        throw std::runtime_error{"Motion " + path.string() + ", " + joint + ": " + fault.what()};
    }
}

Vec3 Motion::ValueAt(const std::vector<Key>& keys, float time)
{
    auto const next = std::ranges::find_if(keys, [time](const Key& key) { return key.at > time; });
    if (next == keys.begin())
        return next->value;
    auto const before = next - 1;
    if (next == keys.end())
        return before->value;
    return Lerp(before->value, next->value, Ease(next->ease, (time - before->at) / (next->at - before->at)));
}

void Motion::Pose(SceneObject& figure, float time) const
{
    for (auto const& [joint, part, keys] : _tracks) {
        SceneObject* const object = figure.Find(joint);
        if (!object)
            continue;
        Vec3 const value = ValueAt(keys, time);
        switch (part) {
        case Part::Position:
            object->position = value;
            break;
        case Part::Rotation:
            object->rotation = value;
            break;
        case Part::Scale:
            object->scale = value;
            break;
        case Part::Alpha:
            object->alpha = value.x;
            break;
        }
    }
}
