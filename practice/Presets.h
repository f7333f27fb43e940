#pragma once
#include "protocol/records/UserRecords.h"

namespace practice {

// Every account has five presets of auto-play, from careful to bold. These are their first values.
constexpr int PresetCount = 5;
void FillPreset(AcNetData_SetAutoInfo& preset, int number);
void AddPresets(AcNetData_UserInfo& user); // if it has none

}
