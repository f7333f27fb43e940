/*
 * Checks how messages travel from a router to its subscribers, above all when subscriptions,
 * listeners or the router itself vanish on the way. Each handler call appends listener name,
 * handler number and text to one shared string, so "a1! b1! " shows both who heard and in which
 * order. A listener must be registered before it can subscribe, which SetUp does for a and b.
 */
#include "foundation_ext/messaging/MessageRouter.h"
#include <gtest/gtest.h>

using namespace Orvo::Messaging;

namespace {
struct Said : IMessage {
    std::string text;
    explicit Said(std::string text) : text(std::move(text)) { }
};
struct Shouted : Said {
    using Said::Said;
};

struct Listener : Living {
    explicit Listener(std::string name, std::string& heard) : name(std::move(name)), heard(heard) { }
    std::string name;
    std::string& heard;
    std::function<void()> meanwhile;

    void OnSaid(const Said& message) { Hear("1", message); }
    void OnSaidToo(const Said& message) { Hear("2", message); }
    void Hear(const char* handler, const Said& message)
    {
        heard += name + handler + message.text + " ";
        // The function is moved out before it is called, so it runs in the first handler reached
        // and not again in later ones.
        if (meanwhile)
            std::exchange(meanwhile, {})();
    }
};
}

class MessageRouting : public testing::Test {
protected:
    void SetUp() override
    {
        router->RegisterListener(&a);
        router->RegisterListener(&b);
        router->Subscribe<Said>(&a, {&a, &Listener::OnSaid});
        router->Subscribe<Said>(&a, {&a, &Listener::OnSaidToo});
        router->Subscribe<Said>(&b, {&b, &Listener::OnSaid});
    }

    std::string Heard()
    {
        heard.clear();
        router->Route(Said{"!"});
        return heard;
    }

    // Declared before the listeners, which keep a reference to it, and so also destroyed after
    // them.
    std::string heard;
    Listener a{"a", heard}, b{"b", heard};
    std::unique_ptr<MessageRouter> router = std::make_unique<MessageRouter>();
};

TEST_F(MessageRouting, ReachesThoseOfExactlyItsTypeInOrder)
{
    EXPECT_EQ(Heard(), "a1! a2! b1! ");
    router->Route(Shouted{"!"});
    EXPECT_EQ(heard, "a1! a2! b1! ");
    // The template argument, not the object's real type, decides who is reached: as Said the same
    // kind of message is heard, as Shouted above it was not.
    router->Route<Said>(Shouted{"?"});
    EXPECT_EQ(heard, "a1! a2! b1! a1? a2? b1? ");
}

TEST_F(MessageRouting, RefusesWhatIsThereAlreadyOrNotYet)
{
    using Orvo::InvalidOperationError;
    EXPECT_THROW(router->RegisterListener(&a), InvalidOperationError);
    EXPECT_THROW(router->Subscribe<Said>(&a, {&a, &Listener::OnSaid}), InvalidOperationError);
    Listener stranger{"s", heard};
    EXPECT_THROW(router->Subscribe<Said>(&stranger, {&a, &Listener::OnSaid}), Orvo::KeyNotFoundError);
    EXPECT_THROW(router->Subscribe<Said>(&a, {}), Orvo::ArgumentNullError);
    EXPECT_THROW(router->RegisterListener(nullptr), Orvo::ArgumentNullError);
    router->UnregisterListener(&stranger);
    // The same handler may be used again under another listener; a duplicate is refused only
    // within one listener.
    router->Subscribe<Said>(&b, {&a, &Listener::OnSaid});
    EXPECT_EQ(Heard(), "a1! a2! b1! a1! ");
}

TEST_F(MessageRouting, EndsWithTheSubscription)
{
    router->Unsubscribe<Said>(&a, {&a, &Listener::OnSaid});
    router->Unsubscribe<Said>(&a, {&a, &Listener::OnSaid});
    EXPECT_EQ(Heard(), "a2! b1! ");
    router->Unsubscribe<Said>(&b);
    EXPECT_EQ(Heard(), "a2! ");
    router->UnregisterListener(&a);
    router->RegisterListener(&a);
    EXPECT_EQ(Heard(), "");
}

TEST_F(MessageRouting, FollowsWhatHandlersChangeMeanwhile)
{
    auto const during = [this](std::function<void()> change) {
        a.meanwhile = std::move(change);
        return Heard();
    };
    // A subscription added while a message is under way still gets that message, and one removed
    // before its turn does not.
    EXPECT_EQ(during([this] { router->Subscribe<Said>(&b, {&b, &Listener::OnSaidToo}); }), "a1! a2! b1! b2! ");
    EXPECT_EQ(during([this] { router->Unsubscribe<Said>(&b, {&b, &Listener::OnSaid}); }), "a1! a2! b2! ");
    // Removing the subscription that is being called ends this round: a2 and b2 miss the message
    // but hear the next one.
    EXPECT_EQ(during([this] { router->Unsubscribe<Said>(&a, {&a, &Listener::OnSaid}); }), "a1! ");
    EXPECT_EQ(Heard(), "a2! b2! ");
    EXPECT_EQ(during([this] { router->Clear(); }), "a2! ");
    EXPECT_EQ(Heard(), "");
}

TEST_F(MessageRouting, OutlivesItsRouterAndItsListeners)
{
    auto gone = std::make_unique<Listener>("g", heard);
    router->RegisterListener(gone.get());
    router->Subscribe<Said>(gone.get(), {gone.get(), &Listener::OnSaid});
    // Registered under b, which lives on, but aimed at the listener about to die. The call must be
    // left out by the handler's target, not just by the subscriber.
    router->Subscribe<Said>(&b, {gone.get(), &Listener::OnSaid});
    gone.reset();
    EXPECT_EQ(Heard(), "a1! a2! b1! ");
    Listener next{"n", heard};
    router->RegisterListener(&next);
    // The router is destroyed inside its own Route, which must then return without going on to a2
    // or b1.
    a.meanwhile = [this] { router.reset(); };
    EXPECT_EQ(Heard(), "a1! ");
}
