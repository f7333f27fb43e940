#pragma once
#include "engine/animation/Animator.h"
#include "engine/controls/Button.h"
#include "engine/sound/AudioSource.h"
#include "engine/Routine.h"
#include "engine/Watch.h"
#include "progression/dururar/DururarMoveChip.h"
#include "table_view/seats/ConversationEffect.h"

namespace Brenvik::Dalmora {

// The mascot. It lives on the panel that this stands on, walks about in it and, in the lobby, flies. It eats tips, shows
// the next exchange that the player can afford, and brings the gifts of the servers one after the other.
class Dururar final : public Component {
public:
    void Awake() override;
    void Start() override;
    void OnEnable() override;
    void Update() override;
    void OnDisable() override;

private:
    enum class STATE { WAIT, SIT, STAND, RIDE, WALK, EAT };
    // What keeps it from passing its time. From the tip on, only a gift comes in between.
    enum class Task { None, Move, Eat, Settle, Gift };

    // What it does by itself: each of these states of the animator waits for one of three times.
    void Idle(const char* animatorState, STATE idle);
    void EnterIdle(STATE idle);
    void PassTime();
    void ChangePosture();
    void Walk();
    void GoToWalk();
    void Ride();
    void Landing();
    void Settle(); // while nobody is there

    void Turn(float angle, float seconds);
    void MoveTo(Vec2 place, std::function<void()> then, float unitsASecond);
    void StopMoves();
    void OnGround(std::function<void()> action); // lands first if it flies
    void Say(int sentence, float seconds);

    void Tip();
    void EatChip();
    void CheckDururar(); // brings the first gift that waits
    Routine TalkFirst(int id);
    void SayTextOf(int id);
    void EventTrigger(int id);
    void OnGachaEvent();
    void EndGift();
    void HideGifts();

    void WatchExchange();
    void ShowSign(bool isShown);
    void OpenWallet();

    Setting<bool> _inGame{this, "inGame"}; // at a table, where it stays on the ground
    Field<SceneObject> _transform{this, "_transform"};
    Field<Button> _tipButton{this, "_tipButton"};
    Field<DururarMoveChip> _moveChip{this, "_moveChip"};
    Field<ConversationEffect> _conversationEffect{this, "_conversationEffect"};
    Field<AudioSource> _audioSource{this, "_audioSource"};
    // Of the figure, by their names
    Ref<Animator> _animator;
    Ref<Button> _payTMButton; // lies over its sign
    Ref<Text> _valueText; // and tells what it offers
    Ref<SceneObject> _chip, _giftBox, _effect, _chipEffect;

    STATE state = STATE::SIT;
    Task _task = Task::None;
    float totalTime = 0, moveTime = 0, waitTime = 0, changeTime = 0;
    bool _isResting = false; // nobody sees it
    std::function<void()> _onGround; // what it does once it has landed
    Tween _movement, _turning;

    bool _isCalled = false; // to look whether a gift waits, once it is seen
    int dataId = 0; // the gift that it brings, until the servers have answered
    RoutineHandle _talking;
    WatchGroup disposalbles;
};

}
