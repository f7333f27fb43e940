#include "foundation/TypeName.h"
#include <cstdlib>
#include <cxxabi.h>
#include <memory>

namespace Orvo {

std::string FullName(const std::type_info& type)
{
    int fault = 0;
    std::unique_ptr<char, decltype(&std::free)> const plain{
        abi::__cxa_demangle(type.name(), nullptr, nullptr, &fault), std::free};
    std::string name = fault ? type.name() : plain.get();
    for (auto at = name.find("::"); at != name.npos; at = name.find("::", at))
        name.replace(at, 2, ".");
    return name;
}

std::string ShortName(const std::type_info& type)
{
    auto const name = FullName(type);
    return name.substr(name.rfind('.') + 1);
}

}
