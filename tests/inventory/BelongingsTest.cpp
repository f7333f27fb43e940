/*
 * Plays through using, selling, wearing and losing what a player owns, by pressing the buttons of
 * the inventory and wardrobe windows. The client's own data is then compared with the practice
 * server's account, which the fixture can reach directly. Befall makes the server refuse or delay
 * a coming answer, and `.times = 1` limits that to one request, so the next press meets normal
 * service. Waits are in game seconds and matter, since several tests depend on what arrives before
 * or after them.
 */
#include "inventory/OpenInvenSell.h"
#include "inventory/OwnThings.h"
#include "protocol/lobby/Inventory.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

TEST_F(OwnThings, ASecondBoostIsAddedReplacesTheFirstOrWaits)
{
    // Waits keeps the second boost unused, AddsTime lengthens the running one, Replaces starts
    // anew in its place. Each has its own question before the second use.
    enum class Rule { Waits, AddsTime, Replaces };
    struct {
        int itemDataId;
        Rule rule;
        int question;
    } const cases[] = {{34, Rule::Waits, 110103}, {31, Rule::AddsTime, 110104}, {35, Rule::Replaces, 110105}};
    for (auto& [id, rule, question] : cases) {
        SCOPED_TRACE(id);
        // Client and server each hold their own count, so both are set to 2; no message passes
        // between them here.
        Item(id)->_count = 2;
        for (auto& held : Account().inventory._itemList)
            held->_count = held->_itemDataId == id ? 2 : held->_count;
        Open(eGameUI::Inven_UI);
        OpenItem(id);
        Answer("_useButton");
        EXPECT_NE(ReadBox(), "") << "it is active now";
        EXPECT_EQ(CountOf(id), 1);
        // The window closes after a use although one is left, hence the second OpenItem below.
        EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::InvenItem_UI));
        auto const end = AcUserInfo::Instance().BuffInfoList().back()->_endDateTime;

        OpenItem(id);
        Answer("_useButton");
        auto const asked = BoxText();
        // A sentence that starts with a placeholder can't be compared as it stands, so sentence
        // 22724 is expected in that place. Twelve characters are enough to tell the questions
        // apart from other boxes.
        EXPECT_EQ(asked.substr(0, 12), Sentence(question).substr(0, 3) == "{0}" ? Sentence(22724).substr(0, 12)
                                                                                : Sentence(question).substr(0, 12));
        Answer("_yesButton");
        // One was used up before, so a boost that waits leaves 1 and the other two rules leave 0.
        EXPECT_EQ(CountOf(id), rule == Rule::Waits ? 1 : 0);
        auto const later = AcUserInfo::Instance().BuffInfoList().back()->_endDateTime;
        // A replaced boost may end slightly later too, so a jump beyond 3'000'000 is what counts
        // as added time.
        EXPECT_EQ(later - end > 3'000'000, rule == Rule::AddsTime);
        ReadBox();
        Windows().AllCloseUI();
        Run(0.3);
    }
}

TEST_F(OwnThings, AreSoldUnlessTheyAreWorn)
{
    constexpr int price = 5000;
    Open(eGameUI::Inven_UI);
    auto const chips = AcUserInfo::User().Chip();
    auto const count = CountOf(hat);
    // The first sale is refused and must leave the count alone; the second goes through and brings
    // the price.
    server->Befall<AcNetData_CSReq_ItemSell>({.result = RESULT_ITEM_DATEEXPIRE, .times = 1});
    OpenItem(hat);
    Answer("_sellButton");
    EXPECT_EQ(ReadBox(), Sentence(110107));
    EXPECT_EQ(CountOf(hat), count);
    Answer("_sellButton");
    EXPECT_EQ(CountOf(hat), 0);
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + price);
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::InvenItem_UI)) << "nothing is left to tell of";
    EXPECT_TRUE(Windows().IsActiveSelf(eGameUI::Inven_UI));

    Open(eGameUI::Custom_UI);
    Answer("_toggle"); // the turban
    PressBack();
    Run(0.3);
    OpenItem(1001);
    EXPECT_TRUE(Sees("_equipNotSell"));
    Answer("_sellButton");
    EXPECT_EQ(CountOf(1001), 1);
}

TEST_F(OwnThings, ATripleTapSellsOne)
{
    OpenHats();
    auto const count = CountOf(hat);
    // Answer would wait 0.4 seconds after each press. These taps come 0.15 seconds apart, so three
    // of them fall within half a second and count as one sale.
    auto const tap = [this] {
        Press("InvenItem_UI/_sellButton");
        Run(0.15);
    };
    for (int i = 0; i < 3; ++i)
        tap();
    EXPECT_EQ(CountOf(hat), count - 1);
    // After this pause a tap is a new sale again.
    Run(0.5);
    tap();
    EXPECT_EQ(CountOf(hat), count - 2);
}

// The second answer overtakes the first, which then still tells of what there was before.
TEST_F(OwnThings, AreCountedRightAfterASlowSaleAndAQuickOne)
{
    OpenHats();
    auto const count = CountOf(hat);
    server->Befall<AcNetData_CSReq_ItemSell>({.delay = 23, .times = 1});
    Answer("InvenItem_UI/_sellButton");
    // The box comes up before the answer, which is due after 23 seconds. The second sale is then
    // made at about 21 seconds and answered first, and the wait of 5 seconds lets the late answer
    // in, which must not raise the count again.
    Run(20);
    EXPECT_EQ(ReadBox(), Sentence(22802));
    Answer("InvenItem_UI/_sellButton");
    Run(5);
    EXPECT_EQ(CountOf(hat), count - 2);
}

TEST_F(OwnThings, ShowInTheirWindowWhatASaleWithoutAnswerHasDone)
{
    auto const sell = [this] {
        server->Befall<AcNetData_CSReq_ItemSell>({.delay = 25, .times = 1});
        Answer("InvenItem_UI/_sellButton");
        Run(21);
        EXPECT_EQ(ReadBox(), Sentence(22802));
    };
    OpenHats();
    auto const count = CountOf(hat);
    sell();
    // About 22 seconds have passed and the answer needs 25, so the new count can't have come from
    // it.
    EXPECT_EQ(TextOf("InvenItem_UI/_itemCount"), std::to_string(count - 1));
    // Lets the late answer arrive before the next sale begins.
    Run(5);
    PressBack();
    OpenItem(1011); // the only one of its kind
    sell();
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::InvenItem_UI));
}

TEST_F(OwnThings, SeveralAreSoldAtOnceWhereverTheyAreKept)
{
    constexpr int price = 5000;
    practice::Belongings more{*server, Account()};
    // Two more hats are kept apart from the first. CountOf looks at the first entry of a kind
    // alone, so the end of the test asks for Item(hat), which is empty once no entry is left.
    more.GiveApart(hat, 2);
    more.TellChanges();
    Run(0.3);
    auto const chips = AcUserInfo::User().Chip();
    Windows().OpenUI(OpenInvenSell{Item(hat)});
    Run(0.3);
    Answer("_plusButton");
    Answer("_plusButton");
    EXPECT_EQ(TextOf("InvenSell_UI/_count"), "3");
    Answer("_sellButton");
    EXPECT_FALSE(Item(hat));
    EXPECT_EQ(AcUserInfo::User().Chip(), chips + 3 * price);
}

TEST_F(OwnThings, WhatRunsOutLeavesTheFigureAndIsToldOnce)
{
    constexpr int sunglasses = 1202;
    // With these sold, the first toggle on the glasses tab belongs to the sunglasses.
    OpenItem(1011); // the other glasses
    Answer("_sellButton");
    Open(eGameUI::Custom_UI);
    Answer("glasses");
    Answer("_toggle");
    EXPECT_EQ(Worn(eItemEquipSubType::TYPE_GLASSES), Item(sunglasses)->_uId);
    PressBack();
    // Eleven minutes are enough for the sunglasses to run out while they are worn.
    Run(11 * 60);
    EXPECT_FALSE(Item(sunglasses));
    ASSERT_EQ(AcUserInfo::Instance()._removeItemInfoList.size(), 1u);
    Open(eGameUI::ExpiredItem_UI);
    EXPECT_EQ(TextOf("_itemName"), Sentence(701012));
    PressBack();
    Run(0.3);
    Open(eGameUI::ExpiredItem_UI);
    EXPECT_FALSE(Sees("_itemName"));
}

TEST_F(OwnThings, ARefusedPieceComesOffAgain)
{
    using enum eItemEquipSubType;
    Open(eGameUI::Custom_UI);
    EXPECT_FALSE(Sees("_unequipButton"));
    // The refusal holds for the first toggle alone; the same toggle pressed again must succeed.
    server->Befall<AcNetData_CSReq_ItemEquip>({.result = RESULT_FAIL, .times = 1});
    Answer("_toggle");
    EXPECT_NE(ReadBox(), "");
    EXPECT_EQ(Worn(TYPE_HEAD), "");
    EXPECT_FALSE(Sees("_equip")) << "nor does it look worn";
    Answer("_toggle");
    EXPECT_EQ(Worn(TYPE_HEAD), Item(1001)->_uId);
    EXPECT_TRUE(Sees("_equip"));

    Answer("leftRing");
    EXPECT_EQ(Worn(TYPE_LEFT_RING), "") << "a look at the tab puts nothing on";
    Answer("_toggle");
    // The ring is on the left hand now, so the right tab names that place and its toggle must not
    // move the ring over.
    Answer("rightRing");
    EXPECT_EQ(TextOf("_equipText"), Sentence(10020)) << "it is worn on the left";
    Answer("_toggle");
    EXPECT_EQ(Worn(TYPE_RIGHT_RING), "");
    Answer("leftRing");
    Answer("_unequipButton");
    EXPECT_EQ(Worn(TYPE_LEFT_RING), "");
    EXPECT_EQ(Worn(TYPE_HEAD), Item(1001)->_uId);
}
