/*
 * Keeps every subscription in two places: under its listener, and in a list for its message type
 * that sets the order of delivery. Both share one Entry, which knows its position in that list and
 * can be taken out from the listener's side without a search. A listener must be registered before
 * it can subscribe. Handlers may change the lists while RouteTo walks them, so it relies on list
 * positions that stay valid when others come or go.
 */
#include "foundation_ext/messaging/MessageRouter.h"
#include <algorithm>

namespace Orvo::Messaging {

void MessageRouter::Entry::TakeOut()
{
    // Tells a RouteTo that is calling this entry that its position is gone. An entry can be taken
    // out just once, since place is invalid afterwards.
    isSubscribed = false;
    list.erase(place);
}

void MessageRouter::Subscription::TakeOutAll() const
{
    for (auto const& [type, entries] : handlers)
        for (auto const& entry : entries)
            entry->TakeOut();
}

// One that was destroyed in this frame can still be taken out.
static std::uint64_t IdOf(Ref<const Living> listener)
{
    if (!listener.InMemory())
        throw ArgumentNullError("listener");
    return listener->InstanceId();
}

MessageRouter::Subscription* MessageRouter::Find(Listener listener)
{
    auto const found = _subscriptions.find(IdOf(listener));
    return found == _subscriptions.end() ? nullptr : &found->second;
}

void MessageRouter::ForgetGone()
{
    std::erase_if(_subscriptions, [](auto& entry) {
        bool const isGone = !entry.second.listener.InMemory();
        // The type lists own the entries too, and would keep them if only the subscription were
        // erased.
        if (isGone)
            entry.second.TakeOutAll();
        return isGone;
    });
}

void MessageRouter::RegisterListener(Listener listener)
{
    auto const id = IdOf(listener);
    ForgetGone();
    // An existing subscription is left as it is, so a second registration throws without losing
    // any handlers.
    if (!_subscriptions.try_emplace(id, Subscription{listener, {}}).second)
        throw InvalidOperationError("같은 리스너를 다시 등록할 수 없습니다.");
}

void MessageRouter::UnregisterListener(Listener listener)
{
    if (auto const subscription = Find(listener)) {
        subscription->TakeOutAll();
        _subscriptions.erase(listener->InstanceId());
    }
}

static auto Place(auto& entries, const MessageHandlerBase& handler)
{
    return std::ranges::find_if(entries, [&](auto& entry) { return entry->handler == handler; });
}

void MessageRouter::SubscribeTo(std::type_index type, Listener listener, const MessageHandlerBase& handler)
{
    auto const subscription = Find(listener);
    if (!subscription)
        throw KeyNotFoundError("등록된 리스너만 메세지를 구독할 수 있습니다.");
    if (!handler)
        throw ArgumentNullError("handler");
    auto& own = subscription->handlers[type];
    if (Place(own, handler) != own.end())
        throw InvalidOperationError("같은 메세지에 대해 동일한 핸들러를 추가할 수 없습니다.");
    auto& all = _handlers[type];
    own.push_back(std::make_shared<Entry>(Entry{listener, handler, all, all.end()}));
    // The entry learns its real position only once it is in the list; until then it holds the end.
    // Its reference to the list stays good because a map does not move its values.
    own.back()->place = all.insert(all.end(), own.back());
}

void MessageRouter::UnsubscribeFrom(std::type_index type, Listener listener, const MessageHandlerBase* handler)
{
    auto const subscription = Find(listener);
    if (!subscription)
        return;
    auto& own = subscription->handlers[type];
    // Without a handler the range is the whole vector. One that is not found gives an empty range
    // at the end, so nothing is taken out.
    auto const from = handler ? Place(own, *handler) : own.begin();
    auto const to = handler && from != own.end() ? from + 1 : own.end();
    std::for_each(from, to, [](auto& entry) { entry->TakeOut(); });
    own.erase(from, to);
}

void MessageRouter::RouteTo(std::type_index type, const void* message)
{
    auto& handlers = _handlers[type];
    for (auto next = handlers.begin(); next != handlers.end(); ++next) {
        auto const entry = *next; // outlives its call
        if (entry->listener)
            entry->handler(message);
        // The position of an entry that was taken out cannot be advanced. Returning at once also
        // lets a handler destroy the router, as only the local entry is read here.
        if (!entry->isSubscribed)
            return;
    }
}

// The lists themselves stay, for a message may be on its way through one.
void MessageRouter::Clear()
{
    for (auto& [id, subscription] : _subscriptions)
        subscription.TakeOutAll();
    _subscriptions.clear();
}

}
