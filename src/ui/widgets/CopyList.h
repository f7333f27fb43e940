#pragma once
#include "engine/Layout.h"
#include <vector>

// Copies of a hidden template in a layout, one for each thing to show, beside the template. Those that are too many wait
// hidden for the next time.
template <class T>
class CopyList {
public:
    void Show(const T& original, const auto& things, auto fill)
    {
        std::size_t count = 0;
        for (auto const& thing : things) {
            if (count == _copies.size())
                _copies.emplace_back(&Clone(original, *original.Object().Parent()));
            auto& copy = *_copies[count++];
            copy.Object().SetActive(true); // so that it is awake when it is filled
            fill(copy, thing);
        }
        for (; count < _copies.size(); ++count)
            _copies[count]->Object().SetActive(false);
    }
    void Hide()
    {
        for (auto& copy : _copies)
            copy->Object().SetActive(false);
    }
    auto begin() const { return _copies.begin(); }
    auto end() const { return _copies.end(); }
    T& operator[](std::size_t index) const { return *_copies.at(index); }

private:
    std::vector<Ref<T>> _copies;
};
