#include "devtools/GalleryPage.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "support/EngineTest.h"

using Layouts = EngineTest;

// Parts can name fields of the window around them, so they are built where they are used.
static bool IsUsedElsewhere(const std::string& name, const std::string& allLayouts)
{
    return name.starts_with("ui/parts/") && allLayouts.find("layout=\"" + name + "\"") != std::string::npos;
}

// Each is built and bound; what is missing or of the wrong kind is told with layout and field.
TEST_F(Layouts, AllOpen)
{
    PrepareGallery();
    auto const& assets = application->Settings().assets;
    std::string all, text;
    for (auto folder : {"ui", "scenes", "gallery", "tools"})
        for (auto const& entry : std::filesystem::recursive_directory_iterator{assets / folder / ""})
            if (entry.path().extension() == ".xml" && ReadWhole(entry.path(), text))
                all += text;
    int count = 0;
    for (auto folder : {"ui", "scenes", "gallery", "tools", "bundles/gameobject", "bundles/parts"})
        for (auto const& entry : std::filesystem::recursive_directory_iterator{assets / folder / ""}) {
            if (entry.path().extension() != ".xml")
                continue;
            ++count;
            auto name = entry.path().lexically_relative(assets).replace_extension().string();
            if (!IsUsedElsewhere(name, all)) {
                EXPECT_NO_THROW(BuildLayout(name));
            }
        }
    EXPECT_GT(count, 0);
}
