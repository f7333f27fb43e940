#include "engine/Scenes.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include <utility>

struct Scenes::Waiting {
    std::string active, next;
    std::shared_ptr<SceneLoading> loading;
};

std::shared_ptr<SceneLoading> Scenes::Load(const std::string& name)
{
    auto& waiting = Application::Current().Single<Waiting>();
    waiting.next = name;
    waiting.loading = std::make_shared<SceneLoading>();
    return waiting.loading;
}

const std::string& Scenes::Active() { return Application::Current().Single<Waiting>().active; }

// Runs when a frame is over. The layout is read in one frame and stands in a later one, as a slow one would.
void Scenes::Advance()
{
    auto& application = Application::Current();
    auto& waiting = application.Single<Waiting>();
    auto const loading = waiting.loading;
    if (!loading)
        return;
    if (loading->_progress < 0.9f) {
        loading->_progress = 0.9f;
        return;
    }
    if (!loading->activationAllowed)
        return;
    waiting.loading = nullptr;
    loading->_failed = true;
    application.Guard(nullptr, [&] {
        auto scene = BuildLayout("scenes/" + waiting.next);
        waiting.active = waiting.next;
        loading->_failed = false;
        loading->_progress = 1;
        application.ReplaceScene(std::move(scene));
    });
}
