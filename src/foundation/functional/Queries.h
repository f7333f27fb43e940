#pragma once
#include "foundation/Format.h"
#include "foundation/functional/CollectionExtensions.h"
#include "foundation/functional/LazyOperators.h"
#include <functional>
#include <map>
#include <set>
#include <vector>

// Operators that read their source when they are called, and functions that make functions. `None_` and `Always_` end
// in an underscore because window systems define macros of those names.
namespace Orvo::Functional {

template <class Function, class T>
concept PredicateOf = std::is_invocable_r_v<bool, Function, const T&>;

// A sequence that is there.
template <class Source>
auto Given(Source&& source)
{
    auto const sequence = AsSequence(std::forward<Source>(source));
    Need(sequence, "source");
    return sequence;
}

template <class Source>
ElementOf<Source> First(Source&& source)
{
    for (const auto& element : Given(source))
        return element;
    throw InvalidOperationError("시퀀스에 요소가 없습니다.");
}

template <class Source>
ElementOf<Source> First(Source&& source, PredicateOf<ElementOf<Source>> auto predicate)
{
    auto const sequence = Given(source);
    Need(predicate, "predicate");
    for (const auto& element : sequence)
        if (predicate(element))
            return element;
    throw InvalidOperationError("시퀀스에 일치하는 요소가 없습니다.");
}

template <class Source>
ElementOf<Source> FirstOrDefault(Source&& source, ElementOf<Source> defaultValue = {})
{
    for (const auto& element : Given(source))
        return element;
    return defaultValue;
}

template <class Source>
ElementOf<Source> FirstOrDefault(
    Source&& source, PredicateOf<ElementOf<Source>> auto predicate, ElementOf<Source> defaultValue = {})
{
    auto const sequence = Given(source);
    Need(predicate, "predicate");
    for (const auto& element : sequence)
        if (predicate(element))
            return element;
    return defaultValue;
}

template <class Source, class Result>
Result Reduce(Source&& source, Result seed, auto accumulator)
{
    auto const sequence = Given(source);
    Need(accumulator, "accumulator");
    for (const auto& element : sequence)
        seed = accumulator(std::move(seed), element);
    return seed;
}

template <class Source>
ElementOf<Source> Reduce(Source&& source, auto accumulator)
{
    auto const sequence = Given(source);
    Need(accumulator, "accumulator");
    auto cursor = sequence.Start();
    if (!cursor.Advance())
        throw InvalidOperationError("시퀀스에 요소가 없습니다.");
    auto result = cursor.Current();
    while (cursor.Advance())
        result = accumulator(std::move(result), cursor.Current());
    return result;
}

template <class Source>
bool Any(Source&& source, auto predicate)
{
    auto const sequence = Given(source);
    Need(predicate, "predicate");
    for (const auto& element : sequence)
        if (predicate(element))
            return true;
    return false;
}

template <class Source>
bool Any(Source&& source)
{
    auto const sequence = Given(source);
    return sequence.IsList() ? sequence.ListCount() > 0 : sequence.Start().Advance();
}

auto Not(auto predicate)
{
    return [predicate](const auto&... arguments) { return !predicate(arguments...); };
}

template <class Source>
bool All(Source&& source, auto predicate)
{
    auto const sequence = Given(source);
    Need(predicate, "predicate");
    return !Any(sequence, Not(predicate));
}

template <class Source>
bool None_(Source&& source, auto... predicate)
{
    return !Any(source, predicate...);
}

template <class Source>
int Count(Source&& source, auto predicate)
{
    auto const sequence = Given(source);
    Need(predicate, "predicate");
    int count = 0;
    for (const auto& element : sequence)
        count += predicate(element) ? 1 : 0;
    return count;
}

template <class Source>
int Count(Source&& source)
{
    auto const sequence = Given(source);
    return sequence.IsList() ? sequence.ListCount() : Count(sequence, [](const auto&) { return true; });
}

template <class Source>
void Each(Source&& source, auto action)
{
    auto const sequence = Given(source);
    Need(action, "action");
    int index = 0;
    for (const auto& element : sequence)
        Call(action, element, index++);
}

void Times(int count, auto action)
{
    Need(action, "action");
    for (int i = 0; i < count; ++i)
        if constexpr (std::invocable<decltype(action)&, int>)
            action(i);
        else
            action();
}

template <class Source>
auto ToList(Source&& source)
{
    std::vector<ElementOf<Source>> list;
    for (const auto& element : Given(source))
        list.push_back(element);
    return list;
}

template <class Source>
auto ToSet(Source&& source)
{
    std::set<ElementOf<Source>> set;
    for (const auto& element : Given(source))
        set.insert(element);
    return set;
}

template <class Source>
auto MapGiven(Source&& source, auto mapper)
{
    auto const sequence = Given(source);
    Need(mapper, "mapper");
    return Map(sequence, mapper);
}

template <class Source>
auto ToList(Source&& source, auto mapper)
{
    return ToList(MapGiven(source, mapper));
}

template <class Source>
auto ToSet(Source&& source, auto mapper)
{
    return ToSet(MapGiven(source, mapper));
}

template <class Source>
auto ToArray(Source&& source, auto... mapper)
{
    return ToList(source, mapper...);
}

// The comparer orders keys; two keys are equal when neither comes first.
template <class Source, class KeyMapper, class ValueMapper, class Comparer = std::less<>>
requires std::invocable < ValueMapper&, const ElementOf<Source>
& > auto ToDictionary(Source&& source, KeyMapper keyMapper, ValueMapper valueMapper, Comparer comparer = {})
{
    using T = ElementOf<Source>;
    auto const sequence = Given(source);
    Need(keyMapper, "keyMapper");
    Need(valueMapper, "valueMapper");
    std::map<ResultOf<KeyMapper, T>, ResultOf<ValueMapper, T>, Comparer> dictionary{comparer};
    for (const T& element : sequence) {
        auto key = keyMapper(element);
        Collections::Add(dictionary, {std::move(key), valueMapper(element)});
    }
    return dictionary;
}

template <class Source, class KeyMapper, class Comparer = std::less<>>
requires(!std::invocable<Comparer&, const ElementOf<Source>&>) auto ToDictionary(
    Source&& source, KeyMapper keyMapper, Comparer comparer = {})
{
    return ToDictionary(source, keyMapper, std::identity{}, comparer);
}

template <class Source>
std::string Join(
    Source&& source, std::string_view delimiter = {}, std::string_view prefix = {}, std::string_view suffix = {})
{
    std::string text{prefix};
    std::string_view between;
    for (const auto& element : Given(source)) {
        text.append(between).append(ToText(element));
        between = delimiter;
    }
    return text.append(suffix);
}

template <class Key, class Value>
auto Pair(Key key, Value value)
{
    return std::pair{std::move(key), std::move(value)};
}

auto Identity(auto value) { return value; }

auto Always_(auto value)
{
    return [value] { return value; };
}

// Turns "comes before" into a three-way comparison.
auto ToComparison(auto predicate)
{
    Need(predicate, "predicate");
    return [predicate](const auto& x, const auto& y) { return predicate(x, y) ? -1 : predicate(y, x) ? 1 : 0; };
}

// And back again: an order for sorting, sets and dictionaries.
template <class Comparison>
struct ComparisonToComparer {
    Comparison _comparison;

    int Compare(const auto& x, const auto& y) const { return _comparison(x, y); }
    bool operator()(const auto& x, const auto& y) const { return Compare(x, y) < 0; }
};

template <class Comparison>
auto ToComparer(Comparison comparison)
{
    Need(comparison, "comparison");
    return ComparisonToComparer<Comparison>{comparison};
}

}
