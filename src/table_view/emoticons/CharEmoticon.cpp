/*
 * Puts on an avatar what an emoticon leaves there: a mask, a flag, or marks from a gun or a
 * volley. ApplyEmoticon looks up the row and branches on its type; an unknown id or a type without
 * a branch changes nothing. A new mask or flag takes the place of the last one, while marks gather
 * in the decal system until they are removed by name or all together. Awake has to run before the
 * flags are used, as it makes the node that holds them.
 */
#include "table_view/emoticons/CharEmoticon.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameEmoticonTable.h"
#include "engine/Layout.h"
#include "table_view/emoticons/EmoticonProjectileGroup.h"
#include "table_view/ObjectPoolManager.h"
#include "table_view/people/CharacterSetting.h"

namespace Brenvik::Dalmora {

static Registered<CharEmoticon> const registerCharEmoticon{"CharEmoticon"};

static constexpr const char* gunDecal = "mark_paint";

void CharEmoticon::Awake()
{
    auto* const head = Object().Find("head");
    _flagPosition = &(head ? *head : Object()).AddChild("flag position");
    _flagPosition->position = {0, 0.4f, 0};
}

void CharEmoticon::ApplyEmoticon(int id, const SceneObject* anchor, bool skip)
{
    auto const* const row = Table::GameEmoticonTable::Instance().GetData(id);
    if (!row)
        return;
    switch (row->EmoticonType) {
    case eEmoticonType::TYPE_CLEAR:
        return ClearAllEmoticon();
    case eEmoticonType::TYPE_HEADCHANGE:
        return PutOnMask(row->EmoticonPrefab, row->VoiceChangeGroup);
    case eEmoticonType::TYPE_FLAG:
        return PutOnFlag(row->EmoticonPrefab);
    case eEmoticonType::TYPE_FIRE:
        break;
    default:
        return;
    }
    // A volley is fired from here only with skip; the one seen in flight is started by
    // UFO::SpawnEffect.
    if (row->MyAni == "AttackGun") {
        _decalSystem->Remove(gunDecal);
        StartRoutine(HitByGun(skip));
    } else if (skip && anchor)
        if (auto const volley = ObjectPoolManager::Instance().GetObject(row->EmoticonPrefab, *anchor, {1, 1, 1}))
            if (auto* const shots = volley->Get<EmoticonProjectileGroup>())
                shots->OnProjectile(_decalSystem, true);
}

void CharEmoticon::ClearAllEmoticon()
{
    _decalSystem->RemoveAll();
    Object().Get<CharacterSetting>()->ResetEmoticonVoice();
    RemoveMask();
    HideFlags();
}

void CharEmoticon::PutOnMask(const std::string& part, int voiceGroup)
{
    auto const* const origin = ResourcesManager::Instance().GetParts(part);
    // Returning before RemoveMask keeps the old mask on when the new part cannot be found.
    if (!origin)
        return;
    RemoveMask();
    auto& parts = *Object().Get<CharParts>();
    // Must come after RemoveMask, which uncovers the head again.
    parts.CoverHead(true);
    _mask = &Clone(*origin, Object());
    _mask->SetLayer(parts._layerMask);
    _voiceSound->Init(voiceGroup);
    _voiceSound->PlayVoice(2);
    Object().Get<CharacterSetting>()->SetEmoticonVoice(_voiceSound);
}

void CharEmoticon::RemoveMask()
{
    if (_mask)
        _mask->Destroy();
    _mask = nullptr;
    Object().Get<CharParts>()->CoverHead(false);
}

void CharEmoticon::PutOnFlag(const std::string& name)
{
    HideFlags();
    auto const flag = ObjectPoolManager::Instance().GetObject(name, *_flagPosition, *_flagPosition);
    if (!flag)
        return;
    flag->scale = {0.6f, 0.6f, 0.6f};
    flag->SetLayer(Object().layer);
}

void CharEmoticon::HideFlags()
{
    // Flags come from the pool, so they are only switched off, not destroyed as the mask is.
    for (auto const& flag : _flagPosition->ChildList())
        flag->SetActive(false);
}

Routine CharEmoticon::HitByGun(bool skip)
{
    constexpr Vec3 overTheTable{0, 2, 0};
    for (Ref<SceneObject> hit : _gunHitPosition) {
        co_await Seconds{0.1f};
        hit->SetLayer(Object().layer);
        // With skip the hit effect stays off, but its mark is still added below.
        hit->SetActive(!skip);
        // The last argument leads from the point above the table to the hit: for a hit at (1, 1,
        // 0) it is (1, -1, 0).
        _decalSystem->Add(gunDecal, overTheTable, hit->WorldPosition() - overTheTable);
    }
}

void CharEmoticon::OnDisable()
{
    for (auto const& hit : _gunHitPosition)
        hit->SetActive(false);
    RemoveMask();
    HideFlags();
}

}
