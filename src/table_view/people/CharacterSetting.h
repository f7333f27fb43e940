#pragma once
#include "engine/animation/Animator.h"
#include "table_view/emoticons/CharEmoticon.h"

// On which occasion an avatar says something.
enum class eVoiceCharacterType {
    TYPE_NONE = 0,
    TYPE_PACKAGE = 1,
    TYPE_BLIND = 2,
    TYPE_BLIND_D = 3,
    TYPE_CHAAL = 4,
    TYPE_CHAAL_D = 5,
    TYPE_SHOW = 6,
    TYPE_IDLE2 = 7,
    TYPE_IDLE3 = 8,
    TYPE_SIDESHOW = 9,
    TYPE_WIN = 10,
    TYPE_WIN2 = 11,
    TYPE_WIN3 = 12,
    TYPE_LOSE = 13,
    TYPE_ALLIN = 14,
};

namespace Brenvik::Dalmora {

// A body that can take a seat: what it wears, how it moves and how it speaks, whoever it stands for.
class CharacterSetting final : public Component {
public:
    void Init(bool isMain, const CharParts::ItemDataIds& equipment); // another player
    void Init(bool isMain, const CharParts::ItemUIds& equipment); // the own avatar

    void SetLayers(bool isMain); // main is whoever sits in front

    void PlayVoice(eVoiceCharacterType occasion) { _currentVoiceSound->PlayVoice(int(occasion)); }
    void PlaySoundIdle(int i);
    void SetEmoticon(int id) { Emoticons().ApplyEmoticon(id, nullptr, false); }
    void SetEmoticonVoice(Ref<VoiceSound> voice) { _currentVoiceSound = voice; }
    void ResetEmoticonVoice() { _currentVoiceSound = _voiceSound; }

    Animator& Motions() const { return *Object().Get<Animator>(); }
    CharEmoticon& Emoticons() const { return *Object().Get<CharEmoticon>(); }
    SceneObject& Hand() const { return *_hand; }

    void Awake() override;
    void Update() override; // on a narrow screen the own avatar sits before its own cards, so one sees through it

private:
    bool IsSeenFromBehind() const;

    Ref<VoiceSound> _voiceSound, _currentVoiceSound; // the latter is another one below a mask
    Ref<SceneObject> _hand;
    bool _isBeforeTable = false;
};

}
