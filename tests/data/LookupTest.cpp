#include "data/SomeRows.h"
#include "data/tables/GameAdRewardTable.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameEmoticonTable.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameResearchTable.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/GameStrengthTable.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemEquipTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "data/tables/LocalizationProhibitedWordTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "data/tables/MissionBaseTable.h"
#include "data/tables/ShopBaseTable.h"
#include "data/tables/ShopCountryTable.h"
#include "data/tables/ShopPayTMRewardTable.h"
#include "data/tables/SlotMachineAttendanceDailyBonusTable.h"
#include "data/tables/SlotMachineBetTable.h"
#include "data/tables/SlotMachineSymbolProbTable.h"
#include <gmock/gmock.h>

using namespace Brenvik::Dalmora::Table;
using testing::ElementsAre;

struct Lookup : EngineTest { };

TEST_F(Lookup, SettingsTakeTheFirstRowAndDecimalsTheLast)
{
    auto& config = SomeRows<GameConfigTable>("id,configType,configValue\n1,12,10000\n2,12,5\n3,40,4\n4,40,6.9\n5,39,2");
    EXPECT_EQ(config.GetConfigValue(eConfigType::TYPE_MINBUYIN), 10000);
    EXPECT_EQ(config.GetConfigValue(eConfigType::TYPE_TIPCOUNT), 0);
    EXPECT_EQ(config.Decimals().unitCount, 6);
    SomeRows<GameConfigTable>("id,configType,configValue\n1,45,2");
    EXPECT_EQ(config.Decimals().unitCount, 6) << "as the last load left it";
    EXPECT_EQ(config.Decimals().sqpCount, 2);
}

TEST_F(Lookup, ModesOfALobbyEntry)
{
    auto& modes =
        SomeRows<GameModeTable>("id,gameContentsId,sortNumber,useOnOffType,useMultiOnOffType,privateOnOffType\n"
                                "1,102,2,1,0,1\n2,102,1,1,1,0\n3,102,1,1,1,1\n4,102,0,0,1,1\n5,101,0,1,1,0");
    EXPECT_THAT(Ids(modes.GetDataList(102, true)), ElementsAre(2, 3, 1));
    EXPECT_THAT(Ids(modes.GetDataList(102, false)), ElementsAre(2, 3));
    EXPECT_THAT(Ids(modes.GetPrivateUseDataList()), ElementsAre(1, 3));
}

TEST_F(Lookup, StakeLevelThatABalanceAllows)
{
    auto& rooms =
        SomeRows<GameRoomTable>("id,gameModeId,bootChip,minChipLimit\n1,7,50,1000\n2,7,10,100\n3,7,50,1000\n4,8,5,0");
    EXPECT_THAT(Ids(rooms.GetDataList(7)), ElementsAre(2, 1, 3));
    struct {
        std::int64_t balance;
        int room;
    } const cases[] = {{99, 0}, {100, 2}, {999, 2}, {1000, 3}, {5'000'000'000, 3}};
    for (auto [balance, id] : cases) {
        auto const room = rooms.GetIndex(7, balance);
        EXPECT_EQ(room ? room->Id : 0, id) << balance;
    }
}

TEST_F(Lookup, StrengthOfAHand)
{
    auto& strength = SomeRows<GameStrengthTable>(
        "id,madeType,cardNum,orderNum,madeStrength,muflisStrength,jokerStrength,ak47Strength\n"
        "1,2,10,1,0.1,0.2,0.3,0.4\n2,2,14,3,0,0,0,0\n3,2,11,2,0,0,0,0\n4,2,12,0,0,0,0,0");
    auto const pair = eGenealogyType::TYPE_ONEPAIR;
    EXPECT_FLOAT_EQ(strength.GetMadeStenght(eGameType::TYPE_JOKER, pair, 10), 0.3f);
    EXPECT_FLOAT_EQ(strength.GetMadeStenght(eGameType::TYPE_MUFLIS, pair, 10), 0.2f);
    EXPECT_EQ(strength.GetMadeStenght(eGameType::TYPE_CLASSIC, pair, 9), -1);
    EXPECT_EQ(strength.GetMadeStenght(eGameType::TYPE_INDIANPOKER, pair, 10), -1);
    EXPECT_THAT(strength.GetNumberList(pair), ElementsAre("A", "J", "10"));
    EXPECT_EQ(strength.GetIndex(pair, 14), 2);
    EXPECT_EQ(strength.GetIndexInOrder(strength.MaxOrder()), 2);
}

TEST_F(Lookup, SentencesFollowTheLanguage)
{
    auto& sentences =
        SomeRows<LocalizationSentenceTable>("id,en,kr,india,enindia\n5,one\\ntwo,하나,,ek"); // no Hindi for this one
    EXPECT_EQ(sentences.GetString(5), "one\ntwo");
    EXPECT_EQ(sentences.GetString(6), "");
    auto language = eLanguageType::TYPE_KOR;
    sentences.languageType = [&] { return language; };
    EXPECT_EQ(sentences.GetString(5), "하나");
    language = eLanguageType::TYPE_INDIA;
    EXPECT_EQ(sentences.GetString(5), "");
    language = eLanguageType::TYPE_INDIAINENGLISH;
    EXPECT_EQ(sentences.GetString(5), "ek");
    language = static_cast<eLanguageType>(9);
    EXPECT_EQ(sentences.GetString(5), "");
}

TEST_F(Lookup, MasksProhibitedWords)
{
    auto& words = SomeRows<LocalizationProhibitedWordTable>("id,word\n1,bad\n2,adder\n3,Upper\n4,गधा\n5,🙈\n6,**\n7,");
    struct {
        const char *line, *masked;
    } const cases[] = {
        {"Good luck", "Good luck"},
        {"Bad, BAD luck", "***, *** luck"},
        {"baDder", "******"},
        {"UPPER Upper upper", "UPPER Upper upper"},
        {"É bad É", "É *** É"},
        {"तुम गधा हो", "तुम *** हो"},
        {"no 🙈 no", "no ** no"}, // two units long
        {"** stars **", "** stars **"},
        {"bad \xFF", "*** \xFF"},
        {"", ""},
    };
    for (auto [line, masked] : cases) {
        EXPECT_EQ(words.GetString(line), masked);
        EXPECT_EQ(words.ContainString(line), std::string{line} != masked) << line;
    }
}

TEST_F(Lookup, IconOfATopFollowsTheAvatar)
{
    SomeRows<GameConfigTable>("id,configType,configValue\n1,21,2.9");
    SomeRows<GameCharacterTable>("id,characterType\n1,0\n2,1");
    auto& items = SomeRows<ItemBaseTable>(
        "id,itemType,itemSubType,itemIcon,buffBaseId\n1,1,4,top,0\n2,1,9,pants,3\n3,6,4,chips,3");
    struct {
        int avatar, item;
        const char* icon;
    } const cases[] = {{-1, 1, "top_Female"}, {1, 1, "top_Male"}, {2, 1, "top_Female"}, {77, 1, "top_Female"},
        {2, 2, "pants"}, {2, 3, "chips"}};
    for (auto [avatar, item, icon] : cases) {
        items.avatarDataId = [avatar = avatar] { return avatar; };
        EXPECT_EQ(items.GetData(item)->ItemIcon(), icon) << avatar;
    }
    EXPECT_EQ(items.GetDatabyBuffIndex(3)->Id, 2);
}

TEST_F(Lookup, ModelOfACostume)
{
    auto& equips = SomeRows<ItemEquipTable>("id,itemBaseId,femaleFat,maleHealthy\n1,50,wide,strong");
    EXPECT_EQ(equips.GetPrefab(50, eCharacterType::TYPE_WOMAN, eCharacterBodyType::TYPE_FAT), "wide");
    EXPECT_EQ(equips.GetPrefab(50, eCharacterType::TYPE_MAN, eCharacterBodyType::TYPE_MUSCULAR), "strong");
    EXPECT_EQ(equips.GetPrefab(50, eCharacterType::TYPE_DEALER, eCharacterBodyType::TYPE_FAT), "");
    EXPECT_EQ(equips.GetPrefab(50, eCharacterType::TYPE_MAN, eCharacterBodyType::TYPE_NONE), "");
    EXPECT_EQ(equips.GetPrefab(51, eCharacterType::TYPE_MAN, eCharacterBodyType::TYPE_FAT), "");
}

TEST_F(Lookup, CharactersInUse)
{
    auto& characters =
        SomeRows<GameCharacterTable>("id,characterType,displayOnOff,characterBodyType,chracterPrefab\n"
                                     "1,0,1,2,man\n2,1,1,1,woman\n3,0,1,2,man\n4,0,0,3,gone\n5,2,1,1,dealer");
    EXPECT_THAT(characters.OnCharacterPrefabList(), ElementsAre("man", "woman"));
    EXPECT_THAT(characters.OnDealerPrefabList(), ElementsAre("dealer"));
    EXPECT_THAT(
        characters.OnBodyTypeList(), ElementsAre(eCharacterBodyType::TYPE_SLENDER, eCharacterBodyType::TYPE_NORMAL));
    EXPECT_EQ(characters.GetData(eCharacterType::TYPE_MAN, eCharacterBodyType::TYPE_SLENDER)->Id, 1);
}

TEST_F(Lookup, EmoticonsKeepTheOrderOfTheBar)
{
    auto& emoticons = SomeRows<GameEmoticonTable>("id,useTarget,sortOrder\n1,1,3\n2,2,1\n3,0,1\n4,0,2");
    EXPECT_THAT(Ids(emoticons.datas()), ElementsAre(2, 3, 4, 1));
    EXPECT_THAT(Ids(emoticons.GetDatas(eEmoticonUseTargetType::TYPE_ME)), ElementsAre(2, 3, 4));
    EXPECT_EQ(emoticons.GetData(1)->SortOrder, 3) << "ids follow their rows";
}

TEST_F(Lookup, CountryOfACurrency)
{
    auto& countries = SomeRows<ShopCountryTable>("id,countryISOCode,countryGroupNumber\n1,INR,4\n2,USD,5\n3,USD,6");
    EXPECT_EQ(countries.GetGroupNumber("USD"), 5);
    EXPECT_EQ(countries.GetGroupNumber("usd"), 4);
    EXPECT_EQ(SomeRows<ShopCountryTable>("id,countryISOCode\n2,USD").GetGroupNumber("INR"), 0);
}

TEST_F(Lookup, GoodsOfOneType)
{
    auto& goods = SomeRows<ShopBaseTable>("id,shopType\n1,9\n2,9\n3,9\n4,8\n5,8\n6,1");
    EXPECT_EQ(goods.MaxCount(), 2) << "only the types up to the further tables count";
    EXPECT_THAT(Ids(goods.GetData(eShopType::TYPE_MULTI2)), ElementsAre(4, 5));
}

TEST_F(Lookup, PrizesAreCutTowardZero)
{
    auto& prizes =
        SomeRows<LeagueRewardTable>("id,leagueBaseId,leagueRank,prizePerValue,basicRankPrize\n1,1,2,0.25,1000");
    EXPECT_EQ(prizes.GetTotalPrize(1, 2, 30), 1007);
    EXPECT_EQ(prizes.GetTotalPrize(1, 2, -30), 993);
    EXPECT_EQ(prizes.GetTotalPrize(1, 3, 30), 0);
    EXPECT_EQ(prizes.GetBasicPrize(1, 2), 1000);
}

TEST_F(Lookup, MissionTitlesStandCrosswise)
{
    auto& missions = SomeRows<MissionBaseTable>(
        "id,missionNameId,missionDescId,missionType,sortOrderNumber\n1,10,20,5,2\n2,0,0,1,1\n3,0,0,5,1");
    EXPECT_EQ(missions.GetData(1)->MissionNameId, 20);
    EXPECT_EQ(missions.GetData(1)->MissionDescId, 10);
    EXPECT_THAT(Ids(missions.GetDataList()), ElementsAre(2, 3, 1));
    EXPECT_THAT(Ids(missions.GetDataList(eMissionType::TYPE_EVENT)), ElementsAre(3, 1));
}

TEST_F(Lookup, QuestionNotAskedYet)
{
    auto& questions = SomeRows<GameResearchTable>("id,researchType\n1,3\n2,1\n3,3");
    EXPECT_EQ(questions.GetData(eResearchType::TYPE_FREE)->Id, 1);
    EXPECT_EQ(questions.GetData(eResearchType::TYPE_FREE, {1})->Id, 3);
    EXPECT_FALSE(questions.GetData(eResearchType::TYPE_FREE, {1, 3}));
}

TEST_F(Lookup, AdvertLevels)
{
    auto& levels = SomeRows<GameAdRewardTable>("id,adLevel\n1,3\n2,1\n3,2");
    EXPECT_EQ(levels.maxLevel, 3);
    EXPECT_THAT(Ids(levels.GetDataList()), ElementsAre(2, 3, 1));
    EXPECT_FALSE(
        levels.Load([](auto&) { return "id,adLevel,rewardItemId,rewardValue,rewardLevel,rewardDescId,rewardIcon"; }));
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_EQ(levels.maxLevel, 3);
}

TEST_F(Lookup, BetsAndBonusesOfTheMachines)
{
    auto& bets = SomeRows<SlotMachineBetTable>("id,betGroup,needItemValue\n1,1,0\n2,1,100\n3,1,1000");
    EXPECT_EQ(bets.GetData(1, 999)->Id, 2);
    EXPECT_EQ(bets.GetData(1, 99)->Id, 1);
    EXPECT_FALSE(bets.GetData(2, 99));

    auto& days = SomeRows<SlotMachineAttendanceDailyBonusTable>("id,dayCount,dayBonusValue\n1,3,0.3\n2,1,0.1\n3,1,0.5");
    EXPECT_THAT(Ids(days.dictList()), ElementsAre(2, 3, 1));
    EXPECT_EQ(days.MaxDayCount(), 3);
    EXPECT_FLOAT_EQ(days.GetBounsValue(1), 0.1f);
    EXPECT_EQ(days.GetBounsValue(2), 0);

    EXPECT_EQ(SomeRows<SlotMachineSymbolProbTable>("id\n9").GetRandomData()->Id, 9);
    EXPECT_FALSE(SomeRows<SlotMachineSymbolProbTable>("id").GetRandomData());
}

TEST_F(Lookup, StepsOfTheWalletExchange)
{
    // The step of order 3 is switched off, and a switched-off row shares the order of the last one.
    auto& steps = SomeRows<ShopPayTMRewardTable>(
        "id,orderNumber,useOnOffType,effectLevel\n9,4,0,1\n1,1,1,3\n2,2,1,\n3,3,0,1\n4,4,1,1\n5,4,1,1");
    EXPECT_EQ(steps.LastIndex(), 9);
    EXPECT_THAT(Ids(steps.GetDataOnList()), ElementsAre(1, 2, 4, 5));
    struct {
        int step, next, valid;
    } const cases[] = {{0, 1, 0}, {1, 2, 1}, {2, 4, 2}, {3, 4, 2}, {4, 4, 4}, {77, 1, 0}};
    for (auto [step, next, valid] : cases) {
        EXPECT_EQ(steps.GetNextValidIndex(step), next) << step;
        EXPECT_EQ(steps.GetValidIndex(step), valid) << step;
    }
    EXPECT_EQ(steps.GetData(1)->EffectLevel, 2);
    EXPECT_EQ(steps.GetData(2)->EffectLevel, -1);
}
