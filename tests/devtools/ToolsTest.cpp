#include "devtools/Tools.h"
#include "tests/devtools/DeveloperScreenTest.h"

using ToolsList = DeveloperScreenTest;

TEST_F(ToolsList, EachScreenOpensAndLeadsBack)
{
    application->ReplaceScene(BuildLayout("tools/parts/list"));
    ASSERT_FALSE(Tools::Screens().empty());
    for (auto const& screen : Tools::Screens()) {
        Press(screen);
        Run(0.5);
        EXPECT_FALSE(Sees(screen)) << "the list is still there";
        Press("_back");
        Press(screen);
        PressBack();
        EXPECT_TRUE(Sees(screen)) << "no way back";
    }
}
