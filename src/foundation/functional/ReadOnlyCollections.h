#pragma once
#include "foundation/Errors.h"
#include <map>
#include <vector>

// Views that show a collection without letting it be changed. They copy nothing, so later changes show through, and
// the collection has to outlive them.
namespace Orvo::Collections {

template <class Collection>
class ReadOnlyCollection {
public:
    explicit ReadOnlyCollection(const Collection* source) : _items(source)
    {
        if (!source)
            throw ArgumentNullError("source");
    }
    const Collection& Items() const { return *_items; }
    int Count() const { return static_cast<int>(_items->size()); }
    auto begin() const { return _items->begin(); }
    auto end() const { return _items->end(); }

private:
    const Collection* _items;
};

template <class T>
class ReadOnlyList : public ReadOnlyCollection<std::vector<T>> {
public:
    using ReadOnlyCollection<std::vector<T>>::ReadOnlyCollection;
    decltype(auto) operator[](int position) const { return this->Items().at(static_cast<std::size_t>(position)); }
};

}
