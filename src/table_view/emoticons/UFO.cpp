/*
 * Brings an emoticon to a seat, with the animator setting the pace. Init stores the row, target
 * and places and triggers "Appear"; entering "Move" starts Approach, whose tween ends in Attack,
 * and that triggers the attack's own animation. The events wired up in Awake then show the effects
 * and apply the emoticon, until entering "Disappear" starts Leave. OnDisable clears the row, and
 * the handlers for attack, gun and emoticon do nothing without it.
 */
#include "table_view/emoticons/UFO.h"
#include "engine/Layout.h"
#include "table_view/emoticons/EmoticonProjectileGroup.h"
#include "table_view/ObjectPoolManager.h"
#include <numbers>

namespace Brenvik::Dalmora {

static Registered<UFO> const registerUFO{"UFO"};

static constexpr int voiceGroup = 100;
// The numbers are passed to PlayVoice as they are, so they must fit the voices of the group above.
enum eVoiceUFOType { TYPE_START = 1, TYPE_BEAM = 2, TYPE_OPENOUTLET = 3, TYPE_MACHINEGUN = 4 };

void UFO::Awake()
{
    auto& motions = *Object().Get<Animator>();
    motions.On("PlayVoiceSound 1", this, [this] { Object().Get<VoiceSound>()->PlayVoice(TYPE_START); });
    motions.On("OnAttackEffect", this, [this] { ShowAttack(true); });
    motions.On("OffAttackEffect", this, [this] { ShowAttack(false); });
    motions.On("OnGunEffect", this, [this] { ShowGun(true); });
    motions.On("OffGunEffect", this, [this] { ShowGun(false); });
    motions.On("ApplyEmoticon", this, [this] { ApplyEmoticon(); });
    motions.At("Move").enter.Add(this, [this] { Approach(); });
    motions.At("Disappear").enter.Add(this, [this] { Leave(); });
}

void UFO::Init(
    int id, Ref<Character> target, PlayerTransform& targetPlace, PlayerTransform& destination, bool targetIsMain)
{
    data = Table::GameEmoticonTable::Instance().GetData(id);
    player = target;
    playerTransform = &targetPlace;
    dstPlayerTransform = &destination;
    isMain = targetIsMain;
    Object().Get<VoiceSound>()->Init(voiceGroup);
    auto& motions = *Object().Get<Animator>();
    // A trigger left from an earlier use of this pooled object could otherwise start the wrong
    // motion.
    motions.ResetTriggers();
    motions.SetTrigger("Appear");
    Object().SetLayer(LAYER_EMOTICON);
    if (!data)
        Object().SetActive(false);
}

void UFO::Approach()
{
    if (!data)
        return;
    auto& object = Object();
    // Keeping the world pose avoids a jump. From here on, position and rotation count relative to
    // the destination, as the stop below does.
    object.SetParent(dstPlayerTransform->Object(), Pose::KeepWorld);
    if (isMain)
        object.SetLayer(LAYER_MYEMOTICON); // it flies into the portrait
    Vec3 const stop = dstPlayerTransform->_ufoPos->position;
    if (data->MyAni == "AttackNormal")
        _way = Tween::Sequence()
                   .Append(Tween::Position(&object, stop, 1))
                   .Join(Tween::RotationShortest(&object, {}, 1)); // volleys fly the way it looks
    else if (data->MyAni == "AttackGun") {
        Vec3 const ahead = stop - object.position;
        // Angle around the vertical axis, in degrees: ahead = (0, 0, 1) gives 0 and (1, 0, 0)
        // gives 90. For the gun it only turns and does not move.
        float const turn = std::atan2(ahead.x, ahead.z) * 180 / std::numbers::pi_v<float>;
        _way = Tween::RotationShortest(&object, {0, turn, 0}, 1);
    } else
        return;
    _way.Then(this, [this] { Attack(); });
}

// The target may have left during the approach; then it goes away without an attack.
void UFO::Attack() { Object().Get<Animator>()->SetTrigger(player ? data->MyAni : "Disappear"); }

void UFO::ShowAttack(bool on)
{
    if (!data)
        return;
    // The voice belongs to the start only, while the beam also has to be switched off again.
    if (on)
        Object().Get<VoiceSound>()->PlayVoice(data->UfoBeamUseType ? TYPE_BEAM : TYPE_OPENOUTLET);
    if (data->UfoBeamUseType)
        _attackFx->SetActive(on);
}

void UFO::ShowGun(bool on)
{
    if (!data)
        return;
    _gunFx->SetActive(on);
    if (on)
        Object().Get<VoiceSound>()->PlayVoice(TYPE_MACHINEGUN);
}

void UFO::ApplyEmoticon()
{
    if (!data || !player)
        return;
    player->Rig().SetEmoticon(data->Id);
    using enum eEmoticonType;
    // For other types, such as masks and flags, passing the id to the rig is all that happens
    // here.
    for (auto const type : {TYPE_CLEAR, TYPE_FIRE, TYPE_DIRECTINGEFFECT, TYPE_ALARMACTION})
        if (data->EmoticonType == type)
            SpawnEffect();
}

void UFO::SpawnEffect()
{
    auto& pools = ObjectPoolManager::Instance();
    // For the own player the effect starts at the place of the target's seat, for others at the
    // pose of this object.
    auto const effect = isMain ? pools.GetObject(data->EmoticonPrefab, *playerTransform->_ufoPos)
                               : pools.GetObject(data->EmoticonPrefab, *Object().Parent(), Object());
    if (!effect)
        return;
    effect->scale = {1, 1, 1};
    effect->SetLayer(isMain ? LAYER_MYEMOTICON : LAYER_EMOTICON);
    if (auto* const volley = effect->Get<EmoticonProjectileGroup>())
        volley->OnProjectile(player->Rig().Emoticons().DecalSystem(), false);
}

void UFO::Leave()
{
    Vec3 const here = Object().position;
    _way = Tween::Position(&Object(), here + Vec3{0, 10, 0}, 2).Then(this, [this] { Object().SetActive(false); });
}

// Also when the table is left: then it is free for the next one.
void UFO::OnDisable()
{
    Object().SetActive(false);
    _way.Kill();
    _attackFx->SetActive(false);
    _gunFx->SetActive(false);
    data = nullptr;
}

}
