#include "ui/widgets/SetColorGraphic.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<SetColorGraphic> const registerSetColorGraphic{"SetColorGraphic"};

}
