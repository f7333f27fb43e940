/*
 * Records the order in which objects and components are woken, enabled, started, disabled and
 * destroyed, and compares it with a written trace. Components append to one shared string, which
 * the tests read and empty between steps, so each expectation covers only what happened since the
 * last one. Waking and enabling come at once, starting waits for a frame, and a destroyed object
 * gets its last hooks when the frame ends. Further tests cover faults in hooks, handler lists,
 * changes of scene and parent, and the order in which an application ends.
 */
#include "engine/Handlers.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "support/EngineTest.h"
#include <fstream>

namespace {
// Lives outside the fixture because components and singles still write to it while the application
// is torn down.
std::string trace;

// Writes the object's name and the hook, as in "child.awake ". Tests derive from it to act inside
// one hook; a hook they override without Say leaves no word in the trace.
struct Tracer : Component {
    void Say(const char* what) { trace += Object().name + "." + what + " "; }
    void Awake() override { Say("awake"); }
    void OnEnable() override { Say("enable"); }
    void Start() override { Say("start"); }
    void OnDisable() override { Say("disable"); }
    void OnDestroy() override { Say("destroy"); }
    void OnApplicationQuit() override { Say("quit"); }
};

struct Life : EngineTest {
    // Tearing down the test before may have left words of its own hooks.
    Life() { trace.clear(); }
    std::string Trace() { return std::exchange(trace, {}); }
    SceneObject& Scene() { return application->Scene(); }
};
}

TEST_F(Life, HooksComeInOrderAndOnlyOnAnEffectiveChange)
{
    auto& parent = Scene().AddChild("parent");
    parent.SetActive(false);
    auto& child = parent.AddChild("child");
    child.Add<Tracer>();
    Run(0.1);
    EXPECT_EQ(Trace(), "") << "nothing awakes while hidden";

    parent.SetActive(true);
    EXPECT_EQ(Trace(), "child.awake child.enable ");
    Run(0.1);
    EXPECT_EQ(Trace(), "child.start ");
    // Only the first of these three calls changes whether the child is effectively active. Its own
    // switch is turned while the parent hides it, and the parent returns while the child is still
    // off, so neither calls a hook.
    parent.SetActive(false);
    child.SetActive(false);
    parent.SetActive(true);
    EXPECT_EQ(Trace(), "child.disable ");
    child.SetActive(true);
    Run(0.1);
    EXPECT_EQ(Trace(), "child.enable ") << "it starts once";
}

TEST_F(Life, WhatIsDestroyedIsNobodyAtOnceAndEndsWithTheFrame)
{
    auto& object = Scene().AddChild("a");
    Ref<Tracer> const tracer = &object.Add<Tracer>();
    Run(0.1);
    Trace();
    object.Destroy();
    // A second Destroy must be harmless and must not bring the last hooks twice.
    object.Destroy();
    EXPECT_FALSE(tracer);
    EXPECT_TRUE(Scene().Children().empty());
    // The reference counts as empty already, yet the component exists until the frame ends, so
    // code in the middle of a call can finish. After that the same access throws Gone.
    tracer->Say("still callable");
    EXPECT_EQ(Trace(), "a.still callable ");
    Run(0.1);
    EXPECT_EQ(Trace(), "a.disable a.destroy ");
    EXPECT_THROW(tracer->Awake(), Gone);
}

TEST_F(Life, AnObjectMayHideOrDestroyItselfInItsOwnHooks)
{
    struct Hides : Tracer {
        void OnEnable() override
        {
            Say("enable");
            Object().SetActive(false);
        }
    };
    struct Ends : Tracer {
        void Start() override { Object().Destroy(); }
        // A local struct cannot reach the fixture's members, so it asks for the current
        // application. The scene has to accept a new object while it is clearing away an old one.
        void OnDestroy() override { Application::Current().Scene().AddChild("heir").Add<Tracer>(); }
    };
    // The object hides itself during Add, so the child given to it afterwards is never woken.
    Scene().AddChild("a").Add<Hides>().Object().AddChild("below").Add<Tracer>();
    EXPECT_EQ(Trace(), "a.awake a.enable a.disable ");
    Scene().AddChild("b").Add<Ends>();
    Run(0.1);
    // There is no "b.start" or "b.destroy" because Ends overrides both without Say. The heir, born
    // while b was cleared away, still starts within the same Run.
    EXPECT_EQ(Trace(), "b.awake b.enable b.disable heir.awake heir.enable heir.start ");
}

TEST_F(Life, ComponentsMayBeTakenOutInHooks)
{
    // Takes a component out of the list that is being walked at that moment.
    struct Removes : Tracer {
        void OnEnable() override { Object().Destroy(*this); }
    };
    struct Duplicate : Tracer {
        void Awake() override { Object().Destroy(); }
    };
    struct Clears : Tracer {
        void OnDestroy() override { Object().Destroy(*Object().Components().back()); }
    };
    auto& a = Scene().AddChild("a");
    a.SetActive(false);
    a.Add<Removes>();
    a.Add<Tracer>();
    a.SetActive(true);
    // Both components awake before either is enabled. Removes then leaves silently, and the Tracer
    // behind it still gets its enable.
    EXPECT_EQ(Trace(), "a.awake a.awake a.enable ") << "the next one is not passed over";
    Run(0.1);
    Trace();

    auto& b = Scene().AddChild("b");
    b.SetActive(false);
    b.Add<Duplicate>();
    b.Add<Tracer>();
    b.SetActive(true);
    Run(0.1);
    // The single destroy belongs to Duplicate, which was woken but never enabled and so has no
    // disable. The Tracer was never woken and therefore gets no hook at all.
    EXPECT_EQ(Trace(), "b.destroy ") << "what is destroyed wakes nobody more";

    auto& c = Scene().AddChild("c");
    c.Add<Clears>();
    c.Add<Tracer>();
    Run(0.1);
    Trace();
    c.Destroy();
    Run(0.1);
    // Both are disabled first. Clears then destroys the Tracer from its own OnDestroy, which it
    // does without a word, and the Tracer must not be ended a second time when its turn comes.
    EXPECT_EQ(Trace(), "c.disable c.disable c.destroy ") << "each ends once";
}

TEST_F(Life, AFaultCostsOnlyItsOwnCall)
{
    struct Faulty : Component {
        int frames = 0;
        void Update() override
        {
            // Counted before the throw, so it shows that a component that fails is still called in
            // the next frame.
            ++frames;
            throw std::runtime_error("oops");
        }
    };
    auto& faulty = Scene().AddChild("a").Add<Faulty>();
    application->Step(0.1);
    application->Step(0.1);
    EXPECT_EQ(faulty.frames, 2);
    EXPECT_EQ(TakeErrors(), (std::vector<std::string>{"a: oops", "a: oops"}));
}

TEST_F(Life, HandlersRunOverTheListAsItWas)
{
    auto& owner = Scene().AddChild("owner");
    auto& other = Scene().AddChild("other");
    Handlers<int> all, second;
    second.Add(&other, [](int) { trace += "second "; });
    all.Add(&owner, [&](int value) {
        trace += "first" + std::to_string(value) + " ";
        // Takes out a handler while the list is being called. The running call still reaches it,
        // giving "first1 second", and only the next call goes without. Taking it out again when it
        // is no longer there does no harm.
        all -= second;
    });
    all += second;
    all(1);
    all(2);
    EXPECT_EQ(Trace(), "first1 second first2 ");
    all += second;
    other.Destroy();
    Run(0.1);
    // The call would still reach second although first removes it, so its silence comes from its
    // destroyed owner alone.
    all(3);
    EXPECT_EQ(Trace(), "first3 ") << "silent, for its owner is gone";
}

TEST_F(Life, ANewSceneTakesTheOldOnesPlaceButNotWhatWasKept)
{
    Scene().AddChild("old").Add<Tracer>();
    auto& kept = Scene().AddChild("kept");
    kept.Add<Tracer>();
    application->Keep(kept);
    EXPECT_EQ(Trace(), "old.awake old.enable kept.awake kept.enable ") << "keeping moves it without any hook";
    // Built outside the application, so its components sleep until the scene is put in place, and
    // that happens only after the old one has been disabled and destroyed.
    auto next = std::make_unique<SceneObject>("next");
    next->AddChild("new").Add<Tracer>();
    application->ReplaceScene(std::move(next));
    EXPECT_EQ(Trace(), "old.disable old.destroy new.awake new.enable ");
    application.reset();
    // The end goes in three rounds over everything, quit, disable and destroy, with what was kept
    // ahead of the scene in each.
    EXPECT_EQ(Trace(), "kept.quit new.quit kept.disable new.disable kept.destroy new.destroy ");
}

TEST_F(Life, ReparentingKeepsTheWorldPoseWhenAsked)
{
    auto& a = Scene().AddChild("a");
    a.position = {100, 50};
    a.rotation = {0, 0, 90};
    a.scale = {2, 2, 2};
    auto& b = a.AddChild("b");
    // In the world b lies 10 * 2 = 20 units from a, in the direction a is turned. Under the scene
    // it has to carry the turn of 90 and the scale of 2 itself.
    b.position = {10, 0};
    auto const before = b.WorldPosition();
    b.SetParent(Scene(), Pose::KeepWorld);
    EXPECT_LT((b.WorldPosition() - before).Length(), 0.01f);
    EXPECT_NEAR(b.rotation.z, 90, 0.01);
    EXPECT_NEAR(b.scale.x, 2, 0.01);
    // The scene already holds b, so this would close a circle.
    EXPECT_THROW(Scene().SetParent(b), std::logic_error);
}

TEST_F(Life, AFlatObjectStaysWhereItIsSeen)
{
    struct Looks : Component {
        Vec3 seen;
        // Notes the place at the moment of waking, which shows whether the object was put right
        // before its hooks ran.
        void OnEnable() override { seen = Object().WorldPosition(); }
    };
    auto& hidden = Scene().AddChild("hidden");
    hidden.SetActive(false);
    hidden.size = {400, 300};
    hidden.position = {50, 20};
    hidden.scale = {-2, 2, 2};
    auto& object = hidden.AddChild("object");
    // The anchors tie the area to the parent's size. A move from 400 by 300 to 1000 by 80 would
    // therefore stretch it unless its own size is worked out anew.
    object.anchorMin = {0, 0.5f};
    object.anchorMax = {1, 1};
    object.pivot = {0, 1};
    object.rotation = {0, 0, 30};
    // Two opposite corners in the world catch a wrong size, turn or mirroring that the position
    // alone would not show.
    auto const corners = [&] {
        auto const area = object.Area();
        return std::pair{
            object.World().Point(area * object.pivot * -1), object.World().Point(area * (Vec2{1, 1} - object.pivot))};
    };
    auto const before = corners();
    auto& looks = object.Add<Looks>();
    auto& other = Scene().AddChild("other");
    other.size = {1000, 80};
    object.SetParent(other, Pose::KeepWorld);
    EXPECT_LT((corners().first - before.first).Length(), 0.01f);
    EXPECT_LT((corners().second - before.second).Length(), 0.01f);
    EXPECT_LT((looks.seen - object.WorldPosition()).Length(), 0.01f) << "it awakes in its place";
}

TEST_F(Life, SinglesMayUseThoseBeforeThemToTheEnd)
{
    struct Book {
        std::string text;
        ~Book() { trace += text + '.'; }
    };
    struct Writer {
        // Asking for Book here makes it exist before Writer is finished. Singles end in reverse
        // order, so the destructor of Writer can still add "end" before Book writes its text to
        // the trace.
        Writer() { Application::Current().Single<Book>(); }
        ~Writer() { Application::Current().Single<Book>().text += "end"; }
    };
    application->Single<Writer>();
    application->Single<Book>().text = "begin ";
    application.reset();
    EXPECT_EQ(Trace(), "begin end.");
}

TEST_F(Life, AnotherSceneMayBeWantedWhileOneIsLoading)
{
    auto const scene = [this](const std::string& name) {
        std::filesystem::create_directories(dataFolder / "scenes");
        std::ofstream{dataFolder / "scenes" / (name + ".xml")} << "<" << name << "/>";
    };
    scene("first");
    scene("second");
    // The old application has to be gone before the next is made; assigning alone would construct
    // the new one while the old still lives.
    application.reset();
    application = std::make_unique<Application>(ApplicationSettings{dataFolder, dataFolder});
    auto const first = Scenes::Load("first");
    // Holds the loaded scene back, so its progress stops at 0.9 until another load gives it up.
    first->activationAllowed = false;
    Run(0.2);
    EXPECT_FLOAT_EQ(first->Progress(), 0.9f);
    auto const second = Scenes::Load("second");
    EXPECT_TRUE(first->HasFailed()) << "nobody waits for it for ever";
    Run(0.2);
    EXPECT_TRUE(second->IsDone() && !second->HasFailed());
    EXPECT_EQ(Scenes::Active(), "second");
    EXPECT_EQ(application->Scene().name, "second");

    auto const none = Scenes::Load("none");
    Run(0.2);
    EXPECT_TRUE(none->HasFailed());
    EXPECT_EQ(Scenes::Active(), "second");
    // The one error of the whole test is the scene that does not exist; giving up the first load
    // is not reported as one.
    EXPECT_EQ(TakeErrors().size(), 1u);
}
