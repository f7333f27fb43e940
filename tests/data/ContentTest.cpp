#include "data/TableFolder.h"
#include "data/tables/LocalizationProhibitedWordTable.h"
#include "foundation/csv/CsvReader.h"
#include "protocol/logs/ClientLogs.h"
#include "support/EngineTest.h"
#include "ui/eGameUI.h"
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>
#include <iterator>
#include <map>
#include <regex>
#include <set>

using namespace Brenvik::Dalmora::Table;
using Row = std::map<std::string, std::string>;

// The shipped tables as their files have them, so that one check serves columns of every table.
static std::vector<Row> Rows(const std::string& table)
{
    auto reader = *Orvo::Csv::CsvReader::Create(TextInFolder(table).value(), Orvo::Csv::CsvReaderSettings{','});
    std::vector<Row> rows;
    while (reader.Read()) {
        auto& row = rows.emplace_back();
        for (int i = 0; i < reader.FieldCount(); ++i)
            row[reader.FieldNames()[i]] = reader[i];
    }
    return rows;
}

static std::set<std::string> Column(const std::string& table, const std::string& column)
{
    std::set<std::string> cells;
    for (auto& row : Rows(table))
        cells.insert(row.at(column));
    return cells;
}

// At blanks and commas.
static std::vector<std::string> Split(std::string list)
{
    std::ranges::replace(list, ',', ' ');
    std::istringstream words{list};
    return {std::istream_iterator<std::string>{words}, {}};
}

struct Content : EngineTest {
    Content() { LoadTables(TextInFolder); }
};

TEST_F(Content, LoadsWhole)
{
    auto const tables = LoadOrder();
    EXPECT_EQ(tables.size(), 49u);
    for (auto table : tables)
        EXPECT_TRUE(table->IsLoaded()) << table->Name();
}

// A word is found inside of others too.
TEST_F(Content, AllowsOrdinaryNames)
{
    auto const& words = LocalizationProhibitedWordTable::Instance();
    for (auto name : {"Harshit", "Akshita", "Shital", "Gandhi", "Randhir", "Cassandra", "Claudia", "हर्षित", "पकौड़ा"})
        EXPECT_FALSE(words.ContainString(name)) << name;
    EXPECT_TRUE(words.ContainString("Bullshitter"));
}

// Every id that one table takes from another exists there. 0 stands for none.
TEST(ContentFiles, NameWhatExists)
{
    struct {
        const char *table, *columns, *target, *targetColumn = "id";
    } const links[] = {
        {"GameContents", "gameContentsNameId", "LocalizationSentence"},
        {"GameMode", "gameModeNameId", "LocalizationSentence"},
        {"GameMode", "gameContentsId", "GameContents"},
        {"GameMode", "timeUpAlramSound", "GameSound"},
        {"GameRoom", "gameModeId", "GameMode"},
        {"GameRoom", "dealerId", "GameCharacter"},
        {"GameRoom", "entryItemIdList", "ItemBase"},
        {"GameRoom", "playChipEmptyGoods playChipEmptyDia qpBoostBuffShopDataId", "ShopBase"},
        {"GameRoom", "bootUpPushShopGoods1 bootUpPushShopGoods2", "ShopBase"},
        {"GameIndianPoker", "gameModeId", "GameMode"},
        {"GameIndianPoker", "dealerId", "GameCharacter"},
        {"GameIndianPoker", "entryItemIdList", "ItemBase"},
        {"GameSetAuto", "setAutoSettingTypeId setAutoSettingTypedescriptId nameId descriptId", "LocalizationSentence"},
        {"GamePost", "senderNameId descId", "LocalizationSentence"},
        {"GameShortCut", "nameId", "LocalizationSentence"},
        {"GameFriendInviteReward", "rewardItemId", "ItemBase"},
        {"GameAdReward", "rewardItemId", "ItemBase"},
        {"GameAdReward", "rewardDescId", "LocalizationSentence"},
        {"GameOption", "optionNameId", "LocalizationSentence"},
        {"GameCharacter", "pictureDataId", "GamePicture"},
        {"GameCharacter", "characterVoiceGroup", "GameVoice", "voiceGroup"},
        {"GameEmoticon", "voiceChangeGroup", "GameVoice", "voiceGroup"},
        {"BuffBase", "buffDescId", "LocalizationSentence"},
        {"BuffBase", "applyGameModeDataIdList", "GameMode"},
        {"ItemBase", "itemNameId itemDescId itemTypeNameId", "LocalizationSentence"},
        {"ItemBase", "buffBaseId", "BuffBase"},
        {"ItemBase", "payTMExchangeShareRewardId", "ShopPayTMExchangeShareReward"},
        {"ItemEquip", "itemBaseId", "ItemBase"},
        {"ItemRandomItemBox", "itemBaseId rewardItemBaseId", "ItemBase"},
        {"ShopBase", "rewardItemId", "ItemBase"},
        {"ShopBase", "shopGoodsNameId", "LocalizationSentence"},
        {"ShopBase", "shopCategoryId", "ShopCategory"},
        {"ShopCategory", "shopCategoryNameId", "LocalizationSentence"},
        {"ShopPaymentInfo", "shopBaseId", "ShopBase"},
        {"ShopPopUpCondition", "popUpShopItemId", "ShopBase"},
        {"ShopGacha", "gachaInfoId", "ShopGachaInfo"},
        {"ShopGacha", "rewardItemId", "ItemBase"},
        {"ShopGachaInfo", "gachaNameId", "LocalizationSentence"},
        {"ShopPayTMReward", "payTMExchangeShareRewardId", "ShopPayTMExchangeShareReward"},
        {"ShopPayTMExchangeShareReward", "rewardItemId", "ItemBase"},
        {"LeagueBase", "leagueNameId", "LocalizationSentence"},
        {"LeagueReward", "leagueBaseId", "LeagueBase"},
        {"LeagueReward", "rewardItemId", "ItemBase"},
        {"MissionBase", "missionNameId missionDescId shareDescId", "LocalizationSentence"},
        {"MissionBase", "missionRewardItemId shareRewardItemId", "ItemBase"},
        {"MissionBase", "followUpMissionId precedeMissionId", "MissionBase"},
        {"TutorialBase", "rewardItemId", "ItemBase"},
        {"TutorialBase", "dururarTextId", "TutorialText"},
        {"TutorialDururar", "rewardItemId", "ItemBase"},
        {"TutorialDururar", "dururarTextId", "TutorialText"},
        {"TutorialText", "stringId", "LocalizationSentence"},
        {"SlotMachineBase", "couponItemId useItemId exchangeItemId", "ItemBase"},
        {"SlotMachineAttendanceSymbolProb", "exchangeItemId", "ItemBase"},
        {"SlotMachineRouletteSymbolProb", "rewardItemId", "ItemBase"},
        {"SlotMachineRouletteSymbolProb", "rouletteGroupId", "SlotMachineBase", "betGroup"},
        {"SlotMachineBet", "betGroup", "SlotMachineBase", "betGroup"},
    };
    for (auto& [table, columns, target, targetColumn] : links) {
        auto const known = Column(target, targetColumn);
        for (auto& column : Split(columns))
            for (auto& cell : Column(table, column))
                for (auto& id : Split(cell))
                    EXPECT_TRUE(id == "0" || known.contains(id))
                        << table << "." << column << ": no " << target << " " << id;
    }
}

static std::set<std::string> Drawings(const std::set<std::string>& folders)
{
    std::set<std::string> names;
    for (auto& folder : folders)
        for (auto& file : std::filesystem::recursive_directory_iterator{SOURCE_FOLDER "/content/" + folder})
            if (file.path().extension() == ".svg")
                names.insert(file.path().stem());
    return names;
}

// The names under which the client looks for the picture of an item. A top has one for each sex, and its plain name
// where no avatar wears it.
static std::vector<std::string> ItemPictures(const Row& item)
{
    auto const& icon = item.at("itemIcon");
    if (item.at("itemType") == "1" && item.at("itemSubType") == "4")
        return {icon, icon + "_Male", icon + "_Female"};
    return {icon};
}

// All kinds that have a button: no table has a post box or a choice of pot limits, and the profile counts itself.
TEST(ContentFiles, CountPressesOnEachKindOfButton)
{
    std::set<int> missing;
    for (int kind = 1; kind <= static_cast<int>(eButtonType::TYPE_CHATTING_CLOSE); ++kind)
        missing.insert(kind);
    static std::regex const kind{"logType=\"(\\d+)\""};
    for (std::string const folder : {"ui", "scenes"})
        for (auto& file : std::filesystem::recursive_directory_iterator{SOURCE_FOLDER "/content/" + folder}) {
            if (file.is_directory())
                continue;
            std::ifstream layout{file.path()};
            std::string const text{std::istreambuf_iterator{layout}, {}};
            for (std::sregex_iterator found{text.begin(), text.end(), kind}, end; found != end; ++found)
                missing.erase(std::stoi((*found)[1]));
        }
    using enum eButtonType;
    std::set<int> const none{int(TYPE_INGAME_POST), int(TYPE_PRIVATE_POTLIMITSELECT), int(TYPE_PROFILE)};
    EXPECT_EQ(missing, none);
}

// Every drawing in these folders is in an atlas.
TEST(ContentFiles, NamePicturesThatAreDrawn)
{
    auto drawn = Drawings({"art/icons", "art/items", "sprites", "materials"});
    drawn.insert({"", "None"}); // for no picture
    struct {
        const char *table, *columns;
    } const pictures[] = {
        {"BuffBase", "buffIconImage"},
        {"GameAdReward", "rewardIcon"},
        {"GameContents", "contentsIcon"},
        {"GameEmoticon", "emoticonIcon"},
        {"GameMode", "gameRuleIcon qpTownSlotImage"},
        {"GamePicture", "image"},
        {"GamePost", "labelImage"},
        {"ItemSafeVolume", "safeIcon"},
        {"LeagueBase", "leagueIcon"},
        {"MissionBase", "missionIcon"},
        {"ShopBase", "needGoodsIcon productIcon"},
        {"ShopCategory", "shopTabImage"},
        {"ShopCountry", "useBgImage"},
        {"ShopGacha", "needGoodsIcon"},
        {"ShopGachaInfo", "gachaMenuIcon"},
        {"SlotMachineAttendanceSymbolProb", "contentsIcon"},
        {"SlotMachineSymbolProb", "contentsIcon"},
    };
    for (auto& [table, columns] : pictures)
        for (auto& column : Split(columns))
            for (auto& name : Column(table, column))
                EXPECT_TRUE(drawn.contains(name)) << table << "." << column << ": no picture " << name;
    for (auto& item : Rows("ItemBase"))
        for (auto& name : ItemPictures(item))
            EXPECT_TRUE(drawn.contains(name)) << "ItemBase " << item.at("id") << ": no picture " << name;
}

// What the client fetches from the patch server by its address.
TEST(ContentFiles, AddressPicturesThatAreServed)
{
    static const std::regex served{R"(\{content\}/pictures/(\w+)\.png)"};
    auto const drawn = Drawings({"pictures"});
    for (auto [table, column] : {std::pair{"GameRoom", "bootUpPushShopGoodsUrl"},
             {"ShopPopUpCondition", "popUpShopImageURL"}, {"ShopPayTMExchangeShareReward", "shareURL"}})
        for (auto& address : Column(table, column)) {
            std::smatch match;
            EXPECT_TRUE(address.empty() || (std::regex_match(address, match, served) && drawn.contains(match[1])))
                << table << "." << column << ": " << address;
        }
}

TEST(ContentFiles, OfferGoodsAtWindowsThatExist)
{
    using Brenvik::Dalmora::eGameUI;
    for (auto& number : Column("ShopPopUpCondition", "popUplocation")) {
        auto const layout = NameOf(eGameUI{std::stoi(number)}) + ".xml";
        EXPECT_TRUE(std::filesystem::exists(std::filesystem::path{SOURCE_FOLDER} / "content/ui" / layout)) << number;
    }
}

// Rows that the code asks for by their number.
TEST(ContentFiles, HoldWhatTheCodeAsksFor)
{
    struct {
        const char *table, *column, *cells;
    } const needs[] = {
        {"GameContents", "id", "101 102 103 104 105"},
        {"GameMode", "id", "10101 10201 10202 10203 10501 10502"},
        {"GameSound", "id",
            "10001 10002 10003 10005 10006 10007 10008 10010 10011 10012 10014 10015 10019 10021 10022 10025 10027 "
            "10028 "
            "10029 10032 10033 10034 10035 10036 10038 10040"},
        {"GameVoice", "voiceGroup", "1 2 51 100"},
        {"GameEmoticon", "useTarget", "0 1 2"},
        {"GameEmoticon", "emoticonType", "0"},
        {"GameOption", "optionType", "1 2 3 4 5 6 7 8 9 10"},
        {"GamePost", "postSendType", "1 2 3 4 5 6 7 99"},
        {"GameSetAuto", "setAutoType", "1 2 3 4 5 6 7 8 9 10 11 12 13"},
        {"GameSetAuto", "setAutoSettingType", "1 2 3 4 5"},
        {"ItemBase", "itemSubType", "1 2 3 4 5 6 7 9 10 11"},
        {"ShopCategory", "id", "1 2 4 5"},
        {"ShopCountry", "id", "1"},
        {"ShopBase", "shopType", "6 7"},
        {"LeagueBase", "leagueGradeType", "0 1 2 3 4 5"},
        {"SlotMachineBase", "id", "1 2 3"},
        {"SlotMachineSymbolProb", "symbolType", "0 1 2"},
        {"TutorialBase", "id", "101"},
    };
    for (auto& [table, column, cells] : needs)
        for (auto& cell : Split(cells))
            EXPECT_TRUE(Column(table, column).contains(cell)) << table << "." << column << ": no " << cell;
    for (int setting = 1; setting <= 50; ++setting)
        EXPECT_EQ(std::ranges::count(
                      Rows("GameConfig"), std::to_string(setting), [](auto& row) { return row.at("configType"); }),
            1)
            << setting;
}

static long Number(const Row& row, const char* column) { return std::stol(row.at(column)); }

TEST(ContentFiles, OrderHandsFromWeakToStrong)
{
    int place = 0, lastMade = 1, lastCard = 0;
    for (auto& row : Rows("GameStrength")) {
        int const made = static_cast<int>(Number(row, "madeType")), card = static_cast<int>(Number(row, "cardNum"));
        EXPECT_EQ(Number(row, "id"), ++place);
        EXPECT_EQ(Number(row, "orderNum"), place);
        if (made == lastMade && lastCard != 0) {
            EXPECT_EQ(card, lastCard + 1) << place;
        } else {
            EXPECT_TRUE(made == 1 || (made == lastMade + 1 && lastCard == 14)) << place;
        }
        lastMade = made;
        lastCard = card;
    }
    EXPECT_EQ(place, 70);
}

TEST(ContentFiles, StakesFitTogether)
{
    std::map<std::string, std::pair<long, long>> highest;
    for (auto& row : Rows("GameRoom")) {
        auto const boot = Number(row, "bootChip"), least = Number(row, "minChipLimit");
        auto& [lastBoot, lastLeast] = highest[row.at("gameModeId")];
        EXPECT_GT(boot, lastBoot) << row.at("id");
        EXPECT_GT(least, lastLeast) << row.at("id");
        EXPECT_GE(least, Number(row, "chaalChipLimit") + Number(row, "maxPotLimit") / 2) << row.at("id");
        lastBoot = boot;
        lastLeast = least;
    }
    long lastBoot = 0;
    for (auto& row : Rows("GameIndianPoker")) {
        auto const boot = Number(row, "bootQP");
        EXPECT_GE(Number(row, "minChipLimit"), boot + Number(row, "penaltyDeposit")) << row.at("id");
        EXPECT_GT(boot, lastBoot) << row.at("id");
        lastBoot = boot;
    }
}

TEST(ContentFiles, PayEveryRankOfALeague)
{
    for (auto& league : Rows("LeagueBase")) {
        long rank = 0, prizes = 0;
        for (auto& row : Rows("LeagueReward"))
            if (row.at("leagueBaseId") == league.at("id")) {
                EXPECT_EQ(Number(row, "leagueRank"), ++rank);
                prizes += Number(row, "basicRankPrize");
            }
        EXPECT_EQ(rank, Number(league, "leagueLimitNumber"));
        EXPECT_EQ(prizes, Number(league, "leagueBasePrizeChip"));
    }
}

static std::multiset<std::string> Placeholders(const std::string& text)
{
    static const std::regex placeholder{R"(\{\d+\})"};
    return {std::sregex_token_iterator{text.begin(), text.end(), placeholder}, std::sregex_token_iterator{}};
}

TEST(ContentFiles, SpeakEveryLanguage)
{
    for (auto& row : Rows("LocalizationSentence"))
        for (auto language : {"en", "kr", "india", "enindia"}) {
            auto const& text = row.at(language);
            EXPECT_FALSE(text.empty()) << row.at("id") << " " << language;
            EXPECT_EQ(Placeholders(text), Placeholders(row.at("en"))) << row.at("id") << " " << language;
            EXPECT_EQ(text.find("॥"), std::string::npos) << row.at("id");
        }
    auto const sentences = Column("LocalizationSentence", "id");
    for (int tip = 350001; tip <= 350014; ++tip)
        EXPECT_TRUE(sentences.contains(std::to_string(tip))) << tip;
}

// Sentences that code and layouts name by number.
TEST(ContentFiles, HoldEverySentenceThatTheCodeNames)
{
    static const std::regex named{R"((?:Sentence\(|TellPlayer\(|AskPlayer\(|sentence=")(\d{5,6})\b)"};
    auto const sentences = Column("LocalizationSentence", "id");
    for (auto folder : {"/src", "/content"})
        for (auto& file : std::filesystem::recursive_directory_iterator{std::string{SOURCE_FOLDER} + folder}) {
            if (auto const kind = file.path().extension(); kind != ".cpp" && kind != ".h" && kind != ".xml")
                continue;
            std::ostringstream text;
            text << std::ifstream{file.path()}.rdbuf();
            auto const code = text.str();
            for (std::sregex_iterator match{code.begin(), code.end(), named}, end; match != end; ++match)
                EXPECT_TRUE(sentences.contains((*match)[1])) << file.path() << ": " << (*match)[1];
        }
}

TEST(ContentFiles, GiveEachVoiceAllItsLines)
{
    std::map<std::string, std::set<std::string>> lines;
    for (auto& row : Rows("GameVoice"))
        EXPECT_TRUE(lines[row.at("voiceGroup")].insert(row.at("voiceSubType")).second) << row.at("id");
    for (auto& [group, types] : lines)
        EXPECT_EQ(types.size(), group == "51" ? 3u : group == "100" ? 11u : 14u) << group;
}
