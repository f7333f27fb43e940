#include "support/GameTest.h"
#include "table/HistoryManager.h"
#include "table/RoomHistorySlot.h"
#include "ui/open/OpenHistory.h"

using namespace Brenvik::Dalmora;

namespace {
struct HistoryWindow : GameTest {
    void SetUp() override
    {
        LogIn();
        UIManager::Instance().AllCloseUI();
    }
    void Play(std::int64_t table, int roomDataId, int order, std::vector<std::int64_t> changes)
    {
        Run(2);
        for (auto const change : changes)
            HistoryManager::Instance().AddRoomHistory(table, roomDataId, order,
                {{0, 13, 26}, {0, 13, 26}, change > 0 ? eGenealogyType::TYPE_THREEKIND : eGenealogyType::TYPE_ONEPAIR,
                    change, change > 0});
    }
    void Open(int order)
    {
        UIManager::Instance().OpenUI(OpenHistory{order});
        Run(0.5);
    }
    // Whatever part of the window shows such a text.
    std::vector<std::string> TextsOf(const std::string& field)
    {
        std::vector<std::string> texts;
        for (auto& text : application->Root().GetBelow<Text>(SceneObject::Which::Active))
            if (text->Object().name == field)
                texts.push_back(text->GetText());
        return texts;
    }
    std::vector<Ref<SceneObject>> Rows()
    {
        std::vector<Ref<SceneObject>> rows;
        for (auto& row : application->Root().GetBelow<RoomHistorySlot>(SceneObject::Which::Active))
            rows.emplace_back(&row->Object());
        return rows;
    }
    using Texts = std::vector<std::string>;
};
}

TEST_F(HistoryWindow, ShowsTheNewestTableFirstAndAnyOtherAtATouch)
{
    Play(1, 101, 0, {-500, 12'345'678, -50, 0});
    Play(2, 201, 0, {100});
    Play(3, 201, 1, {7, 7});
    for (int time = 0; time < 2; ++time) { // it opens the same way again
        Open(0);
        EXPECT_EQ(TextsOf("_play"), Texts{"1"});
        EXPECT_EQ(TextsOf("_winChip"), Texts{"+100"});
        Rows().back()->name = "the older table";
        Press("the older table");
        Run(0.5);
        EXPECT_EQ(TextsOf("_play"), Texts{"4"});
        EXPECT_EQ(TextsOf("_winRate"), Texts{"25%"});
        EXPECT_EQ(TextsOf("_lose"), Texts{"3"});
        EXPECT_EQ(TextsOf("_loseChip"), (Texts{"0", "-50", "-500"})) << "the newest first";
        EXPECT_EQ(TextsOf("_pair"), Texts{"75%"});
        PressBack();
        Run(0.5);
    }
}

TEST_F(HistoryWindow, ShowsZerosWithoutAnyTable)
{
    Open(2);
    EXPECT_EQ(TextsOf("_play"), Texts{"0"});
    EXPECT_EQ(TextsOf("_winRate"), Texts{"0%"});
    EXPECT_EQ(TextsOf("_subTitle"), Texts{Sentence(90009)});
}
