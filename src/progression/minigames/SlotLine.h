#pragma once
#include "engine/Handlers.h"
#include "progression/minigames/SlotSymbol.h"
#include <array>

namespace Brenvik::Dalmora {

// A drum of the slot machine. It always comes to rest in one place, and the symbols change while its faces pass behind.
// Faces 0 to 2 are in view then: below, in the middle, above.
class SlotLine final : public Component {
public:
    void StartMove();
    void SetIndex(int above, int middle, int below); // what it shows in the end
    void StopMove(bool isWild); // the last drum takes longer after two jokers
    void FastMove(); // and then turns once more
    void StopAtOnce(); // and tells nobody

    void SetDisable(bool flag) { _disable->SetActive(flag); }
    void OnSymbol(int face) { _slotSymbols[static_cast<std::size_t>(face)].OnSymbol(false); }
    void ResetSymbol();

    void OnFinished(Ref<const Living> owner, std::function<void()> run) { _finished.Add(owner, std::move(run)); }

    void Awake() override;
    void OnDisable() override;

private:
    void Turn(float degrees, float seconds);
    void ChangePassing();
    void Pass(std::size_t face);
    void ComeToRest();

    Setting<int> _order{this, "order"}; // among the drums, from 0
    Field<SceneObject> _slotLine{this, "_slotLine"}; // turns down by a positive angle
    FieldList<SlotSymbol> _slotSymbols{this, "_slotSymbols"};
    Field<SceneObject> _disable{this, "_disable"}; // lies over the drum while a win is shown

    std::array<int, 3> index{};
    std::array<bool, 3> _isSet{}; // these faces have their result
    float totalTime = 0; // since it began to stop
    float _angle = 0; // at the last frame
    Tween _movement;
    Handlers<> _finished;
};

}
