#pragma once
#include <cstdint>

// Kinds and states that records of several subjects share. Each has the width that it has on the wire.

enum class eAccountLinkType : std::uint8_t { TYPE_GUEST = 0, TYPE_FACEBOOK = 1 };

enum class eLanguageType : std::uint8_t { TYPE_ENG = 0, TYPE_INDIA = 1, TYPE_INDIAINENGLISH = 2, TYPE_KOR = 3 };

// What a notice about the user's balances changes.
enum class eUserUpdateType : std::uint8_t { TYPE_CHIP = 0, TYPE_DIAMOND = 1, TYPE_QUOVAPOINT = 2 };

enum class eLeagueGradeType : std::uint8_t {
    TYPE_QUOVA = 0,
    TYPE_BRONZE = 1,
    TYPE_SILVER = 2,
    TYPE_GOLD = 3,
    TYPE_RUBY = 4,
    TYPE_DIAMOND = 5,
};

enum class eItemType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_COSTUME = 1,
    TYPE_SAFE = 2,
    TYPE_ITEMPIECE = 3,
    TYPE_PACKAGE = 4,
    TYPE_RANDOMBOX = 5,
    TYPE_CHIP = 6,
    TYPE_DIAMOND = 7,
    TYPE_QUOVAPOINT = 8,
    TYPE_EVENT = 9,
    TYPE_VIP = 10,
    TYPE_AUTOUSETICKET = 11,
    TYPE_MULTIUSETICKET = 12,
    TYPE_PAYTMEXCHANGETICKET = 13,
    TYPE_PAYTMCOUPON = 14,
    TYPE_BUFF = 15,
    TYPE_ROULETTECOUPON = 16,
    TYPE_QUOVAPOINTTICKET = 17,
};

// What a costume is worn on.
enum class eItemEquipType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_HEAD = 1,
    TYPE_GLASSES = 2,
    TYPE_MUSTACHE = 3,
    TYPE_TOP = 4,
    TYPE_TATOO = 5,
    TYPE_RING = 6,
    TYPE_WRIST = 7,
    TYPE_NECK = 8,
    TYPE_PANTS = 9,
    TYPE_EARING = 10,
    TYPE_SHOSE = 11,
};

// The store that a payment goes through.
enum class ePaymentType : std::uint8_t { TYPE_NONE = 0, TYPE_ANDROID = 1, TYPE_FACEBOOK = 2, TYPE_IOS = 3 };

// The states of one hand at a table, as the servers number them.
enum class eRoundState : std::uint8_t {
    STATE_NONE = 0,
    STATE_GAMESTART = 1,
    STATE_ANTEBETTING = 2,
    STATE_DEFAULTCARDRECEIVE = 3,
    STATE_USERTURN = 4,
    STATE_SIDESHOW = 5,
    STATE_ALLINPOTLIMIT = 6,
    STATE_ALLIN = 7,
    STATE_SHOWDOWN = 8,
    STATE_GAMERESULT = 10,
    STATE_GAMEEND = 11,
    STATE_END = 12,
    STATE_READY = 13,
    STATE_DECKSHUFFLECARDRECEIVE = 14,
    STATE_DRAWGAMERESULT = 15,
    STATE_AUTOBETTING = 16,
    STATE_SHOWDOWNSKIP = 17,
};

// The rank of a hand, from a high card to a trail.
enum class eGenealogyType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_HIGHTCARDS = 1,
    TYPE_ONEPAIR = 2,
    TYPE_FLUSH = 3,
    TYPE_STRAIGHT = 4,
    TYPE_STRAIGHTFLUSH = 5,
    TYPE_THREEKIND = 6,
};

enum class eCardShapeType : std::uint8_t { TYPE_CLOVER = 0, TYPE_HEART = 1, TYPE_DIAMOND = 2, TYPE_SPADE = 3 };

enum class eGameType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_CLASSIC = 1,
    TYPE_JOKER = 2,
    TYPE_MUFLIS = 3,
    TYPE_AK47 = 4,
    TYPE_INDIANPOKER = 5,
};

// What the servers can lock while the game runs.
enum class eContentMainLockType : std::uint8_t {
    TYPE_CLASSIC = 0,
    TYPE_VARIATION = 1,
    TYPE_MULTI = 2,
    TYPE_PRIVATEROOM = 3,
    TYPE_LEAGUE = 4,
    TYPE_COSTUME = 5,
    TYPE_RANKINGINFO = 6,
    TYPE_MISSION = 7,
    TYPE_SLOTMACHINE = 8,
    TYPE_SHOP = 9,
    TYPE_GACHA = 10,
    TYPE_INVENTORY = 11,
    TYPE_POST = 12,
    TYPE_ATTENDANCE = 13,
    TYPE_FRIEND = 14,
    TYPE_PAYTMEXCHANGE = 15,
    TYPE_PAYTMOTP = 16,
    TYPE_QPLAND = 17,
    TYPE_ROULETTE = 18,
    TYPE_EVENT = 19,
    TYPE_GPS = 20,
    TYPE_CODASHOP = 21,
};
