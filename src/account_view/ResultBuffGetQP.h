#pragma once
#include "engine/controls/Image.h"
#include "engine/Tween.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

// The part of a result window that counts the points from a boost. The window's close button comes when it is done.
class ResultBuffGetQP final : public Component {
public:
    void OnEffect(std::int64_t value);
    void OnDisable() override;

private:
    void Build();

    Field<SceneObject> _frontIcon{this, "_frontIcon"}, _obj{this, "_obj"}; // _obj: what comes to light first
    Field<Image> _backIcon{this, "_backIcon"};
    Field<Numbering> _qPValue{this, "_qPValue"};
    Field<SceneObject> _closeButton{this, "_closeButton"};
    bool isInit = false;
    std::int64_t value = 0;
    Tween sequence;
};

}
