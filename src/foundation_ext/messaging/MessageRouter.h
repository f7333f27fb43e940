#pragma once
#include "foundation/Errors.h"
#include "foundation_ext/messaging/MessageHandler.h"
#include <list>
#include <map>
#include <typeindex>
#include <vector>

namespace Orvo::Messaging {

struct IMessage { }; // marks what is meant to be routed; any type can be

// Brings messages to whoever subscribed to exactly their type, in the order of subscription:
//     router.RegisterListener(this);
//     router.Subscribe<DealtCard>(this, {this, &Seat::OnDealtCard});
//     router.Route(DealtCard{3});
class IMessageRouter {
public:
    using Listener = Ref<const Living>;

    virtual ~IMessageRouter() = default;
    virtual void RegisterListener(Listener listener) = 0;
    virtual void UnregisterListener(Listener listener) = 0; // with all its handlers
    template <class T>
    void Subscribe(Listener listener, const MessageHandler<T>& handler)
    {
        SubscribeTo(typeid(T), listener, handler);
    }
    template <class T>
    void Unsubscribe(Listener listener, const MessageHandler<T>& handler)
    {
        UnsubscribeFrom(typeid(T), listener, &handler);
    }
    template <class T>
    void Unsubscribe(Listener listener) // from every message of this type
    {
        UnsubscribeFrom(typeid(T), listener, nullptr);
    }
    template <class T>
    void Route(const T& message)
    {
        RouteTo(typeid(T), &message);
    }
    virtual void Clear() = 0;

protected:
    virtual void SubscribeTo(std::type_index type, Listener listener, const MessageHandlerBase& handler) = 0;
    virtual void UnsubscribeFrom(std::type_index type, Listener listener, const MessageHandlerBase* handler) = 0;
    virtual void RouteTo(std::type_index type, const void* message) = 0;
};

// A handler that is added while a message is on its way still gets it, one that is taken out does not. If the handler
// that is being called takes itself out, those behind it miss this message. A listener that is gone hears nothing.
class MessageRouter : public IMessageRouter {
public:
    MessageRouter() = default;
    MessageRouter(const MessageRouter&) = delete;
    MessageRouter& operator=(const MessageRouter&) = delete;
    ~MessageRouter() override { MessageRouter::Clear(); } // a message may be on its way
    void RegisterListener(Listener listener) override;
    void UnregisterListener(Listener listener) override;
    void Clear() override;

protected:
    void SubscribeTo(std::type_index type, Listener listener, const MessageHandlerBase& handler) override;
    void UnsubscribeFrom(std::type_index type, Listener listener, const MessageHandlerBase* handler) override;
    void RouteTo(std::type_index type, const void* message) override;

private:
    struct Entry;
    using Entries = std::list<std::shared_ptr<Entry>>;
    struct Entry {
        Listener listener;
        MessageHandlerBase handler;
        Entries& list;
        Entries::iterator place;
        bool isSubscribed = true;

        void TakeOut();
    };

    // Where each handler of a listener stands, so that none has to be searched for among those of others.
    struct Subscription {
        Listener listener;
        std::map<std::type_index, std::vector<std::shared_ptr<Entry>>> handlers;

        void TakeOutAll() const;
    };

    Subscription* Find(Listener listener);
    void ForgetGone();

    std::map<std::uint64_t, Subscription> _subscriptions; // by the listener's instance id
    std::map<std::type_index, Entries> _handlers;
};

}
