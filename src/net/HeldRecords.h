#pragma once
#include <algorithm>
#include <memory>
#include <vector>

// For a list that was asked for anew: a record that a screen may hold stays the same one, with its new values.
template <class Info>
void KeepHeld(const std::vector<std::shared_ptr<Info>>& held, std::vector<std::shared_ptr<Info>>& news)
{
    for (auto& info : news) {
        auto const known = std::ranges::find_if(held, [&](auto& old) { return old->_uId == info->_uId; });
        if (known == held.end())
            continue;
        **known = *info;
        info = *known;
    }
}
