/*
 * Holds the bubble's parts and the one sequence that fades it; a new sentence replaces that
 * sequence.
 */
#pragma once
#include "engine/Tween.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A speech bubble, for some seconds.
class ConversationEffect final : public Component {
public:
    enum class IfTalking { Replace, Stay };
    void OnConversation(int localId, float time, IfTalking before);

    void Awake() override { _bubble->alpha = 0; }
    void Update() override;
    // Completing jumps to the faded-out end, so a bubble cut short is not still there at the next
    // enabling.
    void OnDisable() override { sequence.Complete(); }

private:
    Field<SceneObject> _bubble{this, "_back"};
    Field<LocalizationText> _message{this, "_message"};
    OptionalField<SceneObject> _pivot{this, "_pivot"}; // the bubble follows its height
    Tween sequence;
};

}
