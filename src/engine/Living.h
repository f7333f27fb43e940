#pragma once
#include <concepts>
#include <cstdint>
#include <stdexcept>
#include <vector>

struct Gone : std::logic_error {
    using logic_error::logic_error;
};

// Base of scene objects and components. Each has a slot whose generation tells its references whether it still lives.
class Living {
public:
    struct Slot {
        std::uint32_t generation = 0;
        bool doomed = false;
    };

    Living();
    virtual ~Living();
    Living(const Living&) = delete;
    Living& operator=(const Living&) = delete;

    bool Doomed() const { return Slots()[_slot].doomed; }
    std::uint64_t InstanceId() const { return std::uint64_t{Slots()[_slot].generation} << 32 | _slot; }
    static std::vector<Slot>& Slots();

protected:
    void Doom() { Slots()[_slot].doomed = true; }

private:
    template <class>
    friend class Ref;
    std::uint32_t _slot;
};

// Tests as none from Destroy on. Calls through it still work until the frame ends, so what runs right now can finish.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) { }
    template <class U>
    requires std::convertible_to<U*, T*> Ref(U* it) : _it(it)
    {
        if (!it)
            return;
        const Living& living = *it;
        _slot = living._slot;
        _generation = Living::Slots()[_slot].generation;
    }
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : Ref(other.InMemory() ? other._it : nullptr) { }

    bool InMemory() const { return _it && Living::Slots()[_slot].generation == _generation; }
    explicit operator bool() const { return InMemory() && !Living::Slots()[_slot].doomed; }
    T* Get() const { return *this ? _it : nullptr; }
    T* operator->() const
    {
        if (!InMemory())
            throw Gone("call through a reference to nothing");
        return _it;
    }
    T& operator*() const { return *operator->(); }
    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }

private:
    template <class>
    friend class Ref;
    T* _it = nullptr;
    std::uint32_t _slot = 0, _generation = 0;
};
