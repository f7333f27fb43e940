#pragma once
#include <string>

namespace ConvertTime {

// A duration in its largest whole unit, such as "3H"; "-" when it is over.
std::string GetTime(int seconds);

}
