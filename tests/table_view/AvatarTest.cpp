/*
 * Dresses one pooled body and checks which models can be seen on it. Clothes come in through
 * CharacterSetting, by table numbers or by the user's inventory, or directly through CharParts;
 * both work on the same body. Worn reads the result back from the active skins, while the body's
 * own skin tells what is hidden beneath the clothes. Masks, flags and marks go on top and have to
 * come off again, since a body is used for one player after another.
 */
#include "net/AcUserInfo.h"
#include "support/Content.h"
#include "support/EngineTest.h"
#include "table_view/ObjectPoolManager.h"
#include "table_view/people/CharacterSetting.h"

using namespace Brenvik::Dalmora;
using enum eItemEquipSubType;

// The parts and the rig are plain pointers into the body, so the reference to the body has to be
// held as long as they are used.
class Avatars : public EngineTest {
protected:
    Avatars()
    {
        // The pools build bodies from this content, so it is loaded first.
        LoadContent({"gameobject", "parts"});
        pools = &application->Scene().AddChild("pools").Add<ObjectPoolManager>();
        body = pools->GetObject("Man_Slender", {}, {});
        parts = body->Get<CharParts>();
        rig = body->Get<CharacterSetting>();
    }

    // By its model; empty if it is not worn, or hidden.
    std::string Worn() const
    {
        // A set sorts the names and drops repeats. The expected strings are therefore
        // alphabetical, and a model worn twice appears once.
        std::set<std::string> names;
        for (auto& skin : body->GetBelow<Skin>(SceneObject::Which::Active))
            if (&skin->Object() != &*body)
                names.insert(skin->mesh);
        std::string all;
        for (auto const& name : names)
            all += (all.empty() ? "" : " ") + name;
        return all;
    }
    Skin& Skin_() const { return *body->Get<Skin>(); }

    ObjectPoolManager* pools;
    Ref<SceneObject> body;
    CharParts* parts;
    CharacterSetting* rig;
};

TEST_F(Avatars, WearWhatTheTablesNameForTheirBody)
{
    // A 0 stands for nothing worn, here on the head and the second wrist. The 1001 is the turban
    // of the second half of this test; given for the neck it is not worn.
    CharParts::ItemDataIds items{{eItemEquipType::TYPE_HEAD, {0}}, {eItemEquipType::TYPE_TOP, {1031}},
        {eItemEquipType::TYPE_WRIST, {1061, 0}}, {eItemEquipType::TYPE_NECK, {1001}},
        {eItemEquipType::TYPE_SHOSE, {1091}}};
    rig->Init(false, items);
    EXPECT_EQ(Worn(), "Kurta_Man_Slender Sneakers Watch");
    // Clothes add their words one after another, each with a space before it, which explains the
    // leading one.
    EXPECT_EQ(*Skin_().hide, " top shoes");
    EXPECT_EQ(*body->Find("Watch")->Get<Skin>()->hide, "right") << "worn on the left";
    // Hidden skins are included here, unlike in Worn.
    for (auto& skin : body->GetBelow<Skin>())
        EXPECT_EQ(skin->Object().layer, LAYER_PLAYER);

    rig->Init(false, CharParts::ItemDataIds{{eItemEquipType::TYPE_HEAD, {1001}}});
    EXPECT_EQ(Worn(), "Turban") << "nothing is left of the player before";
    EXPECT_EQ(*Skin_().hide, " hair");
}

TEST_F(Avatars, AreDrawnWithoutTheirLegsBehindATable)
{
    rig->Init(false, CharParts::ItemDataIds{{eItemEquipType::TYPE_SHOSE, {1091}}, {eItemEquipType::TYPE_TOP, {1031}}});
    // Close to the table the trousers and shoes disappear, and at 1.9 to the side they come back.
    // The position is looked at while time runs, so each move needs a Run.
    body->position = {0.9f, 0, -1.3f};
    Run(0.1);
    EXPECT_EQ(Worn(), "Kurta_Man_Slender");
    EXPECT_FALSE(Skin_().ShowsSolid("pants"));
    body->position = {1.9f, 0, 0};
    Run(0.1);
    EXPECT_EQ(Worn(), "Kurta_Man_Slender Sneakers");
    EXPECT_TRUE(Skin_().ShowsSolid("pants"));
}

TEST_F(Avatars, KeepTheirOwnClothesWhereAPartIsMissing)
{
    // The body's top may be hidden only once the shirt is really there, or a missing model would
    // leave a hole.
    parts->Equipment(TYPE_TOP, "NoSuchShirt");
    EXPECT_EQ(Worn(), "");
    EXPECT_TRUE(Skin_().ShowsSolid("top"));
    parts->Equipment(TYPE_LEFT_TATOO, "no_such_tattoo");
    EXPECT_FALSE(*Skin_().leftTattoo);
}

TEST_F(Avatars, WearOnlyWhatTheyStillOwn)
{
    // An Init with true looks the items up by their unique ids, so the inventory has to be filled
    // before. "ran out" is not in it and is left off without harm to the glasses.
    auto& inventory = AcUserInfo::Instance()._netData_inventory.emplace();
    inventory._itemList.push_back(std::make_shared<AcNetData_ItemInfo>());
    inventory._itemList.back()->_uId = "a";
    inventory._itemList.back()->_itemDataId = 1011;
    rig->Init(true,
        CharParts::ItemUIds{{eItemEquipType::TYPE_GLASSES, {"a"}}, {eItemEquipType::TYPE_HEAD, {"ran out"}},
            {eItemEquipType::TYPE_TOP, {""}}});
    EXPECT_EQ(Worn(), "RoundGlasses");
    EXPECT_EQ(body->layer, LAYER_MAINPLAYER);
}

TEST_F(Avatars, ShowTattoosOnWhateverBringsTheArms)
{
    parts->Equipment(TYPE_LEFT_TATOO, "tattoo_lotus");
    parts->Equipment(TYPE_RIGHT_TATOO, "tattoo_ace");
    EXPECT_TRUE(*Skin_().leftTattoo);
    // The shirt has arms of its own and covers the body's, so the tattoos must move over to it,
    // although they were put on earlier.
    parts->Equipment(TYPE_TOP, "LinenShirt_Man_Slender");
    auto const& shirt = *body->Find("LinenShirt_Man_Slender")->Get<Skin>();
    EXPECT_TRUE(*shirt.leftTattoo);
    EXPECT_FALSE(*Skin_().leftTattoo);
    // Taking one off has to reach the shirt and leave the other arm alone.
    parts->RemoveEquipment(TYPE_RIGHT_TATOO);
    EXPECT_TRUE(*shirt.leftTattoo);
    EXPECT_FALSE(*shirt.rightTattoo);
}

// The numbers that SetEmoticon and ApplyEmoticon take. The first one removes masks, flags and
// marks.
enum : int { clear = 1, tomatoes = 2, gun = 4, donkey = 5, elephant = 7, flag = 8 };

TEST_F(Avatars, WearOneMaskOverTheirWholeHead)
{
    rig->Init(false, CharParts::ItemDataIds{{eItemEquipType::TYPE_HEAD, {1001}}, {eItemEquipType::TYPE_TOP, {1031}}});
    rig->SetEmoticon(donkey);
    // The second mask replaces the first. The turban is hidden under it but stays equipped, so
    // clearing brings it back.
    rig->SetEmoticon(elephant);
    EXPECT_EQ(Worn(), "Kurta_Man_Slender MaskElephant");
    rig->SetEmoticon(clear);
    EXPECT_EQ(Worn(), "Kurta_Man_Slender Turban");
    rig->SetEmoticon(donkey);
    // Switching the body off and on is what happens when it goes through the pool.
    body->SetActive(false);
    body->SetActive(true);
    EXPECT_EQ(Worn(), "Kurta_Man_Slender Turban") << "the next one at the seat starts without";
}

TEST_F(Avatars, CarryOneFlag)
{
    rig->SetEmoticon(flag);
    // Asking twice must neither show two flags nor make a second one in the pool.
    rig->SetEmoticon(flag);
    auto const flags = body->Find("flag position")->ChildList();
    ASSERT_EQ(std::ranges::count_if(flags, [](auto& it) { return it->Active(); }), 1);
    EXPECT_NEAR(flags[0]->scale.x, 0.6f, 1e-4f);
    rig->SetEmoticon(clear);
    EXPECT_EQ(std::ranges::count_if(flags, [](auto& it) { return it->Active(); }), 0);
    EXPECT_LE(pools->Count("FlagWinner"), 1);
}

TEST_F(Avatars, KeepTheMarksOfWhatHitThemUntilTheyAreCleaned)
{
    auto const& seat = application->Scene().AddChild("seat");
    const_cast<SceneObject&>(seat).position = {0, 1.83f, 0.3f};
    body->position = {0, 0, -1};
    // Counts the marks by letting them draw themselves into an empty scene.
    auto const marks = [&] {
        ModelScene scene;
        rig->Emoticons().DecalSystem()->AddTo(scene);
        return scene.skins.size();
    };
    Run(0.1);
    rig->Emoticons().ApplyEmoticon(gun, nullptr, false);
    Run(1);
    auto const paint = marks();
    EXPECT_GT(paint, 0u);
    rig->Emoticons().ApplyEmoticon(tomatoes, &seat, true);
    Run(2);
    // New marks may be added, but must not push out the paint.
    EXPECT_GE(marks(), paint);
    rig->SetEmoticon(clear);
    EXPECT_EQ(marks(), 0u);
}
