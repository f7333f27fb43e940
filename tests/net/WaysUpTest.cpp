/*
 * Checks how IfOpen() asks the server about a locked feature and then runs the action, shows a
 * message box or does neither, and that the loading overlay goes away in each case. The second
 * test checks that the listeners of After do not depend on each other.
 */
#include "engine/After.h"
#include "net/IfOpen.h"
#include "support/SessionTest.h"

using enum eGameResult;

namespace {
struct LockedFeature : SessionTest {
    void SetUp() override { ASSERT_EQ(Login(), RESULT_OK); }
    std::vector<std::string> Boxes()
    {
        std::vector<std::string> texts;
        for (auto& box : application->Root().GetBelow<Brenvik::Dalmora::MessageBoxUI>(SceneObject::Which::Active))
            texts.push_back(box->Object().Find("_message")->Get<Text>()->GetText());
        return texts;
    }
};
}

TEST_F(LockedFeature, OpensOrTellsAndNeverLeavesTheOverlay)
{
    struct Case {
        const char* name;
        bool isLocked, hasOwner;
        int copies; // of the answer
        bool opens, tells;
    } const cases[] = {
        {"open", false, true, 1, true, false},
        {"locked", true, true, 1, false, true},
        {"nobody waits", false, false, 1, false, false},
        {"silence", false, true, 0, false, true},
    };
    for (auto& [name, isLocked, hasOwner, copies, opens, tells] : cases) {
        SCOPED_TRACE(name);
        server->locked = isLocked ? std::set{eContentMainLockType::TYPE_SHOP} : std::set<eContentMainLockType>{};
        // The delay leaves time to see the overlay and to destroy the window before the answer
        // arrives. With no copies there is no answer at all, and the client has to give up by
        // itself.
        server->Befall<protocol::frontend::lobby::AcNetData_CSReq_ContentsLockCheck>(
            {.delay = 0.1, .copies = copies, .times = 1});
        auto& window = application->Scene().AddChild("window");
        bool hasOpened = false;
        IfOpen(eContentMainLockType::TYPE_SHOP, &window, [&] { hasOpened = true; });
        EXPECT_TRUE(IsLoading());
        if (!hasOwner)
            window.Destroy();
        EXPECT_TRUE(Until([&] { return !IsLoading(); }));
        EXPECT_EQ(hasOpened, opens);
        EXPECT_EQ(!Boxes().empty(), tells);
        // Closes the box of this case; otherwise "nobody waits" would still find the one from
        // "locked".
        windows->AllCloseUI();
    }
}

TEST_F(LockedFeature, AFaultOfOneWhoHearsIsNotTheNextOnes)
{
    // A type of its own gives this test a list of listeners that no other test adds to.
    struct Rang { };
    int heard = 0;
    After<Rang>().Add(facade, [](auto&) { throw std::runtime_error{"deaf"}; });
    After<Rang>().Add(facade, [&](auto&) { ++heard; });
    Announce(Rang{});
    EXPECT_EQ(heard, 1);
    // The exception ends among the recorded errors and does not leave Announce().
    EXPECT_EQ(TakeErrors().size(), 1u);
}
