#pragma once
#include <string>

namespace Brenvik::Dalmora {

// A mail to the support that says already what they ask everybody.
std::string SupportMailAddress();

std::string MemorySizeText(int megabytes); // in its largest unit, such as "3.706 GB"

}
