/*
 * Gives the inventory tests a player who is logged in, with short ways to open windows, press
 * buttons and read boxes. Item and CountOf look at the client's list, Account at the server's
 * record, and Worn compares the two. The helpers let game time pass after each step, so answers
 * and windows can arrive.
 */
#pragma once
#include "net/EquipPlace.h"
#include "practice/Accounts.h"
#include "support/GameTest.h"
#include "ui/open/OpenItemDetail.h"

using namespace Brenvik::Dalmora;

// A player among what is owned.
struct OwnThings : GameTest {
    OwnThings() { LogIn(); }

    static UIManager& Windows() { return UIManager::Instance(); }
    static std::shared_ptr<AcNetData_ItemInfo> Item(int itemDataId)
    {
        for (auto& item : AcUserInfo::Instance().ItemInfoList())
            if (item->_itemDataId == itemDataId)
                return item;
        // Empty when nothing of the kind is owned, which CountOf turns into 0.
        return {};
    }
    static std::int64_t CountOf(int itemDataId) { return Item(itemDataId) ? Item(itemDataId)->_count : 0; }
    practice::Account& Account() const { return *server->accounts.Find(AcUserInfo::User()._userId); }

    void Open(eGameUI window)
    {
        Windows().OpenUI(window);
        Run(0.3);
    }
    void OpenItem(int itemDataId)
    {
        Windows().OpenUI(OpenItemDetail{Item(itemDataId)});
        Run(0.3);
    }
    void Answer(const char* button)
    {
        Press(button);
        Run(0.4);
    }
    // As often as there are boxes.
    std::string ReadBox()
    {
        auto const text = BoxText();
        // Without a box, going back would close the window below.
        if (!text.empty())
            PressBack();
        Run(0.4);
        return text;
    }
    std::string Worn(eItemEquipSubType tab) const
    {
        auto const worn = WornAt(Account().inventory._itemEquipInfo._itemEquipDic, PlaceOf(tab));
        EXPECT_EQ(WornAt(OwnOutfit(), PlaceOf(tab)), worn) << "the client knows what the servers know";
        return worn;
    }
};
