#pragma once
#include "engine/Application.h"

// Who wants to hear of one kind of event. Each hears it apart, so a fault costs its own hearer only.
template <class Event>
class Hearers {
public:
    void Add(Ref<const Living> owner, std::function<void(const Event&)> hear)
    {
        _handlers.Add(owner, [owner, hear = std::move(hear)](const Event& event) {
            Application::Current().Guard(owner.Get(), [&] { hear(event); });
        });
    }
    void Tell(const Event& event) const { _handlers(event); }

private:
    Handlers<const Event&> _handlers;
};

// The way up: lower floors tell what has happened, and whoever wants to hear of it registers for its type. A notice of
// the servers is told once the client state has it.
//     After<AcNetData_SCNotify_Betting>().Add(this, [this](auto& bet) { ShowPot(bet); });
template <class Event>
Hearers<Event>& After()
{
    return Application::Current().Single<Hearers<Event>>();
}

template <class Event>
void Announce(const Event& event)
{
    auto const hearers = After<Event>(); // one may register another
    hearers.Tell(event);
}
