/*
 * Sorts the files of the content bundles into dictionaries of sounds, object templates, avatar
 * parts and atlases, and answers lookups by bare name. Initialzation goes through the bundles one
 * per frame; AddBundle picks a Kind by the bundle's name and calls its add method for the files.
 * Those methods throw on bad content, and AddBundle catches this for each file. ClearDic empties
 * what came from bundles and lets Initialzation run again, while the client's own sounds stay.
 */
#include "data/ResourcesManager.h"
#include "data/AssetBundleManager.h"
#include "engine/controls/Sprites.h"
#include "engine/draw/Texture.h"
#include "engine/Layout.h"
#include "engine/Storage.h"

// A bundle's name tells what it holds: the first of these words that stands in it.
struct ResourcesManager::Kind {
    const char* word;
    std::size_t largest; // bytes of a file
    void (ResourcesManager::*add)(const Source& bundle, const std::string& path);
};
// The order decides when a name holds several words: "sprite_parts" counts as parts, since that
// row comes first. The sizes are in bytes, 1 << 20 being 1 MiB.
const ResourcesManager::Kind ResourcesManager::kinds[] = {
    {"sound", 16 << 20, &ResourcesManager::AddClip},
    {"gameobject", 1 << 20, &ResourcesManager::AddTemplate},
    {"parts", 1 << 20, &ResourcesManager::AddPart},
    {"sprite", 32 << 20, &ResourcesManager::AddAtlas},
    {"material", 32 << 20, &ResourcesManager::AddAtlas},
};

// "Character/UFO.prefab": "UFO"
static std::string GetName(const std::string& path)
{
    // Without a slash rfind gives npos, and npos + 1 wraps to 0, so the whole path is the name.
    // The cut is at the first point: "a.b.png" gives "a".
    auto const name = path.substr(path.rfind('/') + 1);
    return name.substr(0, name.find('.'));
}

template <class Value>
static std::shared_ptr<Value> Find(const std::map<std::string, std::shared_ptr<Value>>& all, const std::string& name)
{
    auto const found = all.find(name);
    return found == all.end() ? nullptr : found->second;
}

void ResourcesManager::Awake()
{
    SceneSingleton::Awake();
    std::error_code none;
    // With the error code, a folder that cannot be opened gives an empty range instead of an
    // exception.
    for (auto& file : std::filesystem::directory_iterator{Application::Current().Settings().assets / "sounds", none}) {
        std::string recording;
        if (ReadWhole(file, recording))
            _ownClips.emplace(file.path().stem(), AudioClip::Read(recording));
    }
}

Routine ResourcesManager::Initialzation()
{
    // The names are held by value, so the list outlasts the waits between frames. Once loaded, it
    // is empty and the routine ends without touching a bundle.
    auto const names = _isLoaded ? std::vector<std::string>{} : AssetBundleManager::Instance().AssetList();
    for (auto& name : names) {
        LoadAssets(name);
        co_await NextFrame{};
    }
    _isLoaded = true;
}

void ResourcesManager::LoadAssets(const std::string& name)
{
    auto const bundle = AssetBundleManager::Instance().Open(name);
    if (!bundle)
        return Debug::Log("Failed to load AssetBundle!");
    AddBundle(name, bundle);
}

void ResourcesManager::AddBundle(const std::string& name, const std::shared_ptr<const Bundle>& bundle)
{
    auto const kind = std::ranges::find_if(kinds, [&](auto& it) { return name.find(it.word) != name.npos; });
    if (kind == std::end(kinds))
        return;
    DecodeWhenDrawn const templates;
    bool isGood = true;
    for (auto& path : bundle->Paths())
        try {
            // The size is checked before the file is parsed, so an oversized one costs no
            // decoding.
            if (bundle->Find(path)->size() > kind->largest)
                throw std::runtime_error("larger than any such file is");
            (this->*kind->add)(bundle, path);
        } catch (const std::exception& fault) { // one bad file costs its own content only
            Debug::LogError(name + "/" + path + ": " + fault.what());
            isGood = false;
        }
    // This waits until the loop is over, so the good files of the bundle are already added and
    // remain usable.
    if (!isGood)
        AssetBundleManager::Instance().Forget(name);
}

void ResourcesManager::AddClip(const Source& bundle, const std::string& path)
{
    auto const clip = AudioClip::Read(*bundle->Find(path));
    if (!clip)
        throw std::runtime_error("no recording");
    // The folder is not part of the key, so files of the same name in two folders of a bundle
    // collide, and emplace keeps the earlier one.
    _audioClipDic.emplace(GetName(path), clip);
}

void ResourcesManager::AddTemplate(const Source& bundle, const std::string& path)
{
    _templateDic.emplace(GetName(path), BuildLayoutText(*bundle->Find(path)));
}

void ResourcesManager::AddPart(const Source& bundle, const std::string& path)
{
    _partsDic.emplace(GetName(path), BuildLayoutText(*bundle->Find(path)));
}

// An atlas is a list and a picture of the same name.
void ResourcesManager::AddAtlas(const Source& bundle, const std::string& path)
{
    // The loop in AddBundle also passes the pictures here; they are skipped and reached through
    // their list instead.
    if (!path.ends_with(".atlas"))
        return;
    // The picture is sought without a folder, whatever folder the list stands in.
    auto const picture = bundle->Find(GetName(path) + ".png");
    if (!picture)
        throw std::runtime_error("no picture for it");
    // The text of the picture belongs to the bundle. This shared_ptr points at the text but shares
    // ownership of the bundle, so the bundle lives as long as the texture holds on to it.
    auto const texture =
        std::make_shared<Texture>(std::shared_ptr<const std::string>(bundle, picture), Texture::Kind::Atlas);
    _atlases.push_back(std::make_shared<SpriteAtlas>(*bundle->Find(path), texture, path));
    AddSprites(_atlases.back());
}

void ResourcesManager::ClearDic()
{
    _audioClipDic.clear();
    _templateDic.clear();
    _partsDic.clear();
    _atlases.clear();
    _isLoaded = false;
}

std::shared_ptr<const AudioClip> ResourcesManager::GetAudioClip(const std::string& name) const
{
    // A clip from a bundle takes precedence over the client's own of the same name. Unlike the
    // other lookups, this one does not strip a folder or an ending.
    auto const clip = Find(_audioClipDic, name);
    return clip ? clip : Find(_ownClips, name);
}

Sprite ResourcesManager::GetSprite(const std::string& path) const { return FindSprite(GetName(path)); }

std::optional<Material> ResourcesManager::GetMaterial(const std::string& path) const
{
    Debug::Log(path);
    auto const picture = GetSprite(path);
    return picture ? std::optional{Material{GetName(path), picture}} : std::nullopt;
}

const SceneObject* ResourcesManager::GetTemplate(const std::string& path) const
{
    // The dictionary owns the object, so the pointer must not be kept beyond ClearDic.
    return Find(_templateDic, GetName(path)).get();
}

const SceneObject* ResourcesManager::GetParts(const std::string& path) const
{
    return Find(_partsDic, GetName(path)).get();
}

Sprite ResourcesManager::GetCardImage(int index) const { return FindSprite("card_" + std::to_string(index)); }
