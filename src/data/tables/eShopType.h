#pragma once

// The sections of the shop's goods.
enum class eShopType {
    TYPE_CHIP = 1,
    TYPE_DIA = 2,
    TYPE_SAFE = 3,
    TYPE_EVENT = 4,
    TYPE_TRADECHIP = 5,
    TYPE_MAIN = 6, // time cards of the main table
    TYPE_MULTI1 = 7, // and of the further ones
    TYPE_MULTI2 = 8,
    TYPE_PACKAGE = 9,
    TYPE_SPECIAL = 10,
    TYPE_VIPSHOP = 11,
    TYPE_INGAMEBOOSTER = 12,
    TYPE_INGAMESHOP = 13,
    TYPE_BOOTUPPACKAGE = 14, // listed only while the server recommends it
    TYPE_CONVERTQP = 15,
    TYPE_CODASHOP = 16,
};

// How goods are paid: in the store, with an item, in a currency of the game, in the web store.
enum class eNeedGoodsType { TYPE_NONE = 0, TYPE_CASH = 1, TYPE_ITEMINDEX = 2, TYPE_ITEMTYPE = 3, TYPE_CODASHOP = 4 };
