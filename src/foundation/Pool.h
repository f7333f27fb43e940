#pragma once
#include "engine/Application.h"
#include "engine/Layout.h"
#include <algorithm>
#include <utility>

namespace Orvo {

// Recycles the rows of a list: copies of a template, handed out and taken back. It never shows, hides, fills or places
// them. T is the row's component, or SceneObject.
template <class T>
class Pool {
public:
    // Rows that were given back wait below `parking`.
    Pool(Ref<T> origin, Ref<SceneObject> parking) : _origin(origin), _parking(parking) { }

    Ref<T> Get() { return Get(Application::Current().Scene()); }

    // Only a new row is made below the parent: the oldest free one comes as it is, from where it was parked.
    Ref<T> Get(SceneObject& parent)
    {
        ForgetDestroyed();
        if (_objects.empty())
            _objects.emplace_back(&Clone(*_origin, parent));
        _used.push_back(_objects.front());
        _objects.erase(_objects.begin());
        return _used.back();
    }

    void Release(Ref<T> row)
    {
        ForgetDestroyed();
        auto const at = std::ranges::find(_used, row);
        if (at == _used.end())
            return;
        _used.erase(at);
        _objects.push_back(row);
        ObjectOf(*row).SetParent(*_parking, Pose::KeepWorld);
    }

    void Clear()
    {
        for (auto list : {&_objects, &_used})
            for (auto& row : std::exchange(*list, {}))
                if (row)
                    ObjectOf(*row).Destroy();
    }

private:
    static SceneObject& ObjectOf(SceneObject& row) { return row; }
    static SceneObject& ObjectOf(Component& row) { return row.Object(); }

    void ForgetDestroyed()
    {
        for (auto list : {&_objects, &_used})
            std::erase_if(*list, [](auto& row) { return !row; });
    }

    Ref<T> _origin;
    std::vector<Ref<T>> _objects, _used; // free rows, and those handed out
    Ref<SceneObject> _parking;
};

}
