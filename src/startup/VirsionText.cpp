/*
 * Writes the client's version constant into its text field once, at Start, and does not touch it
 * afterwards.
 */
#include "data/GameDefine.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

// Shows the version of the client.
class VirsionText final : public Component {
    Field<Text> _virsion{this, "_virsion"};

    void Start() override { _virsion->SetText(GameDefine::clientVersion); }
};
static Registered<VirsionText> const registerVirsionText{"VirsionText"};

}
