#pragma once
#include "engine/Field.h"

// A part that mostly stands on the component's own object. A layout may give another one, below it.
template <class T>
class NearField final : public OptionalField<T> {
public:
    NearField(Component* owner, const char* name) : OptionalField<T>(owner, name), _owner(*owner) { }

    T& operator*() const
    {
        if (this->Bound())
            return OptionalField<T>::operator*();
        if (auto const own = _owner.Object().template Get<T>())
            return *own;
        this->ThrowMissing();
    }
    T* operator->() const { return &**this; }

private:
    const Component& _owner;
};
