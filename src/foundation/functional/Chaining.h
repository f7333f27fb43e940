#pragma once
#include "foundation/functional/Queries.h"

namespace Orvo {

// Lets operators follow one another:
//     Functional::Chain(names).Filter(missing).Join(", ")
// It holds no results: each query runs the whole chain again.
template <class T>
class Chaining : public Sequence<T> {
public:
    Chaining() = default;
    explicit Chaining(Sequence<T> source) : Sequence<T>(std::move(source)) { Functional::Need(Source(), "source"); }

    auto Map(auto mapper) const { return Wrap(Functional::Map(Source(), mapper)); }
    auto FlatMap(auto mapper) const { return Wrap(Functional::FlatMap(Source(), mapper)); }
    Chaining Filter(auto predicate) const { return Wrap(Functional::Filter(Source(), predicate)); }
    Chaining Reject(auto predicate) const { return Wrap(Functional::Reject(Source(), predicate)); }
    Chaining Take(int n) const { return Wrap(Functional::Take(Source(), n)); }
    Chaining Skip(int n) const { return Wrap(Functional::Skip(Source(), n)); }
    Chaining Rest() const { return Wrap(Functional::Rest(Source())); }
    Chaining Concat(Sequence<T> other) const { return Wrap(Functional::Concat(Source(), other)); }
    template <class Values>
    Chaining Push(Values&& values) const
    {
        return Wrap(Functional::Push(Source(), std::forward<Values>(values)));
    }

    T First(auto... predicate) const { return Functional::First(Source(), predicate...); }
    T FirstOrDefault(auto... arguments) const { return Functional::FirstOrDefault(Source(), arguments...); }
    auto Reduce(auto... arguments) const { return Functional::Reduce(Source(), arguments...); }
    bool All(auto predicate) const { return Functional::All(Source(), predicate); }
    bool Any(auto... predicate) const { return Functional::Any(Source(), predicate...); }
    bool None_(auto... predicate) const { return Functional::None_(Source(), predicate...); }
    int Count(auto... predicate) const { return Functional::Count(Source(), predicate...); }
    void Each(auto action) const { Functional::Each(Source(), action); }
    auto ToArray(auto... mapper) const { return Functional::ToArray(Source(), mapper...); }
    auto ToList(auto... mapper) const { return Functional::ToList(Source(), mapper...); }
    auto ToSet(auto... mapper) const { return Functional::ToSet(Source(), mapper...); }
    auto ToDictionary(auto... arguments) const { return Functional::ToDictionary(Source(), arguments...); }
    std::string Join(auto... texts) const { return Functional::Join(Source(), texts...); }

private:
    const Sequence<T>& Source() const { return *this; }

    template <class Result>
    static Chaining<Result> Wrap(Sequence<Result> sequence)
    {
        return Chaining<Result>{std::move(sequence)};
    }
};

}

namespace Orvo::Functional {

template <class Source>
auto Chain(Source&& source)
{
    return Chaining<ElementOf<Source>>{AsSequence(std::forward<Source>(source))};
}

template <class T>
inline const std::vector<T> EmptyOf;

template <class T>
Chaining<T> Empty()
{
    return Chaining<T>{EmptyOf<T>};
}

template <class T>
Chaining<T> Construct(T value)
{
    return Empty<T>().Push(std::move(value));
}

template <class T>
Chaining<T> Construct(const std::vector<T>& values)
{
    return Empty<T>().Push(values);
}

template <class T>
Chaining<T> Construct(std::vector<T>&& values)
{
    return Empty<T>().Push(std::move(values));
}

inline Chaining<int> Range(int begin, int end, int step = 1)
{
    return Chaining<int>{Sequence<int>::Lazy(RangeItems, begin, end, step)};
}

inline Chaining<int> Range(int end) { return Range(0, end); }

template <class T>
Chaining<T> Repeat(int count, T value)
{
    return Chaining<T>{Sequence<T>::Lazy(RepeatItems<T>, count, value)};
}

}
