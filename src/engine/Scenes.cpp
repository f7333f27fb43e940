#include "engine/Scenes.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include <utility>

struct Scenes::Waiting {
    std::string active, next;
    std::shared_ptr<SceneLoading> loading;
    std::unique_ptr<SceneObject> scene; // once it is built
};

std::shared_ptr<SceneLoading> Scenes::Load(const std::string& name)
{
    auto& waiting = Application::Current().Single<Waiting>();
    if (waiting.loading)
        waiting.loading->_failed = true;
    waiting.next = name;
    waiting.scene = nullptr;
    waiting.loading = std::make_shared<SceneLoading>();
    return waiting.loading;
}

const std::string& Scenes::Active() { return Application::Current().Single<Waiting>().active; }

void Scenes::Build(Waiting& waiting)
{
    auto const loading = waiting.loading;
    loading->_failed = true;
    Application::Current().Guard(nullptr, [&] {
        waiting.scene = BuildLayout("scenes/" + waiting.next);
        loading->_progress = 0.9f;
        loading->_failed = false;
    });
    if (loading->_failed)
        waiting.loading = nullptr;
}

// Runs when a frame is over. A scene is built in one frame and shown in a later one, as a slow one would be.
void Scenes::Advance()
{
    auto& waiting = Application::Current().Single<Waiting>();
    if (!waiting.loading)
        return;
    if (!waiting.scene)
        return Build(waiting);
    if (!waiting.loading->activationAllowed)
        return;
    waiting.active = waiting.next;
    std::exchange(waiting.loading, nullptr)->_progress = 1; // the new scene may ask for the next one
    Application::Current().ReplaceScene(std::exchange(waiting.scene, nullptr));
}
