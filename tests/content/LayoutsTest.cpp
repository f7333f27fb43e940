#include "devtools/GalleryPage.h"
#include "engine/Layout.h"
#include "support/EngineTest.h"

using Layouts = EngineTest;

// Each is built and bound; what is missing or of the wrong kind is told with layout and field.
TEST_F(Layouts, AllOpen)
{
    PrepareGallery();
    auto const& assets = application->Settings().assets;
    int count = 0;
    for (auto folder : {"ui", "scenes", "gallery", "bundles/gameobject", "bundles/parts"})
        for (auto const& entry : std::filesystem::recursive_directory_iterator{assets / folder / ""}) {
            if (entry.path().extension() != ".xml")
                continue;
            ++count;
            auto name = entry.path().lexically_relative(assets).replace_extension().string();
            EXPECT_NO_THROW(BuildLayout(name));
        }
    EXPECT_GT(count, 0);
}
