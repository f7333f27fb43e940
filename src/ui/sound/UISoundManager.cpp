/*
 * Registers the shared player of window effects under its layout name.
 */
#include "ui/sound/UISoundManager.h"
#include "engine/Layout.h"

static Registered<UISoundManager> const registerUISoundManager{"UISoundManager"};
