#pragma once
#include <string>
#include <typeinfo>

namespace Orvo {

std::string FullName(const std::type_info& type); // with its namespaces: "Orvo.Logging.LogManager"
std::string ShortName(const std::type_info& type);

}
