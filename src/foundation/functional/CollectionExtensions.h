#pragma once
#include "foundation/functional/ReadOnlyDictionary.h"
#include <algorithm>
#include <concepts>

// What the standard lists and maps lack.
namespace Orvo::Collections {

template <class T>
void Swap(std::vector<T>& list, int x, int y)
{
    std::swap(list.at(x), list.at(y));
}

// Removes in constant time: the last element takes the free place.
template <class T>
void RemoveAtSwap(std::vector<T>& list, int index)
{
    if (index < 0 || index >= static_cast<int>(list.size()))
        throw ArgumentOutOfRangeError("유효한 범위가 아닙니다.", "index", index);
    if (index + 1 < static_cast<int>(list.size()))
        list[index] = std::move(list.back());
    list.pop_back();
}

// The first place of an item, or -1.
int IndexOf(const auto& list, const auto& item)
{
    auto const found = std::find(list.begin(), list.end(), item);
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

template <class T>
bool RemoveSwap(std::vector<T>& list, const T& item)
{
    int const index = IndexOf(list, item);
    if (index < 0)
        return false;
    RemoveAtSwap(list, index);
    return true;
}

template <class Map>
void Add(Map& map, typename Map::value_type pair)
{
    if (!map.insert(std::move(pair)).second)
        throw ArgumentError("the key is there already", "key");
}

template <class Map>
void Swap(Map& map, const typename Map::key_type& x, const typename Map::key_type& y)
{
    std::swap(map.at(x), map.at(y));
}

// Either a value or a function that makes one, called only when it is needed.
template <class Value>
Value Made(auto& valueOrFactory)
{
    if constexpr (std::invocable<decltype(valueOrFactory)>)
        return valueOrFactory();
    else
        return valueOrFactory;
}

template <class Map, class Default = typename Map::mapped_type>
typename Map::mapped_type GetOrDefault(const Map& map, const typename Map::key_type& key, Default otherwise = {})
{
    auto const found = map.find(key);
    return found == map.end() ? Made<typename Map::mapped_type>(otherwise) : found->second;
}

template <class Map, class... Default>
auto GetOrDefault(const ReadOnlyDictionary<Map>& map, const typename Map::key_type& key, Default... otherwise)
{
    return GetOrDefault(map.Items(), key, std::move(otherwise)...);
}

template <class Map>
typename Map::mapped_type& GetOrAdd(Map& map, const typename Map::key_type& key, auto valueOrFactory)
{
    auto const found = map.find(key);
    if (found != map.end())
        return found->second;
    return map.emplace(key, Made<typename Map::mapped_type>(valueOrFactory)).first->second;
}

}
