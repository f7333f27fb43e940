#pragma once
#include "engine/Handlers.h"
#include "ui/Overlay.h"
#include <concepts>

// For a request whose answer the player waits for. The loading overlay is up from the call on and goes right before the
// callback, even if the owner has gone meanwhile and hears nothing:
//     SendPacket_req_userInfo(userId, UnderOverlay{this, [this](eGameResult result) { ... }});
// Without it, a request runs in the background.
template <class Run>
class UnderOverlay {
public:
    UnderOverlay(Ref<const Living> owner, Run run) : _owner(owner), _run(std::move(run)) { }

    template <class... A>
    requires std::invocable<Run&, A...>
    operator Callback<A...>() const
    {
        return Callback<A...>{_owner, _run, [overlay = Overlay{}] { overlay.Lift(); }};
    }

private:
    Ref<const Living> _owner;
    Run _run;
};
