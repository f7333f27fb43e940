/*
 * Moves the gauge of the title scene and opens the login scene at the end. All movements run as
 * tweens under one id, so a new one replaces the one before, and slow creeping fills the time
 * between two reports of progress.
 */
#include "engine/Scenes.h"
#include "foundation/Format.h"
#include "startup/TitleManager.h"

namespace Brenvik::Dalmora {

static constexpr const char* gageId = "assetGage";

// One movement takes the place of the one before.
Tween TitleManager::MoveGage(float to, float seconds)
{
    Tween::KillId(gageId);
    return Tween::To<float>(
        this, [this] { return _gage->Value(); }, [this](float now) { ShowGage(now); }, to, seconds)
        .Ease(Easing::Linear)
        .Id(gageId);
}

void TitleManager::ShowGage(float value)
{
    _gage->SetValue(value);
    _gagePer->SetText(Orvo::Format("{0:0.00%}", value));
}

void TitleManager::Creep() { MoveGage(0.9999f, 1000); }

void TitleManager::OnGage()
{
    ShowGage(0);
    _gage->Object().SetActive(true);
    MoveGage(0.8f, 180).Then(this, [this] { Creep(); });
}

void TitleManager::OnFakeGage()
{
    ShowGage(0);
    _gage->Object().SetActive(true);
    MoveGage(1, 0.2f).Then(this, [this] { Arrive(); });
}

void TitleManager::SetPatchGage(float value)
{
    // The gauge is not set back by a lower report: at 0.4, a report of 0.3 sends it on to 0.8 in
    // 0.4 * 225 = 90 seconds.
    float const current = _gage->Value();
    if (value >= 0.95f)
        MoveGage(value, value < 1 ? 1.5f : 1).Then(this, [this] { Arrive(); });
    else if (value >= 0.8f)
        MoveGage(0.95f, 180);
    else if (value > current)
        MoveGage(value, 3).Then(this, [this] { Creep(); });
    else
        MoveGage(0.8f, (0.8f - current) * 225).Then(this, [this] { Creep(); });
}

void TitleManager::Arrive()
{
    // LoadLoginScene sets this once the bundles are there; a gauge that runs out without them
    // opens nothing.
    if (_hasContent)
        Scenes::Load("02.Login");
}

}
