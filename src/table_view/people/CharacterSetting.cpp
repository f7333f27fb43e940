/*
 * Prepares an avatar's body: voice, pitch, hand, clothes and layers. Both forms of Init first
 * choose the layers and then dress the body. SetLayers also works out whether the body stands
 * before the cards, and Update uses that in each frame to fade it. Voice lines go to the current
 * voice, which starts as the body's own and can be exchanged for a while.
 */
#include "table_view/people/CharacterSetting.h"
#include "engine/Layout.h"
#include "engine/models/Camera.h"
#include "table_view/CameraBase.h"
#include "table_view/ObjectTransform.h"

namespace Brenvik::Dalmora {

static Registered<CharacterSetting> const registerCharacterSetting{"CharacterSetting"};

// All bodies of one sex speak the same lines, each in its own pitch.
static float PitchOf(eCharacterBodyType body)
{
    switch (body) {
    case eCharacterBodyType::TYPE_SLENDER:
        return 1.08f;
    case eCharacterBodyType::TYPE_FAT:
        return 0.9f;
    case eCharacterBodyType::TYPE_MUSCULAR:
        return 0.95f;
    default:
        return 1;
    }
}

void CharacterSetting::Awake()
{
    auto const& parts = *Object().Get<CharParts>();
    auto const body = eCharacterBodyType(*parts.characterBodyType);
    _voiceSound = _currentVoiceSound = Object().Get<VoiceSound>();
    if (auto const* const row =
            Table::GameCharacterTable::Instance().GetData(eCharacterType(*parts.characterType), body))
        _voiceSound->Init(row->CharacterVoiceGroup);
    Object().Get<AudioSource>()->SetPitch(PitchOf(body));
    auto* const hand = Object().Find("rightFingers");
    // A body without such a part uses itself as the hand, so Hand() has something to return after
    // Awake.
    _hand = hand ? hand : &Object();
    // The events are called PlaySoundIdle0 and PlaySoundIdle1; they lead to TYPE_IDLE2 and
    // TYPE_IDLE3.
    for (int i : {0, 1})
        Motions().On("PlaySoundIdle" + std::to_string(i), this, [this, i] { PlaySoundIdle(i); });
}

void CharacterSetting::Update()
{
    Object().alpha = _isBeforeTable && !CameraBase::IsWideScreen() ? 0.28f : 1;
    constexpr float behindTheTable = -1;
    // Legs vanish for bodies farther back than z = -1: at -1.5 they are hidden, at -0.5 they show.
    Object().Get<CharParts>()->HideLegs(Object().WorldPosition().z < behindTheTable);
}

// At some tables the own avatar sits between the camera and the cards.
bool CharacterSetting::IsSeenFromBehind() const
{
    // A body that hangs under no table counts as not seen.
    auto const table = Object().GetInParents<ObjectTransform>();
    return table && std::ranges::any_of(table->Object().GetBelow<CameraBase>(), [this](auto& camera) {
        return camera->Object().template Get<Camera>()->Sees(Object());
    });
}

void CharacterSetting::SetLayers(bool isMain)
{
    int const layer = isMain ? LAYER_MAINPLAYER : LAYER_PLAYER;
    Object().SetLayer(layer);
    // This is worked out only here, so the body must already hang under its table, and a change of
    // the front seat needs another call.
    _isBeforeTable = isMain && IsSeenFromBehind();
    Object().Get<CharParts>()->_layerMask = layer;
    Emoticons().DecalSystem()->Object().SetLayer(isMain ? LAYER_MYEMOTICON : LAYER_EMOTICON);
}

void CharacterSetting::Init(bool isMain, const CharParts::ItemDataIds& equipment)
{
    SetLayers(isMain);
    Object().Get<CharParts>()->SetAllEquipment(equipment);
}

void CharacterSetting::Init(bool isMain, const CharParts::ItemUIds& equipment)
{
    SetLayers(isMain);
    Object().Get<CharParts>()->SetAllEquipment(equipment);
}

void CharacterSetting::PlaySoundIdle(int i)
{
    PlayVoice(i == 0 ? eVoiceCharacterType::TYPE_IDLE2 : eVoiceCharacterType::TYPE_IDLE3);
}

}
