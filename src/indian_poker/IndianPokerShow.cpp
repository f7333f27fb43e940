/*
 * Plays the show-down as one sequence of tweens. SetShow puts in the two faces, builds the
 * sequence anew and, with skip, jumps to its end; CloseShow stops it and hides the panel.
 */
#include "indian_poker/IndianPokerShow.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerShow> const registerIndianPokerShow{"IndianPokerShow"};

enum { cardsDrop = 10034, cardShown = 10035 };

static void PlayShowSound(int id)
{
    UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(id));
}

// It hardly moves at first, and gives away the corner before the rank.
static float Slowly(float part) { return part < 0.7f ? part * 0.45f : 0.315f + (part - 0.7f) * 0.685f / 0.3f; }

// Sets the starting pose first, since an earlier run may have stopped halfway. The slow slide goes
// from 0 to -170 in 3 seconds: after 2.1 of them Slowly gives 0.315, so the back is at about -54,
// and the last 0.9 cover the rest.
void IndianPokerShow::BuildSequence()
{
    constexpr float above = 900;
    for (auto const* card : {&_myCardRect, &_otherCardRect})
        (*card)->position.y = above;
    _backCardRect->position.y = 0;
    _backImage->alpha = 0;
    sequence = Tween::Sequence()
                   .Wait(2)
                   .Append(Tween::Fade(_backImage, 1, 0.2f).Then(this, [] { PlayShowSound(cardsDrop); }))
                   .Append(Tween::PositionY(_otherCardRect, 0, 0.1f).Ease(Easing::OutBounce))
                   .Join(Tween::PositionY(_myCardRect, 0, 0.1f).Ease(Easing::OutBounce))
                   .Wait(1)
                   .Append(Tween::PositionY(_backCardRect, -170, 3).Ease(Slowly))
                   .Wait(0.5f)
                   .Append(Tween::PositionY(_backCardRect, -2000, 0.05f))
                   .Then(this, [] { PlayShowSound(cardShown); });
}

void IndianPokerShow::SetShow(int myCardIndex, int otherCardIndex, bool skip)
{
    _myCard->sprite = ResourcesManager::Instance().GetCardImage(myCardIndex);
    _otherCard->sprite = ResourcesManager::Instance().GetCardImage(otherCardIndex);
    // Has to come before the new pose is set, or the old sequence would go on moving the same
    // cards.
    sequence.Kill();
    _panel->SetActive(true);
    BuildSequence();
    if (skip)
        sequence.Complete();
}

void IndianPokerShow::CloseShow()
{
    sequence.Kill();
    _panel->SetActive(false);
}

}
