#pragma once
#include "table_view/people/CharParts.h"

namespace Brenvik::Dalmora {

// The place in a window where a player's figure stands (style="figureStage"). Each window's has a layer of its own, so
// that the lamp and the camera of one leave the others alone.
class StandingFigure final : public Component {
public:
    // The body of a character, undressed. One that is not there, such as -1 of a new account, is the default one.
    Ref<CharParts> OnCharacterPrefab(int avatarDataId);
    void Clear();

private:
    Ref<CharParts> _figure;
};

}
