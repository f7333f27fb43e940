#pragma once
#include "engine/Bundle.h"
#include "engine/draw/ModelScene.h"
#include "engine/Routine.h"
#include "engine/sound/AudioClip.h"
#include "foundation/SceneSingleton.h"
#include <optional>

// What the content bundles hold, by name. For a name that is not there every lookup gives none; before the login and
// after the logout there are only the sounds that the client comes with.
class ResourcesManager final : public Orvo::SceneSingleton<ResourcesManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;

    Routine Initialzation(); // after the login; the game needs it whole
    void AddBundle(const std::string& name, const std::shared_ptr<const Bundle>& bundle); // one of them
    void ClearDic(); // at the logout

    std::shared_ptr<const AudioClip> GetAudioClip(const std::string& name) const;

    // These take a path as tables have it, "Character/UFO.prefab" for "UFO".
    Sprite GetSprite(const std::string& path) const; // layouts name these pictures too
    std::optional<Material> GetMaterial(const std::string& path) const; // such a picture, to lay on a mesh
    const SceneObject* GetTemplate(const std::string& path) const; // to Clone from
    const SceneObject* GetParts(const std::string& path) const; // of an avatar, to Clone from

    Sprite GetCardImage(int index) const; // as cards are counted; 52 is the joker, 53 the back

private:
    using Source = std::shared_ptr<const Bundle>;
    using Objects = std::map<std::string, std::shared_ptr<const SceneObject>>;
    struct Kind;
    static const Kind kinds[];

    void LoadAssets(const std::string& name);
    void AddClip(const Source& bundle, const std::string& path);
    void AddTemplate(const Source& bundle, const std::string& path);
    void AddPart(const Source& bundle, const std::string& path);
    void AddAtlas(const Source& bundle, const std::string& path);

    // Where a name comes twice, the first stays.
    using Clips = std::map<std::string, std::shared_ptr<const AudioClip>>;
    Clips _audioClipDic, _ownClips;
    Objects _templateDic, _partsDic;
    std::vector<std::shared_ptr<const SpriteAtlas>> _atlases;
    bool _isLoaded = false;
};
