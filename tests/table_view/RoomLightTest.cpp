/*
 * Checks parts of the table view that run without a server: the picture behind the table, the
 * height of the camera and effects that switch themselves off. The components are built from
 * layout text and moved on by Run, and the results are read from the scene.
 */
#include "engine/Layout.h"
#include "engine/models/Backdrop.h"
#include "support/EngineTest.h"
#include "table_view/AutoDisable.h"
#include "table_view/CameraBase.h"
#include "table_view/LevelLightmapData.h"

using namespace Brenvik::Dalmora;

class RoomLights : public EngineTest {
protected:
    RoomLights()
    {
        lights = application->Scene()
                     .Add(BuildLayoutText(
                         "<panel component='LevelLightmapData' lightingScenesNames='Room_Green Room_Royal'/>"))
                     .Get<LevelLightmapData>();
    }

    std::string Shown() const
    {
        // The names of all active pictures are joined, so one that is shown twice would appear
        // twice, and none gives an empty text.
        std::string all;
        for (auto& backdrop : application->Root().GetBelow<Backdrop>(SceneObject::Which::Active))
            all += *backdrop->picture;
        return all;
    }
    // Starts the unloading without waiting for it. A load right after it therefore overlaps with
    // it and has to win.
    void Leave(const char* room) { lights->StartRoutine(lights->UnLoadSceneCoroutine(room)); }

    LevelLightmapData* lights;
};

TEST_F(RoomLights, AreThereOnceAndUntilTheTableIsLeft)
{
    lights->LoadLightingScenario("Room_Green");
    lights->LoadLightingScenario("Room_Green");
    EXPECT_EQ(Shown(), "Room_Green_wide");
    lights->LoadLightingScenario("No_Room");
    EXPECT_EQ(Shown(), "Room_Green_wide");
    Leave("Room_Green");
    lights->LoadLightingScenario("Room_Green");
    Run(0.2);
    EXPECT_EQ(Shown(), "Room_Green_wide") << "the later call wins";
    Leave("Room_Green");
    lights->LoadLightingScenario("Room_Royal");
    Run(0.2);
    EXPECT_EQ(Shown(), "Room_Royal_wide");
    Leave("Room_Royal");
    Run(0.2);
    EXPECT_EQ(Shown(), "");
    // Counted from 0, so 1 is Room_Royal. The number stays after the room has been unloaded.
    EXPECT_EQ(lights->CurrentLightingScenario(), 1);
}

TEST_F(RoomLights, FollowTheShapeOfTheScreenAsTheCameraDoes)
{
    auto& camera = application->Scene().Add(BuildLayoutText("<camera component='CameraBase'/>"));
    lights->LoadLightingScenario("Room_Green");
    // The shapes are about 1.33, 1.6 and 2.06 wide to one high. Picture and camera must change
    // together, somewhere between the first two.
    struct {
        Vec2 screen;
        const char* picture;
        float height;
    } const cases[] = {{{1600, 1200}, "Room_Green_narrow", 2.62f}, {{1920, 1200}, "Room_Green_wide", 2.93f},
        {{2466, 1200}, "Room_Green_wide", 2.93f}};
    for (auto [screen, picture, height] : cases) {
        application->Root().size = screen;
        Run(0.1);
        EXPECT_EQ(Shown(), picture);
        EXPECT_FLOAT_EQ(camera.position.y, height);
    }
}

TEST_F(RoomLights, EffectsEndByThemselves)
{
    auto& scene = application->Scene();
    auto& holder = scene.AddChild("holder");
    auto& brief = holder.Add(BuildLayoutText("<panel component='AutoDisable' totalTime='0.5'/>"));
    auto& lasting = holder.Add(BuildLayoutText("<panel component='AutoDisable'/>"));
    // Just past the half second of the first panel. The other one has no time set and stays.
    Run(0.6);
    EXPECT_FALSE(brief.SelfActive());
    EXPECT_TRUE(lasting.SelfActive());
    holder.SetActive(false);
    EXPECT_FALSE(lasting.SelfActive()) << "it does not come back with its holder";
}
