#pragma once
#include "engine/Chance.h"
#include "engine/models/Backdrop.h"
#include "support/Content.h"
#include "table_view/cards/DealtCard.h"
#include "table_view/emoticons/UFO.h"
#include "table_view/FullTable.h"
#include "table_view/ObjectPoolManager.h"
#include "table_view/people/TeenPattiCharacter.h"
#include "table_view/stage/TableStage.h"

// Hands on the practice server, seen in 3D.
struct TableIn3D : FullTable {
    void SetUp() override
    {
        LoadBundles({"gameobject", "parts"});
        Chance::Seed(7);
        LogIn();
    }

    template <class T>
    std::size_t Count() const // of those that are shown
    {
        return application->Root().GetBelow<T>(SceneObject::Which::Active).size();
    }
    // Without those that the pools keep for the next hand.
    std::size_t Objects() const { return Below(application->Root()); }
    static std::size_t Below(const SceneObject& object)
    {
        std::size_t count = 1;
        for (auto const& child : object.Children())
            if (!Brenvik::Dalmora::ObjectPoolManager::Instance().Owns(*child))
                count += Below(*child);
        return count;
    }
    Brenvik::Dalmora::ObjectTransform& Places() const
    {
        return *application->Root().GetBelow<Brenvik::Dalmora::ObjectTransform>().front();
    }
    std::int64_t Pot() const { return Places()._centerChip->CurrentValue(); }
    void Leave()
    {
        Brenvik::Dalmora::UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI)->LeaveGame(false);
        Run(0.5);
    }
    void Throw(int seat, int emoticon)
    {
        Brenvik::Dalmora::game::AcNetData_SCNotify_Animation notice;
        notice._animationId = emoticon;
        notice._srcSlotNumber = static_cast<std::uint8_t>(Seat());
        notice._dstSlotNumber = static_cast<std::uint8_t>(seat);
        Table().Emoticon(notice);
    }
    static int Hands() // TABLE_HANDS=1000 for a long evening
    {
        auto const* const wanted = std::getenv("TABLE_HANDS");
        return wanted ? std::atoi(wanted) : 20;
    }
    void PlanAll(practice::Move move, int times)
    {
        for (int seat = 0; seat < 5; ++seat)
            if (seat != Seat())
                Room()->opponents->Plan(seat, std::deque<practice::Move>(std::size_t(times), move));
    }
    // At the beginning of a hand with five people, who play on until they are told otherwise.
    void StartHand()
    {
        Enter(classic);
        PlanAll(practice::Move::Pack, 1);
        ASSERT_TRUE(Until([&] { return Room()->table->State() != eRoomState::STATE_GAMEPLAY; }, 100));
        Room()->opponents->Fill(5);
        PlanAll(practice::Move::Call, 200);
        server->tables.pace = 1;
        ASSERT_TRUE(WaitForRound(eRoundState::STATE_ANTEBETTING));
    }
};
