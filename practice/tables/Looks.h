#pragma once
#include "practice/tables/Cards.h"

namespace practice {

// Somebody new: a name, a picture, an avatar and what it wears.
AcNetData_UserSimpleInfo MakeUp(std::int64_t uid, Random& random);

}
