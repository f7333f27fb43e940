#include "progression/dururar/DururarMoveChip.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<DururarMoveChip> const registerDururarMoveChip{"DururarMoveChip"};

static constexpr float unitsASecond = 1000;

void DururarMoveChip::FlyTo(Ref<SceneObject> mascot)
{
    OnDisable();
    Object().SetActive(true);
    auto const start = _startTransform->WorldPosition(), end = mascot->WorldPosition();
    auto const seconds = std::hypot(end.x - start.x, end.y - start.y) / unitsASecond;
    for (std::size_t i = 0; i < _chips.size(); ++i) {
        auto& chip = _chips[i];
        chip.SetWorldPosition(start);
        _flights.push_back(Tween::WorldPosition(&chip, end, seconds)
                               .Ease(Easing::InOutQuad)
                               .After(0.1f * static_cast<float>(i))
                               .OnStart(this, [chip = Ref<SceneObject>{&chip}] { chip->SetActive(true); })
                               .Then(this, [chip = Ref<SceneObject>{&chip}] { chip->SetActive(false); }));
    }
}

void DururarMoveChip::OnDisable()
{
    for (auto& flight : _flights)
        flight.Kill();
    _flights.clear();
    for (auto& chip : _chips)
        chip->SetActive(false);
}

}
