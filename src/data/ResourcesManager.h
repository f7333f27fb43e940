#pragma once
#include "engine/draw/Sprite.h"
#include "engine/sound/AudioClip.h"
#include "foundation/SceneSingleton.h"

struct Material;

// What the content bundles hold, by name. Between login and logout; before and after, and for a name that is not there,
// every lookup gives none.
class ResourcesManager final : public Orvo::SceneSingleton<ResourcesManager> {
public:
    bool IsGlobal() const override { return true; }

    std::shared_ptr<const AudioClip> GetAudioClip(const std::string& name) const;

    // These take a path as tables have it, "Character/UFO.prefab" for "UFO".
    Sprite GetSprite(const std::string& path) const;
    const SceneObject* GetTemplate(const std::string& path) const; // to Clone from
    const SceneObject* GetParts(const std::string& path) const; // of an avatar, to Clone from
    const Material* GetMaterial(const std::string& path) const;
    Sprite GetCardImage(int index) const; // as cards are counted; 52 is the joker, 53 the back
};
