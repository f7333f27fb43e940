/*
 * Registers a window that adds nothing to what UIWindow does.
 */
#include "engine/Layout.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

namespace {
class RulesUI final : public UIWindow { };
}
static Registered<RulesUI> const registerRulesUI{"RulesUI"};

}
