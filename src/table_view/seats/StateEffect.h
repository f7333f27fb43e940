#pragma once
#include "engine/controls/Box.h"
#include "engine/Tween.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// Tells what a seat did last.
class LastAction : public Component {
public:
    enum class TYPE { BLIND, CHHAL, SEEN, PACK, SIDESHOW, SHOW, ALLIN, POTBET };
    virtual void OnEffect(TYPE type, bool multiple, bool skip) = 0; // `multiple`: with the doubled stake
    virtual void OffEffect() { Object().SetActive(false); }

protected:
    static Colour ColourOf(TYPE type);
    static int SentenceOf(TYPE type);
};

// Large for a moment, then small for as long as it holds.
class StateEffect final : public LastAction {
public:
    void OnEffect(TYPE type, bool multiple, bool skip) override;
    void OnDisable() override;

private:
    OptionalField<SceneObject> _main{this, "_main"}; // the large label
    Field<SceneObject> _child{this, "_child"}; // the small one
    FieldList<LocalizationText> _labels{this, "_labels"}; // in both of them
    OptionalField<SceneObject> _x2{this, "_x2"}, _x2Big{this, "_x2Big"};
    FieldList<Box> _frame{this, "_frame"};
    OptionalField<SceneObject> _back{this, "_back"}; // only over a seat that has packed
    Tween sequence;
};

}
