#pragma once
#include <memory>
#include <string>

// Loads a scene's layout ("scenes/NAME") while the one before goes on. Progress rests at 0.9 until its activation is
// allowed; then, at the end of a frame, it takes the place of the scene before. What was kept stays.
//
// Something that only joins the scene, such as the lights of a table, needs no loading: Instantiate its layout, and
// destroy that object when it is to go.
class SceneLoading {
public:
    float Progress() const { return _progress; }
    bool IsDone() const { return _progress >= 1; }
    // It never gets done, for a fault in it or because another scene was wanted meanwhile: whoever waits asks this too.
    bool HasFailed() const { return _failed; }
    bool activationAllowed = true;

private:
    friend class Scenes;
    float _progress = 0;
    bool _failed = false;
};

class Scenes {
public:
    static std::shared_ptr<SceneLoading> Load(const std::string& name);
    static const std::string& Active();

private:
    friend class Application;
    struct Waiting;
    static void Advance();
    static void Build(Waiting& waiting);
};
