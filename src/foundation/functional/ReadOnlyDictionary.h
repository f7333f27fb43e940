/*
 * Adds a dictionary's lookups to the read-only view: a key can be tested, fetched or tried, and
 * the keys or values walked, straight from the viewed map.
 */
#pragma once
#include "foundation/functional/ReadOnlyCollections.h"
#include <ranges>

namespace Orvo::Collections {

template <class Map>
class ReadOnlyDictionary : public ReadOnlyCollection<Map> {
public:
    using Key = typename Map::key_type;
    using Value = typename Map::mapped_type;

    explicit ReadOnlyDictionary(const Map* source) : ReadOnlyCollection<Map>(source) { }
    bool ContainsKey(const Key& key) const { return this->Items().contains(key); }
    /* A missing key makes at throw, and nothing is inserted. */
    const Value& operator[](const Key& key) const { return this->Items().at(key); }
    bool TryGetValue(const Key& key, Value& value) const
    {
        auto const found = this->Items().find(key);
        if (found == this->end())
            return false;
        /* Assigned only on a hit, so a miss leaves the caller's value as it was. */
        value = found->second;
        return true;
    }
    auto Keys() const { return std::views::keys(this->Items()); }
    auto Values() const { return std::views::values(this->Items()); }
};

}
