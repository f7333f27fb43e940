#include "engine/animation/Animator.h"
#include "engine/Layout.h"
#include "support/EngineTest.h"
#include <fstream>

class Animations : public EngineTest {
protected:
    Animations()
    {
        std::filesystem::create_directories(dataFolder / "animations");
        application.reset();
        application = std::make_unique<Application>(ApplicationSettings{dataFolder, {}});
    }

    template <class T>
    T& Show(const std::string& file, const std::string& attributes = "component='Figure'")
    {
        std::ofstream{dataFolder / "animations/test.xml"} << file;
        return *application->Scene()
                    .Add(BuildLayoutText("<panel animation='test' " + attributes
                        + "><panel name='arm' at='10 0' rotation='0 0 5' scale='2'/><panel name='sign' "
                          "alpha='0'/></panel>"))
                    .Get<T>();
    }

    void Note(Figure& figure, const std::string& operation)
    {
        figure.On(operation, &figure, [this, operation] { notes.push_back(operation); });
    }

    SceneObject& Joint(const std::string& name) { return *application->Scene().Find(name); }

    std::vector<std::string> notes;
};

using Notes = std::vector<std::string>;

static constexpr auto wave = R"(<animation>
    <motion name="wave" seconds="2">
      <joint name="arm">
        <key time="0" at="0 0" rotation="0 0 0"/>
        <key time="1" at="0 8" rotation="0 0 60" scale="1.5" ease="linear"/>
      </joint>
      <joint name="tail"><key time="0" alpha="0"/></joint>
      <call time="0" operation="Begin"/>
      <call time="1" operation="Middle"/>
      <call time="2" operation="End"/>
    </motion>
    <motion name="show"><joint name="sign"><key time="0" alpha="1"/></joint></motion></animation>)";

TEST_F(Animations, CountFromThePoseOfTheLayout)
{
    auto& figure = Show<Figure>(wave);
    figure.Play("wave");
    struct {
        double run;
        float y, angle;
    } const cases[] = {{0, 0, 5}, {0.5, 4, 35}, {0.5, 8, 65}, {3, 8, 65}};
    for (auto [run, y, angle] : cases) {
        application->Run(run, 32);
        EXPECT_FLOAT_EQ(Joint("arm").position.x, 10);
        EXPECT_FLOAT_EQ(Joint("arm").position.y, y);
        EXPECT_FLOAT_EQ(Joint("arm").rotation.z, angle);
        EXPECT_FLOAT_EQ(Joint("arm").scale.x, 3);
    }

    figure.Play("show");
    EXPECT_EQ(Joint("sign").alpha, 1);
    EXPECT_EQ(Joint("arm").rotation.z, 5) << "nothing is left of the motion before";
    figure.Stop();
    EXPECT_EQ(Joint("sign").alpha, 0);
}

TEST_F(Animations, PlayTogetherOnTwoTracks)
{
    auto& figure = Show<Figure>(wave, "component='Figure' motion='wave'");
    figure.Play("show", 1);
    application->Run(0.5, 32);
    EXPECT_EQ(Joint("sign").alpha, 1);
    EXPECT_FLOAT_EQ(Joint("arm").rotation.z, 35);
    figure.Stop();
    EXPECT_EQ(Joint("sign").alpha, 1);
    EXPECT_EQ(Joint("arm").rotation.z, 5);
}

TEST_F(Animations, EndOnceOrLoop)
{
    auto& figure = Show<Figure>(wave);
    int ends = 0;
    auto const count = [&] { ++ends; };
    for (auto operation : {"Begin", "Middle", "End"})
        Note(figure, operation);

    figure.Play("wave").Then(&figure, count);
    application->Run(1.9);
    EXPECT_EQ(ends, 0);
    application->Run(3);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(notes, (Notes{"Begin", "Middle", "End"}));

    figure.speed = 2;
    figure.Play("wave").Then(&figure, count);
    figure.Loop("wave");
    notes.clear();
    application->Run(1.6);
    EXPECT_EQ(notes, (Notes{"Begin", "Middle", "End", "Begin", "Middle"}));
    EXPECT_EQ(ends, 1) << "what was replaced has not come to its end";
}

TEST_F(Animations, FollowEachOther)
{
    auto& figure = Show<Figure>(wave);
    Note(figure, "Begin");
    figure.On("Middle", &figure, [&] { figure.Play("show").Then(&figure, [&] { figure.Loop("wave"); }); });
    figure.Play("wave");
    application->Run(1.1);
    EXPECT_EQ(notes, (Notes{"Begin", "Begin"}));
}

TEST_F(Animations, WithoutTheMotionEndAtOnce)
{
    auto& figure = Show<Figure>(wave);
    bool ended = false;
    figure.Play("no such motion").Then(&figure, [&] { ended = true; });
    EXPECT_FALSE(ended);
    application->Run(0.1);
    EXPECT_TRUE(ended);
}

TEST_F(Animations, TellWhatIsWrongWithAFile)
{
    struct {
        std::string content, fault;
    } const cases[] = {
        {"<motion name='a'><joint name='arm'><key time='0' turn='1'/></joint></motion>", "motion a: \"turn\""},
        {"<motion name='a'><joint name='arm'><key time='1' at='1 1'/><key time='0' at='1 1'/></joint></motion>",
            "out of order"},
        {"<state name='a' motion='b'/>", "no motion b"},
        {"<state name='a'><go to='b'/></state>", "no state b"},
        {"<stat name='a'/>", "stat a"},
    };
    for (auto const& [content, fault] : cases)
        try {
            Show<Figure>("<animation>" + content + "</animation>");
            ADD_FAILURE() << content;
        } catch (const std::exception& thrown) {
            EXPECT_NE(std::string{thrown.what()}.find(fault), std::string::npos) << thrown.what();
        }
}

static constexpr auto mascot = R"(<animation>
    <motion name="eat" seconds="0.5"><call time="0.2" operation="EatChip"/></motion>
    <state name="Sit"><go to="Stand" on="Stand" unless="Exchange"/></state>
    <state name="Stand"><go to="Sit" on="Sit"/></state>
    <state name="Eat" motion="eat"><go to="Sit"/></state>
    <any><go to="Eat" on="Eat"/></any></animation>)";

class States : public Animations {
protected:
    States()
    {
        for (std::string const state : {"Sit", "Stand", "Eat"}) {
            animator.At(state).enter.Add(&animator, [this, state] { notes.push_back("enter " + state); });
            animator.At(state).leave.Add(&animator, [this, state] { notes.push_back("leave " + state); });
        }
    }
    void Frame() { application->Step(0.1); }

    Animator& animator = Show<Animator>(mascot, "component='Animator'");
};

TEST_F(States, ChangeAtTheNextUpdateOnly)
{
    Frame();
    animator.SetTrigger("no such trigger");
    animator.SetTrigger("Stand");
    animator.SetTrigger("Sit");
    EXPECT_EQ(animator.State(), "Sit");
    Frame();
    EXPECT_EQ(animator.State(), "Stand");
    Frame();
    EXPECT_EQ(animator.State(), "Sit");
    Frame();
    EXPECT_EQ(animator.State(), "Sit") << "each trigger is used once";
    EXPECT_EQ(notes, (Notes{"enter Sit", "leave Sit", "enter Stand", "leave Stand", "enter Sit"}));
}

TEST_F(States, TriggersWaitUntilUsedOrReset)
{
    Frame();
    animator.SetSwitch("Exchange", true);
    animator.SetTrigger("Stand");
    application->Run(1);
    EXPECT_EQ(animator.State(), "Sit");
    animator.SetSwitch("Exchange", false);
    Frame();
    EXPECT_EQ(animator.State(), "Stand");

    animator.SetTrigger("Sit");
    animator.ResetTriggers();
    Frame();
    EXPECT_EQ(animator.State(), "Stand");
}

TEST_F(States, EndWithTheirMotion)
{
    Note(animator, "EatChip");
    animator.SetTrigger("Eat");
    application->Run(0.4);
    EXPECT_EQ(animator.State(), "Eat");
    EXPECT_EQ(notes.back(), "EatChip");
    application->Run(0.4);
    EXPECT_EQ(animator.State(), "Sit");
}

TEST_F(States, BeginAgainWhenShown)
{
    Frame();
    animator.Enter("Stand");
    Frame();
    notes.clear();
    int updates = 0;
    animator.At("Sit").update.Add(&animator, [&] { ++updates; });

    animator.Object().SetActive(false);
    animator.SetTrigger("Eat");
    Frame();
    animator.Object().SetActive(true);
    Frame();
    EXPECT_EQ(notes, Notes{"enter Sit"});
    Frame();
    EXPECT_EQ(animator.State(), "Eat") << "a trigger outlasts being hidden";
    EXPECT_EQ(updates, 0);
    application->Run(1);
    EXPECT_GT(updates, 0);
}
