#pragma once
#include "foundation/functional/Sequence.h"
#include "foundation_ext/random/EngineRandom.h"
#include <vector>

namespace Orvo {

// Gives every item once, in any order, before any comes again. The source of chance has to outlive it.
template <class T>
class ShuffleBag {
public:
    explicit ShuffleBag(IRandom& random = EngineRandom::Instance()) : _random(&random) { }
    explicit ShuffleBag(int capacity, IRandom& random = EngineRandom::Instance()) : _random(&random)
    {
        if (capacity < 0)
            throw ArgumentOutOfRangeError("0보다 작을 수 없습니다.", "capacity", capacity);
        _bag.reserve(static_cast<std::size_t>(capacity));
    }

    // All items can come again, those drawn before too.
    void Add(T item)
    {
        _bag.push_back(std::move(item));
        _cursor = Count() - 1;
    }

    void Add(const T& item, int quantity)
    {
        if (quantity < 1)
            throw ArgumentError("추가하려는 요소의 수가 1보다 작습니다", "quantity");
        _bag.insert(_bag.end(), static_cast<std::size_t>(quantity), item);
        _cursor = Count() - 1;
    }

    T Next()
    {
        if (_bag.empty())
            throw InvalidOperationError("요소가 한 개도 없는 상태에서 호출할 수 없습니다.");
        if (_cursor < 1) {
            _cursor = Count() - 1;
            return _bag[0];
        }
        auto const last = static_cast<std::size_t>(_cursor);
        std::swap(_bag[static_cast<std::size_t>(_random->Next(_cursor + 1))], _bag[last]);
        --_cursor;
        return _bag[last];
    }

    int Count() const { return static_cast<int>(_bag.size()); }
    int Capacity() const { return static_cast<int>(_bag.capacity()); }

    // A walk draws as many items as there are at its start.
    Cursor<T> Start() { return Draws(*this, Count()); }
    auto begin() { return typename Sequence<T>::Iterator{Start()}; }
    std::default_sentinel_t end() const { return {}; }

private:
    static Cursor<T> Draws(ShuffleBag& bag, int count)
    {
        for (; count > 0; --count) {
            T const item = bag.Next();
            co_yield item;
        }
    }

    std::vector<T> _bag;
    IRandom* _random;
    int _cursor = -1; // the items up to here have not come yet
};

}
