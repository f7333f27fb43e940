#pragma once
#include "engine/controls/Button.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// A preset of auto-play: what it is called, how it has fared, and which tables use it.
class AutoInfoSlot final : public Component {
public:
    void SetSlot(int order); // of the table for which one is chosen
    void RefrshSlot();

    void Start() override;

private:
    void Edit();
    void Reset(Ref<UIWindow> question);
    void Select();
    bool IsInUse() const; // by a running table
    void AfterAsking(bool isRunning, std::function<void()> action);

    Field<LocalizationText> _name{this, "_name"}, _dis{this, "_dis"};
    FieldList<Text> _number{this, "_number"};
    Field<Text> _winValue{this, "_winValue"}, _loseValue{this, "_loseValue"};
    Field<Button> _editButton{this, "_editButton"}, _resetButton{this, "_resetButton"},
        _selectButton{this, "_selectButton"};
    FieldList<SceneObject> _onObjects{this, "_onObjects"}; // while the table uses it
    FieldList<SceneObject> _onFlags{this, "_onFlags"}; // by the tables' orders
    int siblingIndex = 0; // the preset's number
    int oder = 0;
    bool isOn = false;
};

}
