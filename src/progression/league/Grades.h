#pragma once

namespace Brenvik::Dalmora {

constexpr int GradeCount = 6; // of leagues

}
