#include "data/PatchTest.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"

namespace {
struct Resources : PatchTest {
    ResourcesManager* resources = nullptr;

    // Four samples, as a WAV file of 16 bits.
    static std::string Recording()
    {
        using namespace std::string_literals;
        return "RIFF\x2C\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x44\xAC\0\0\x88\x58\1\0\2\0\x10\0data\x08\0\0\0\0\0\0\x40\0\0\0\0"s;
    }

    void Login()
    {
        StartClient();
        resources = &application->Root().AddChild("Resources").Add<ResourcesManager>();
        Finish(manager->CheckAsset());
        Finish(manager->LoadObject());
        Finish(resources->Initialzation());
    }
};
}

TEST_F(Resources, GiveWhatTheBundlesHoldByName)
{
    Publish("sound/login click.wav", Recording());
    Publish("sprite_items/items.atlas", "scale 2\nitem_chips 0 0 96 48 0 0 0 0\n");
    Publish("sprite_items/items.png", "");
    Publish("gameobject/UFO.xml", "<panel name='saucer' size='30 20'><panel name='beam'/></panel>");
    Publish("parts/Turban.xml", "<panel name='turban'/>");
    Login();

    EXPECT_EQ(resources->GetAudioClip("login click")->samples, (std::vector<std::int16_t>{0, 1 << 14, 0, 0}));
    EXPECT_FALSE(resources->GetAudioClip("sound/login click")) << "recordings go by their exact names";
    EXPECT_EQ(resources->GetSprite("Item/item_chips.png").Size(), (Vec2{48, 24}));
    EXPECT_FALSE(resources->GetSprite("item"));
    EXPECT_EQ(resources->GetMaterial("item_chips")->picture, resources->GetSprite("item_chips"));
    EXPECT_FALSE(resources->GetMaterial("item"));
    EXPECT_FALSE(resources->GetParts("UFO"));
    EXPECT_TRUE(resources->GetParts("Turban"));
    ASSERT_TRUE(resources->GetTemplate("Character/UFO"));
    auto& copy = Clone(*resources->GetTemplate("Character/UFO"), application->Scene());
    EXPECT_TRUE(copy.Find("beam"));

    resources->ClearDic();
    EXPECT_FALSE(resources->GetSprite("item_chips"));
    EXPECT_FALSE(resources->GetTemplate("UFO"));
    EXPECT_TRUE(copy.Find("beam")) << "what was made from it stays";
}

TEST_F(Resources, LoseABadFileOnly)
{
    Publish("gameobject/Bad.xml", "<panel");
    Publish("gameobject/Good.xml", "<panel/>");
    Login();
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_TRUE(resources->GetTemplate("Good"));
}
