#include "ui/eGameUI.h"
#include <algorithm>
#include <array>

namespace Brenvik::Dalmora {

// The compiler writes the member's name into the function's: "... gameUI = Brenvik::Dalmora::eGameUI::Option_UI; ...".
template <eGameUI gameUI>
static constexpr std::string_view MemberName()
{
    std::string_view text = __PRETTY_FUNCTION__;
    text.remove_prefix(text.find("gameUI = "));
    text = text.substr(0, text.find_first_of(";]"));
    return text.substr(text.rfind(':') + 1);
}

template <int... numbers>
static constexpr auto MemberNames(std::integer_sequence<int, numbers...>)
{
    return std::array{MemberName<eGameUI{numbers}>()...};
}

// There is room for more of them; what is no member yet is named by its number.
static constexpr auto names = MemberNames(std::make_integer_sequence<int, 256>{});

std::string NameOf(eGameUI gameUI) { return std::string{names.at(static_cast<std::size_t>(gameUI))}; }

std::optional<eGameUI> WindowNamed(std::string_view name)
{
    auto const found = std::ranges::find(names, name);
    if (found == names.end())
        return {};
    return static_cast<eGameUI>(found - names.begin());
}

}
