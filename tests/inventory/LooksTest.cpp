/*
 * Checks what the player sees of pictures, worn pieces, new goods and names. The tests open the
 * profile, wardrobe, inventory or character window and compare what is shown with the client's
 * data and, for worn pieces, with the server's. Some set the client and the practice server apart
 * on purpose, or plant a failure that would show up if a request were sent.
 */
#include "account_view/PictureLoader.h"
#include "data/tables/ItemBaseTable.h"
#include "inventory/OwnThings.h"
#include "practice/Belongings.h"
#include "protocol/lobby/Inventory.h"
#include "ui/open/OpenProfile.h"

using namespace protocol::frontend::lobby;

namespace {
struct OwnLooks : OwnThings {
    void OpenProfileOf(std::int64_t userUid)
    {
        Windows().OpenUI(OpenProfile{userUid});
        Run(0.8);
    }
    static Rect Picture()
    {
        // Which picture is shown can be told by the part of the image its sprite covers.
        auto const picture = Windows().GetUIWindow(eGameUI::Profile_UI).Object().Find("_picture");
        return picture->Get<Image>()->sprite->region;
    }
    void Rename(const std::string& name)
    {
        Press("_inputField");
        // Empties the field first, since typing would otherwise add to the name that is there.
        PressKey(Key::SelectAll);
        PressKey(Key::Backspace);
        Type(name);
        Run(0.1);
    }
};
}

TEST_F(OwnLooks, ThePictureIsStillThereAfterALookAtTheFigure)
{
    OpenProfileOf(501);
    auto const before = Picture();
    Answer("_avatarButton");
    Answer("_avatarBackButton");
    auto const after = Picture();
    EXPECT_EQ(std::pair(after.x, after.y), std::pair(before.x, before.y));
}

TEST_F(OwnLooks, ALinkedAccountMayShowItsPictureOfTheNetwork)
{
    // The client is told it is linked both times, so the server's record decides. The guest has to
    // come first: a linked account ends with picture 0, and a refused guest after it would keep
    // that 0 and fail the check.
    for (auto const link : {eAccountLinkType::TYPE_GUEST, eAccountLinkType::TYPE_FACEBOOK}) {
        Account().user._accountLinkType = link;
        AcUserInfo::User()._accountLinkType = eAccountLinkType::TYPE_FACEBOOK; // the client may be wrong
        OpenProfileOf(AcUserInfo::User()._uId);
        Press("_settingButton");
        Run(0.5);
        Press("ChoicePicture_UI/_toggle"); // the first one
        Answer("_okButton");
        bool const isLinked = link != eAccountLinkType::TYPE_GUEST;
        EXPECT_EQ(ReadBox().empty(), isLinked);
        EXPECT_EQ(AcUserInfo::User()._pictureDataId == 0, isLinked);
        Windows().AllCloseUI();
        Run(0.5);
    }
}

TEST_F(OwnLooks, ATapOnAWornPieceSendsNothing)
{
    Open(eGameUI::Custom_UI);
    Answer("_toggle");
    // This failure is a trap: had the tap on the worn piece sent a request, a box would show. As
    // it isn't used up, it is cleared before the piece is really taken off.
    server->Befall<AcNetData_CSReq_ItemEquip>({.result = eGameResult::RESULT_FAIL, .times = 1});
    Answer("_toggle");
    EXPECT_EQ(ReadBox(), "") << "nobody was asked";
    server->faults.clear();
    Answer("_unequipButton");
    EXPECT_EQ(Worn(eItemEquipSubType::TYPE_HEAD), "");
    EXPECT_FALSE(Sees("_equip"));
    Answer("_toggle");
    EXPECT_EQ(Worn(eItemEquipSubType::TYPE_HEAD), Item(1001)->_uId) << "one tap puts it on again";
}

TEST_F(OwnLooks, TheInventoryShowsWhatWasBoughtOverIt)
{
    constexpr int ring = 1052;
    Open(eGameUI::Inven_UI);
    auto const name = Sentence(Table::ItemBaseTable::Instance().GetData(ring)->ItemNameId);
    // Makes sure the ring isn't on show already, or the check at the end would prove nothing.
    EXPECT_NE(TextOf("Inven_UI/_name"), name);
    practice::Belongings more{*server, Account()};
    more.Give(ring, 1);
    more.TellChanges();
    Run(0.3);
    EXPECT_EQ(TextOf("Inven_UI/_name"), name) << "what is new comes first";
}

TEST_F(OwnLooks, ACouponStaysOne)
{
    Windows().OpenUI(OpenItemDetail{Item(41), true});
    Run(0.5);
    Answer("_itemSlot/_button");
    EXPECT_EQ(TextOf("InvenItem_UI/_localTitle"), Sentence(370021));
}

TEST_F(OwnLooks, ANameThatWillNotDoSaysWhy)
{
    Open(eGameUI::SelectCharacter_UI);
    struct {
        std::string name;
        int why;
    } const cases[] = {{"", 22840}, {"Asha Rao", 22841}, {"Asha", 0}};
    for (auto& [name, why] : cases) {
        Rename(name);
        // A hidden reason counts as an empty one, which is what the good name expects with its 0.
        EXPECT_EQ(Sees("_whyNot") ? TextOf("_whyNot") : "", why ? Sentence(why) : "") << name;
    }
    std::string letters;
    for (int i = 0; i < 30; ++i)
        letters += "\u0905"; // of three bytes
    Rename(letters);
    Answer("_selectButton");
    // Thirty letters of three bytes make 90 bytes, and 60 are kept: twenty whole letters, none cut
    // in half.
    EXPECT_EQ(AcUserInfo::User()._nickName, letters.substr(0, 60));
}
