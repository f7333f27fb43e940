#include "engine/controls/FlatScene.h"
#include "engine/draw/Surface.h"
#include "foundation/logging/Debug.h"
#include "support/ScreenTest.h"

class DeveloperViews : public ScreenTest {
protected:
    // How red the middle of the picture is.
    int RedInTheMiddle()
    {
        painter.Begin(1);
        FlatScene{application->Root()}.Draw(painter);
        painter.End();
        return painter.Capture().At(80, 50)[0];
    }

    std::unique_ptr<Surface> surface = Surface::OpenOffscreen(160, 100);
    Painter painter{*surface};
};

TEST_F(DeveloperViews, ShowLinesForTheirTime)
{
    Show("<panel anchor='fill'><scene-view anchor='fill'/><camera at='0 0 10'/></panel>");
    for (bool const depthTest : {false, true}) {
        Run(0.1);
        EXPECT_EQ(RedInTheMiddle(), 0);
        // It begins behind the camera.
        Debug::DrawLine({1, 0, 30}, {-0.5f, 0, -15}, {1, 0, 0}, 0.5, depthTest);
        Run(0.4);
        EXPECT_EQ(RedInTheMiddle(), 255) << depthTest;
        Run(0.2);
    }
    EXPECT_EQ(RedInTheMiddle(), 0);
}

TEST_F(DeveloperViews, HoldTheGameUntilEnterIsPressed)
{
    application->timeScale = 2;
    Debug::Break();
    Debug::Break();
    Run(0.1);
    double const before = application->Now();
    Run(1);
    EXPECT_EQ(application->Now(), before);
    PressKey(Key::Enter);
    Run(1);
    EXPECT_NEAR(application->Now(), before + 2, 0.2);
}
