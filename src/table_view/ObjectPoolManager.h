#pragma once
#include "foundation/SceneSingleton.h"
#include <map>

namespace Brenvik::Dalmora {

// People, cards, chips and whatever else comes and goes at the tables is never thrown away: an object that is hidden by
// its own flag is free, and the next one who asks gets it. So hide what you took, and take out what you added to it.
class ObjectPoolManager final : public Orvo::SceneSingleton<ObjectPoolManager> {
public:
    bool IsGlobal() const override { return false; }
    void Awake() override;
    void Init(); // makes a pool for each template that the tables name

    // The next free object, shown there; none for a name without a pool. Without a parent it hangs below the pools.
    Ref<SceneObject> GetObject(const std::string& name, Vec3 position, Vec3 rotation);
    Ref<SceneObject> GetObject(const std::string& name, const SceneObject& anchor);
    Ref<SceneObject> GetObject(const std::string& name, SceneObject& parent, const SceneObject& anchor);
    Ref<SceneObject> GetObject(const std::string& name, const SceneObject& anchor, Vec3 scale);

    int Count(const std::string& name) const; // of the objects that the pool has made
    bool Owns(const SceneObject& object) const;

private:
    struct Pool {
        const SceneObject* origin;
        std::vector<Ref<SceneObject>> objects;
    };
    void AddPool(const std::string& name, const std::string& templateName);
    void AddPool(const std::string& name) { AddPool(name, name); }
    SceneObject& Make(Pool& pool);
    SceneObject* Free(const std::string& name, SceneObject& parent);

    std::map<std::string, Pool> objectPools;
    Ref<SceneObject> _unused; // what has been made and never shown
};

}
