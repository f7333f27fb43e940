/*
 * Hands out copies of named templates and uses them again once they are switched off. Awake makes
 * a pool with one first copy for each known name; GetObject then takes a free copy or makes
 * another, hangs it below its parent, places it and switches it on. There is no call to give one
 * back: whoever has it sets it inactive.
 */
#include "table_view/ObjectPoolManager.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameCharacterTable.h"
#include "data/tables/GameEmoticonTable.h"
#include "engine/controls/Sprites.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<ObjectPoolManager> const registerObjectPoolManager{"ObjectPoolManager"};

void ObjectPoolManager::Awake()
{
    SceneSingleton::Awake();
    _unused = &Object().AddChild("unused");
    _unused->SetActive(false);
    Init();
}

void ObjectPoolManager::Init()
{
    DecodeWhenDrawn const untilSomebodyNeedsThem;
    auto const& characters = Table::GameCharacterTable::Instance();
    for (auto const& name : characters.OnCharacterPrefabList()) {
        AddPool(name);
        AddPool(name + "_Stand");
    }
    for (auto const& name : characters.OnDealerPrefabList())
        AddPool(name);
    // A head change and a prefab named "None" get no pool.
    for (auto const* row : Table::GameEmoticonTable::Instance().datas())
        if (row->EmoticonType != eEmoticonType::TYPE_HEADCHANGE && row->EmoticonPrefab != "None")
            AddPool(row->EmoticonPrefab);
    AddPool("Card", "Card001");
    for (auto name : {"IndianPokerTableCard", "CardImage", "UFO", "DealerDummy", "Chips", "PrivateChips"})
        AddPool(name);
}

void ObjectPoolManager::AddPool(const std::string& name, const std::string& templateName)
{
    auto const* const origin =
        ResourcesManager::HasInstance() ? ResourcesManager::Instance().GetTemplate(templateName) : nullptr;
    // A name without a template gets no pool, so GetObject returns an empty reference for it. A
    // name that comes twice keeps its first pool.
    if (!origin || objectPools.contains(name))
        return;
    Make(objectPools[name] = {origin, {}});
}

SceneObject& ObjectPoolManager::Make(Pool& pool)
{
    auto& object = Clone(*pool.origin, *_unused); // there it does not awake
    object.SetActive(false);
    pool.objects.emplace_back(&object);
    return object;
}

// What hung below somebody who is gone is gone too.
SceneObject* ObjectPoolManager::Free(const std::string& name, SceneObject& parent)
{
    auto const found = objectPools.find(name);
    if (found == objectPools.end())
        return nullptr;
    auto& pool = found->second;
    // Dead references go first, because the search below calls SelfActive on each that is left.
    std::erase_if(pool.objects, [](auto& object) { return !object; });
    // The object's own flag counts, so one that is merely hidden along with its parent is still in
    // use.
    auto const free = std::ranges::find_if(pool.objects, [](auto& object) { return !object->SelfActive(); });
    auto& object = free == pool.objects.end() ? Make(pool) : **free;
    object.SetParent(parent);
    // Still inactive here, so that the callers can place it before it is switched on.
    return &object;
}

Ref<SceneObject> ObjectPoolManager::GetObject(const std::string& name, Vec3 position, Vec3 rotation)
{
    auto* const object = Free(name, Object());
    if (!object)
        return {};
    object->position = position;
    object->rotation = rotation;
    object->SetActive(true);
    return object;
}

Ref<SceneObject> ObjectPoolManager::GetObject(const std::string& name, const SceneObject& anchor)
{
    return GetObject(name, Object(), anchor);
}

Ref<SceneObject> ObjectPoolManager::GetObject(const std::string& name, SceneObject& parent, const SceneObject& anchor)
{
    auto* const object = Free(name, parent);
    if (!object)
        return {};
    object->StandAt(anchor);
    object->SetActive(true);
    return object;
}

Ref<SceneObject> ObjectPoolManager::GetObject(const std::string& name, const SceneObject& anchor, Vec3 scale)
{
    auto const object = GetObject(name, anchor);
    if (object)
        object->scale = scale;
    return object;
}

// Copies in use count as well, and destroyed ones until the next Free clears them out.
int ObjectPoolManager::Count(const std::string& name) const
{
    auto const found = objectPools.find(name);
    return found == objectPools.end() ? 0 : int(found->second.objects.size());
}

bool ObjectPoolManager::Owns(const SceneObject& object) const
{
    // Compares addresses, so a child of a pooled object is not owned itself.
    return std::ranges::any_of(objectPools, [&](auto& entry) {
        return std::ranges::any_of(entry.second.objects, [&](auto& one) { return one.Get() == &object; });
    });
}

}
