#pragma once
#include "foundation/functional/Sequence.h"
#include <cstdint>
#include <cstdlib>
#include <vector>

// Operators that return a sequence at once and read their source only while that sequence is walked over. Whatever is
// wrong with their arguments shows at the first step of a walk. Functions may take the element alone, or the element
// and its index.
namespace Orvo::Functional {

template <class T>
void Need(const Sequence<T>& sequence, const char* name)
{
    if (!sequence)
        throw ArgumentNullError(name);
}

// A function can be missing if it is a pointer or a std::function; a lambda never is.
template <class Function>
void Need(const Function& function, const char* name)
{
    if constexpr (requires { function == nullptr; })
        if (function == nullptr)
            throw ArgumentNullError(name);
}

template <class Function, class T>
decltype(auto) Call(Function& function, const T& element, int index)
{
    if constexpr (std::invocable<Function&, const T&, int>)
        return function(element, index);
    else
        return function(element);
}

template <class Function, class T>
using ResultOf = std::remove_cvref_t<decltype(Call(std::declval<Function&>(), std::declval<const T&>(), 0))>;

inline void NeedCount(int n)
{
    if (n < 0)
        throw ArgumentError("n이 0보다 작습니다.", "n");
}

// Take and Skip hold the cursor among their parameters, which last as long as the walk.
template <class T>
Cursor<T> TakeItems(Sequence<T> source, int n, std::optional<Cursor<T>> cursor)
{
    Need(source, "source");
    NeedCount(n);
    cursor = source.Start();
    for (int i = 0; i < n && cursor->Advance(); ++i)
        co_yield cursor->Current();
}

template <class T>
Cursor<T> SkipItems(Sequence<T> source, int n, std::optional<Cursor<T>> cursor)
{
    Need(source, "source");
    NeedCount(n);
    cursor = source.Start();
    for (int i = 0; i < n; ++i)
        if (!cursor->Advance())
            co_return;
    while (cursor->Advance())
        co_yield cursor->Current();
}

template <class Source>
auto Take(Source&& source, int n)
{
    using T = ElementOf<Source>;
    return Sequence<T>::Lazy(TakeItems<T>, AsSequence(std::forward<Source>(source)), n, std::nullopt);
}

template <class Source>
auto Skip(Source&& source, int n)
{
    using T = ElementOf<Source>;
    return Sequence<T>::Lazy(SkipItems<T>, AsSequence(std::forward<Source>(source)), n, std::nullopt);
}

template <class Source>
auto Rest(Source&& source)
{
    auto const sequence = AsSequence(std::forward<Source>(source));
    Need(sequence, "source");
    return Skip(sequence, 1);
}

enum class Growth { Seen, Ignored }; // of a list during a walk

template <class T, class Predicate>
Cursor<T> FilterItems(Sequence<T> source, Predicate predicate, bool wanted, Growth growth)
{
    Need(source, "source");
    Need(predicate, "predicate");
    if (growth == Growth::Ignored)
        source = Take(source, source.ListCount());
    int index = 0;
    for (const T& element : source)
        if (Call(predicate, element, index++) == wanted)
            co_yield element;
}

template <class Source, class Predicate>
auto FilterFor(Source&& source, Predicate predicate, bool wanted)
{
    using T = ElementOf<Source>;
    auto const growth = IndexableList<std::remove_cvref_t<Source>> ? Growth::Ignored : Growth::Seen;
    return Sequence<T>::Lazy(
        FilterItems<T, Predicate>, AsSequence(std::forward<Source>(source)), predicate, wanted, growth);
}

template <class Source, class Predicate>
auto Filter(Source&& source, Predicate predicate)
{
    return FilterFor(std::forward<Source>(source), predicate, true);
}

template <class Source, class Predicate>
auto Reject(Source&& source, Predicate predicate)
{
    return FilterFor(std::forward<Source>(source), predicate, false);
}

template <class T, class Mapper>
Cursor<ResultOf<Mapper, T>> MapItems(Sequence<T> source, Mapper mapper)
{
    Need(source, "source");
    Need(mapper, "mapper");
    int index = 0;
    for (const T& element : source) {
        ResultOf<Mapper, T> const result = Call(mapper, element, index++);
        co_yield result;
    }
}

template <class Source, class Mapper>
auto Map(Source&& source, Mapper mapper)
{
    using T = ElementOf<Source>;
    return Sequence<ResultOf<Mapper, T>>::Lazy(MapItems<T, Mapper>, AsSequence(std::forward<Source>(source)), mapper);
}

template <class T, class Mapper>
Cursor<ElementOf<ResultOf<Mapper, T>>> FlatMapItems(Sequence<T> source, Mapper mapper)
{
    Need(source, "source");
    Need(mapper, "mapper");
    int index = 0;
    for (const T& element : source) {
        auto&& inner = Call(mapper, element, index++);
        for (const auto& result : inner)
            co_yield result;
    }
}

template <class Source, class Mapper>
auto FlatMap(Source&& source, Mapper mapper)
{
    using T = ElementOf<Source>;
    using Result = ElementOf<ResultOf<Mapper, T>>;
    return Sequence<Result>::Lazy(FlatMapItems<T, Mapper>, AsSequence(std::forward<Source>(source)), mapper);
}

template <class T>
Cursor<T> ConcatItems(Sequence<T> first, Sequence<T> second, const char* firstName, const char* secondName)
{
    Need(first, firstName);
    Need(second, secondName);
    for (const T& element : first)
        co_yield element;
    for (const T& element : second)
        co_yield element;
}

template <class First, class Second>
auto Concat(First&& first, Second&& second)
{
    using T = ElementOf<First>;
    return Sequence<T>::Lazy(ConcatItems<T>, AsSequence(std::forward<First>(first)),
        Sequence<T>(std::forward<Second>(second)), "first", "second");
}

// Takes one more value, or a list of them, which is read when the walk comes to it.
template <class Source, class Values>
auto Push(Source&& source, Values&& values)
{
    using T = ElementOf<Source>;
    Sequence<T> more;
    if constexpr (std::convertible_to<Values, T>)
        more = std::vector<T>{std::forward<Values>(values)};
    else
        more = std::forward<Values>(values);
    return Sequence<T>::Lazy(ConcatItems<T>, AsSequence(std::forward<Source>(source)), more, "source", "values");
}

// The size follows from the distance, the direction from the step alone: 3, 0, 1 gives 3, 4, 5.
inline Cursor<int> RangeItems(std::int64_t begin, std::int64_t end, std::int64_t step)
{
    std::int64_t const count = step ? std::abs((end - begin) / step) : 0;
    for (std::int64_t i = 0; i < count; ++i) {
        int const value = static_cast<int>(begin + i * step);
        co_yield value;
    }
}

template <class T>
Cursor<T> RepeatItems(int count, T value)
{
    for (int i = 0; i < count; ++i)
        co_yield value;
}

}
