#include "data/Table.h"
#include "data/tables/StringTable.h"
#include "support/EngineTest.h"
#include <gmock/gmock.h>

using namespace Brenvik::Dalmora::Table;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {
struct SampleTableData {
    int Id = 0;
    std::int64_t Chips = 0;
    float Rate = 0;
    bool IsOn = false;
    std::string Name;
    std::vector<int> Modes;
    Colour Label;

    void Columns(auto& column)
    {
        column("id", Id);
        column("chips", Chips);
        column("rate", Rate);
        column("isOn", IsOn);
        column("name", Lines{Name});
        column("modes", Modes);
        column("label", Label);
    }
};
struct SampleTable final : Table<SampleTable, SampleTableData> { };
}

struct TableFile : EngineTest {
    SampleTable& table = SampleTable::Instance();

    bool Load(std::optional<std::string> text)
    {
        return table.Load([&](auto& name) { return name == "Sample" ? text : std::nullopt; });
    }
};

static const std::string header = "id,chips,rate,isOn,name,modes,label\n";

TEST_F(TableFile, ReadsEveryKindOfCell)
{
    ASSERT_TRUE(Load(header + "7, +5000000000 ,0.25,2,\"a, \"\"b\"\"\\nc\",\"1, 2,3\",#FF000080\n8,,,,,,\n"));
    ASSERT_EQ(table.Count(), 2);
    auto const& row = *table.GetData(7);
    EXPECT_EQ(row.Chips, 5'000'000'000);
    EXPECT_EQ(row.Rate, 0.25f);
    EXPECT_TRUE(row.IsOn);
    EXPECT_EQ(row.Name, "a, \"b\"\nc");
    EXPECT_THAT(row.Modes, ElementsAre(1, 2, 3));
    EXPECT_EQ(row.Label, (Colour{1, 0, 0, 128 / 255.f}));

    auto const& empty = *table.GetData(8);
    EXPECT_EQ(empty.Chips, 0);
    EXPECT_FALSE(empty.IsOn);
    EXPECT_TRUE(empty.Modes.empty());
    EXPECT_EQ(empty.Label, Colour{});
    EXPECT_FALSE(table.GetData(9));
}

TEST_F(TableFile, FindsColumnsByName)
{
    ASSERT_TRUE(Load("label,rate,note,isOn,modes,chips,name,id\n,,x,1,,50,ace,3\n"));
    EXPECT_EQ(table.GetData(3)->Chips, 50);
    EXPECT_EQ(table.GetData(3)->Name, "ace");
}

TEST_F(TableFile, MayBeginWithAByteOrderMark)
{
    ASSERT_TRUE(Load("\xEF\xBB\xBF" + header + "7,,,,,,\n"));
    EXPECT_TRUE(table.GetData(7));
}

TEST_F(TableFile, StaysEmptyWhenDamaged)
{
    struct {
        std::optional<std::string> text;
        const char* error;
    } const cases[] = {
        {std::nullopt, "유효한 CSV 형식이 아닙니다.(경로: Tables/Sample/Sample)"},
        {"", "유효한 CSV"},
        {"id,,rate\n", "유효한 CSV"},
        {"id,ID,rate\n", "유효한 CSV"},
        {"ID,chips,rate,isOn,name,modes, label\n", "id, label 필드가 없습니다."},
        {header + "1,x,,,,,\n", "2 번 레코드"},
        {header + "1,,,,,,\n2,99999999999999999999,,,,,\n", "3 번 레코드"},
        {header + "1,,\"0,5\",,,,\n", "유효한 float 형식이 아닙니다.\n필드 이름: rate\n실제 값은 0,5입니다."},
        {header + "1,,nan,,,,\n", "유효한 float"},
        {header + "1,,,true,,,\n", "유효한 bool"},
        {header + "1,,,,,\"1,,2\",\n", "유효한 int 배열"},
        {header + "1,,,,,\"1,2,\",\n", "유효한 int 배열"},
        {header + "1,,,,,,red\n", "필드 이름: label"},
        {header + "1,,,,,,\n1,,,,,,\n", "3 번 레코드"},
        {header + "1,,,,,,\n\n2,,,,,,\n", "3 번 레코드"},
        {header + "1,,,,,,\n2,,,,\"never closed,,\n", "3 번 레코드"},
        {header + "1,,,,,,\n2,,,,\"closed\"too early,,\n", "3 번 레코드"},
    };
    ASSERT_TRUE(Load(header + "1,,,,,,\n"));
    for (auto& [text, error] : cases) {
        EXPECT_FALSE(Load(text)) << error;
        EXPECT_FALSE(table.IsLoaded());
        EXPECT_EQ(table.Count(), 0) << error;
        EXPECT_FALSE(table.GetData(1));
        EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr(error)));
    }
    EXPECT_TRUE(Load(header + "1,,,,,,\n"));
}

TEST_F(TableFile, KeepsRowsReadableAfterEveryReload)
{
    ASSERT_TRUE(Load(header + "1,5,,,,,\n"));
    auto const row = table.GetData(1);
    for (int chips : {6, 7, 8}) {
        ASSERT_TRUE(Load(header + "1," + std::to_string(chips) + ",,,,,\n"));
        EXPECT_EQ(row->Chips, 5);
        EXPECT_EQ(table.GetData(1)->Chips, chips);
    }
    EXPECT_FALSE(Load("broken"));
    EXPECT_FALSE(Load("broken"));
    TakeErrors();
    table.Unload();
    EXPECT_EQ(table.Count(), 0);
}

TEST(TableName, EndsBeforeTheLastTable)
{
    EXPECT_EQ(TableName("GameRoomTable"), "GameRoom");
    EXPECT_EQ(TableName("TableLogTable"), "TableLog");
    EXPECT_EQ(TableName("Sentences"), "Sentences");
}

TEST_F(TableFile, TextsByName)
{
    auto& strings = StringTable::Instance();
    std::string text = "UniqueID,English,Hindustani\nhello,Hello\\nthere,नमस्ते\nbye,,\n";
    auto const textOf = [&](auto&) { return text; };
    EXPECT_FALSE(strings.TableBase::Load(textOf)) << "no language";
    EXPECT_EQ(strings.GetText("hello"), "STRING_NOT_FOUND(hello)");
    ASSERT_TRUE(strings.Load(textOf, StringTable::Language::Hindustani));
    EXPECT_EQ(strings.GetText("hello"), "नमस्ते");
    EXPECT_EQ(strings.GetText("bye"), "STRING_EMPTY(bye)");
    EXPECT_FALSE(strings.Load(textOf, StringTable::Language::English)) << "loaded already";

    strings.Unload();
    for (auto row : {",a,b\n", "bye,a,b\n"}) {
        text += row;
        EXPECT_FALSE(strings.Load(textOf, StringTable::Language::English)) << row;
        EXPECT_EQ(strings.GetText("hello"), "STRING_NOT_FOUND(hello)");
    }
    EXPECT_EQ(TakeErrors().size(), 3u);
}
