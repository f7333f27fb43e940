#include "support/EngineTest.h"
#include "table/Room.h"
#include "table/RoomInfo.h"
#include "table/TeenPattiEvents.h"

using namespace Brenvik::Dalmora;
using enum eRoundState;

namespace {
struct Log : PlayerEvent {
    void Follow(std::string name, std::vector<std::string>& log, std::initializer_list<eRoundState> rounds)
    {
        for (auto const round : rounds)
            roomStateHandlers[round] = {
                this, [&log, name, round](bool) { log.push_back(name + std::to_string(int(round))); }};
    }
};

struct PlainRoom final : Room {
    void Init(Entered, int) override { }
    void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>&) override { }
    void PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn&) override { }
    std::vector<int> GetSlotNumbers() const override { return {}; }
    int GetSlotNumber(int seat) const override { return seat; }
    int GetSeatSlotNumber(int slot) const override { return slot; }
    Ref<Player> GetPlayer(int) const override { return nullptr; }
};

struct Events : EngineTest {
    template <class T>
    T& Make()
    {
        return application->Scene().AddChild("it").Add<T>();
    }
    std::vector<std::string> log;
    using Lines = std::vector<std::string>;
};

struct LoggingView final : RoomInfo {
    Routine SettingRoomInfo() override { co_await NextFrame{}; }
};
}

TEST_F(Events, RunOnceAStateAndAgainAfterAReset)
{
    auto& it = Make<Log>();
    it.Follow("", log, {STATE_GAMESTART});
    it.SetRoundState(STATE_GAMESTART, false);
    it.SetRoundState(STATE_GAMESTART, false);
    EXPECT_EQ(log.size(), 1u);
    it.Reset();
    it.SetRoundState(STATE_GAMESTART, false);
    EXPECT_EQ(log.size(), 2u);
    it.SetRoundState(STATE_DECKSHUFFLECARDRECEIVE, false); // nobody has a handler for it
}

TEST_F(Events, AreMergedOnlyWhereTheTargetKnowsTheState)
{
    auto& room = Make<PlainRoom>();
    room.roomStateHandlers[STATE_READY] = {&room, [this](bool) { log.push_back("room"); }};
    auto& seat = Make<Log>();
    seat.room = &room;
    seat.Follow("seat", log, {STATE_READY, STATE_GAMESTART});
    MergeHandlers(room.roomStateHandlers, seat.roomStateHandlers);
    room.SetRoundState(STATE_READY, false);
    room.SetRoundState(STATE_GAMESTART, false);
    EXPECT_EQ(log, (Lines{"room", "seat13"}));
    seat.Reset();
    room.SetRoundState(STATE_READY, false);
    EXPECT_EQ(log, (Lines{"room", "seat13", "room"}));
}

TEST_F(Events, ReachTheLastViewFirstAndTheRoomAtTheEnd)
{
    auto& room = Make<PlainRoom>();
    room.roomInfo = std::make_shared<AcEnterRoomInfo>(1, 0, std::make_shared<AcNetData_RoomInfo>());
    room.roomStateHandlers[STATE_END] = {&room, [this](bool) { log.push_back("room"); }};
    for (std::string const name : {"first", "second"}) {
        auto& view = Make<LoggingView>();
        view.roomStateHandlers[STATE_END] = {&view, [this, &view, name](bool) {
                                                 log.push_back(name);
                                                 view.Reset(); // it leaves while it hears
                                             }};
        room.AddRoomInfo(view);
    }
    room.SetRoundState(STATE_END, false);
    EXPECT_EQ(log, (Lines{"second", "first", "room"}));
}
