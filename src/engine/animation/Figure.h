#pragma once
#include "engine/animation/Animation.h"
#include "engine/Field.h"
#include "engine/Handlers.h"
#include <map>

// Plays motions, by name, with the objects below it as joints. While one plays, the joints that its file names are
// where the motions put them, whatever else moves them.
//     _logo->Play("text_Action").Then(this, [this] { _logo->Loop("text_Idle"); });
class Figure : public Component {
public:
    class Playing {
    public:
        // Runs once, when the motion has come to its end; not if another takes its place before.
        void Then(Ref<const Living> owner, std::function<void()> run) { _then = {owner, std::move(run)}; }

    private:
        friend class Figure;
        const Motion* _motion = nullptr;
        bool _moves = false, _loops = false;
        float _time = 0;
        std::size_t _nextCall = 0;
        Callback<> _then;
    };

    Setting<float> speed{this, "speed", 1};
    Setting<float> blend{this, "blend"}; // seconds in which one motion goes over into the next

    // Each track plays one motion; the higher ones move what the lower ones have posed. A name that the file lacks is
    // logged and ends at once, since some names come from tables.
    Playing& Play(std::string_view motion, int track = 0); // once, and stays at its end
    void Loop(std::string_view motion, int track = 0);
    void Stop(int track = 0); // back to the pose of the layout, unless other tracks play

    // What a motion calls by this name.
    void On(const std::string& operation, Ref<const Living> owner, std::function<void()> run);

    void Awake() override;
    void LateUpdate() override;

protected:
    const Animation& File() const { return **_file; }
    bool HasEnded(int track = 0) const;

private:
    struct Joint {
        Ref<SceneObject> object;
        Vec3 position, rotation, scale;
        float alpha;
        bool jumps = false; // as a face that changes: nothing lies between two of its places
        Vec3 oldPosition{}, oldRotation{}; // where the motion before has left it
        void Rest() const;
        void Blend(float part) const;
    };
    void AddJoint(const Motion::Curve& curve);
    void StartBlend(int track);
    static bool IsResting(const Playing& playing);
    void Advance(Playing& playing);
    void RunCalls(Playing& playing);
    void Pose() const;

    Setting<std::shared_ptr<const Animation>> _file{this, "animation", std::make_shared<const Animation>()};
    Setting<std::string> _first{this, "motion"}; // loops from the first showing on
    std::map<std::string, Joint> _joints;
    std::map<int, Playing> _tracks;
    float _blended = 0; // seconds since the last change of motion
    std::map<std::string, Handlers<>> _operations;
};
