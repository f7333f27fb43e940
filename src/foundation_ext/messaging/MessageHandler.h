/*
 * Hides a listener's type and its member function behind a call that takes an untyped pointer, so
 * that handlers for different message types can be kept side by side. MessageHandler<T> builds the
 * typed binding; the base holds it as a shared constant, so copies of a handler share one binding.
 * The cast back to T is unchecked: the caller must pass a message of the very T that the handler
 * was made for.
 */
#pragma once
#include "engine/Living.h"
#include <functional>
#include <memory>

namespace Orvo::Messaging {

// An object and its member function that takes a message. Two of them are the same when both are.
class MessageHandlerBase {
public:
    explicit operator bool() const { return _bound != nullptr; }
    // Needs a handler that is set, for an empty one has no binding to call.
    void operator()(const void* message) const { _bound->Call(message); } // nothing, once the object is gone
    friend bool operator==(const MessageHandlerBase& a, const MessageHandlerBase& b)
    {
        // Copies share a binding and two empty handlers share null, so only separate bindings need
        // the closer look.
        return a._bound == b._bound || (a && b && a._bound->IsSame(*b._bound));
    }

protected:
    struct Bound {
        virtual ~Bound() = default;
        virtual void Call(const void* message) const = 0;
        virtual bool IsSame(const Bound& other) const = 0;
    };
    MessageHandlerBase() = default;
    explicit MessageHandlerBase(std::shared_ptr<const Bound> bound) : _bound(std::move(bound)) { }

private:
    std::shared_ptr<const Bound> _bound;
};

template <class T>
class MessageHandler : public MessageHandlerBase {
    template <class Object, class Function>
    struct BoundTo final : Bound {
        BoundTo(Ref<Object> object, Function function) : object(object), function(function) { }

        void Call(const void* message) const override
        {
            if (object)
                std::invoke(function, *object, *static_cast<const T*>(message));
        }
        bool IsSame(const Bound& other) const override
        {
            // Gives null if the other binding has a different object, function or message type.
            auto const it = dynamic_cast<const BoundTo*>(&other);
            return it && it->object == object && it->function == function;
        }

        Ref<Object> object;
        Function function;
    };

public:
    MessageHandler() = default; // none
    template <class Object, class Function>
    requires std::invocable<Function, Object&, const T&> MessageHandler(Object* object, Function function)
        : MessageHandlerBase(std::make_shared<const BoundTo<Object, Function>>(object, function))
    {
    }
};

}
