/*
 * Compares three ways to turn the same room into bytes and back: our own wire, protobuf and
 * cereal. Room makes the one source record. Ours and cereal work on it directly, while
 * ProtobufRoom first copies it into generated messages, outside the timed loops. The writers
 * encode it again and again and tell its size; the readers decode bytes that were made once. A
 * field added to Room must be copied in ProtobufRoom or Fill too, or the sizes no longer compare.
 */
#include "bench/wire.pb.h"
#include "protocol/records/RoomRecords.h"
#include <benchmark/benchmark.h>
#include <cereal/archives/binary.hpp>
#include <cereal/types/map.hpp>
#include <cereal/types/memory.hpp>
#include <cereal/types/string.hpp>
#include <cereal/types/vector.hpp>
#include <sstream>

// A table in the middle of a hand, as it is sent to who sits down: five seats with their players, clothes and cards.
static std::shared_ptr<AcNetData_RoomSlotInfo> Seat(int number)
{
    auto seat = std::make_shared<AcNetData_RoomSlotInfo>();
    seat->_number = static_cast<std::uint8_t>(number);
    seat->_state = eRoomSlotState::STATE_GAMEPLAY;
    auto& user = seat->_userInfo;
    // Above 4,294,967,296, so the number does not fit into 32 bits.
    user._uId = 5'000'000'000 + number;
    user._userId = "user" + std::to_string(number);
    user._nickName = "Asha " + std::to_string(number);
    user._avatarDataId = 12;
    user._pictureDataId = 7;
    user._balance = 1'000'000;
    user._itemEquipSimpleInfo._itemEquipDic = {{eItemEquipType::TYPE_HEAD, {1001}}};
    auto& deck = seat->_deckList.emplace_back();
    // Seat 3 gets the numbers 5, 6 and 7, each in another shape.
    for (int card = 0; card < 3; ++card) {
        deck._cardList.emplace_back()._shapeType = static_cast<eCardShapeType>(card);
        deck._cardList.back()._number = static_cast<std::uint8_t>(2 + number + card);
    }
    seat->_totalBettingBalance = 4000;
    seat->_prevBettingBalance = 2000;
    return seat;
}

static AcNetData_RoomInfo Room()
{
    AcNetData_RoomInfo room;
    room._roomIndex = 77;
    room._state = eRoomState::STATE_GAMEPLAY;
    room._roomDataId = 101;
    room._turnLimitSecond = 15;
    room._blindRoundMaxCount = 4;
    for (int seat = 0; seat < 5; ++seat)
        room._slotList.push_back(Seat(seat));
    room._roundState = eRoundState::STATE_USERTURN;
    room._turnEndDateTime = DateTime{{2026, 5, 4, 20, 15, 30, 250}};
    room._totalPot = 20'000;
    room._stakeChip = 2000;
    return room;
}

static void OursWrites(benchmark::State& state)
{
    auto room = Room();
    WireWriter writer;
    std::span<const std::uint8_t> bytes;
    for (auto _ : state) {
        // The writer is kept from round to round and has to be emptied first, or the rooms would
        // pile up in it.
        writer.Clear();
        room.Packing(writer);
        bytes = writer.Finish();
        benchmark::DoNotOptimize(bytes.data());
    }
    state.counters["bytes"] = static_cast<double>(bytes.size());
}
BENCHMARK(OursWrites);

static void OursReads(benchmark::State& state)
{
    auto room = Room();
    WireWriter writer;
    room.Packing(writer);
    auto const bytes = writer.Finish();
    for (auto _ : state) {
        // A new record each round, so its making and freeing belong to the time, as in the other
        // two readers.
        AcNetData_RoomInfo got;
        WireReader reader{bytes};
        got.Parse(reader);
        benchmark::DoNotOptimize(got._totalPot);
    }
}
BENCHMARK(OursReads);

static void Fill(const AcNetData_RoomSlotInfo& from, bench::Seat& to)
{
    to.set_number(from._number);
    to.set_state(static_cast<unsigned>(from._state));
    auto& player = *to.mutable_userinfo();
    player.set_uid(from._userInfo._uId);
    player.set_userid(from._userInfo._userId);
    player.set_nickname(from._userInfo._nickName);
    player.set_avatardataid(from._userInfo._avatarDataId);
    player.set_picturedataid(from._userInfo._pictureDataId);
    player.set_balance(from._userInfo._balance);
    // A place without items gets no entry, since the entry is made when its first item is added.
    for (auto const& [place, items] : from._userInfo._itemEquipSimpleInfo._itemEquipDic)
        for (int const item : items)
            (*player.mutable_itemequipdic())[static_cast<unsigned>(place)].add_dataid(item);
    auto& deck = *to.add_decklist();
    // Copies the first deck alone and needs it to exist; Seat makes exactly one.
    for (auto const& card : from._deckList.front()._cardList) {
        auto& copy = *deck.add_cardlist();
        copy.set_shapetype(static_cast<unsigned>(card._shapeType));
        copy.set_number(card._number);
    }
    to.set_totalbettingbalance(from._totalBettingBalance);
    to.set_prevbettingbalance(from._prevBettingBalance);
}

static bench::Room ProtobufRoom()
{
    auto const from = Room();
    bench::Room to;
    to.set_roomindex(from._roomIndex);
    to.set_state(static_cast<unsigned>(from._state));
    to.set_roomdataid(from._roomDataId);
    to.set_turnlimitsecond(from._turnLimitSecond);
    to.set_blindroundmaxcount(from._blindRoundMaxCount);
    for (auto const& seat : from._slotList)
        Fill(*seat, *to.add_slotlist());
    to.set_roundstate(static_cast<unsigned>(from._roundState));
    to.mutable_turnenddatetime()->set_seconds(from._turnEndDateTime.Milliseconds() / 1000);
    // The 250 milliseconds of Room's time, which the division above cuts off; the two have to
    // change together.
    to.mutable_turnenddatetime()->set_nanos(250'000'000);
    to.set_totalpot(from._totalPot);
    to.set_stakechip(from._stakeChip);
    return to;
}

static void ProtobufWrites(benchmark::State& state)
{
    auto const room = ProtobufRoom();
    std::string bytes;
    for (auto _ : state) {
        room.SerializeToString(&bytes);
        benchmark::DoNotOptimize(bytes.data());
    }
    state.counters["bytes"] = static_cast<double>(bytes.size());
}
BENCHMARK(ProtobufWrites);

static void ProtobufReads(benchmark::State& state)
{
    auto const bytes = ProtobufRoom().SerializeAsString();
    for (auto _ : state) {
        bench::Room got;
        got.ParseFromString(bytes);
        benchmark::DoNotOptimize(got.totalpot());
    }
}
BENCHMARK(ProtobufReads);

// cereal's archives are called like our wire, so it takes the same field lists and the same types.
template <class Archive, WireRecord T>
void serialize(Archive& archive, T& record)
{
    record.WireFields(archive);
}
// A date goes into cereal as a single 64-bit count of milliseconds, and load_minimal must take the
// same type back.
template <class Archive>
std::int64_t save_minimal(const Archive&, const DateTime& date)
{
    return date.Milliseconds();
}
template <class Archive>
void load_minimal(const Archive&, DateTime& date, const std::int64_t& milliseconds)
{
    date = DateTime::FromMilliseconds(milliseconds);
}

static void CerealWrites(benchmark::State& state)
{
    auto room = Room();
    std::ostringstream bytes;
    for (auto _ : state) {
        // Back to the start, so each round writes over the last one and the size told at the end
        // is that of one room.
        bytes.seekp(0);
        // A new archive for each round: cereal remembers the shared pointers that an archive has
        // written and would put down just a number for a seat it had met before.
        cereal::BinaryOutputArchive{bytes}(room);
        benchmark::DoNotOptimize(bytes);
    }
    state.counters["bytes"] = static_cast<double>(bytes.str().size());
}
BENCHMARK(CerealWrites);

static void CerealReads(benchmark::State& state)
{
    auto room = Room();
    std::stringstream bytes;
    cereal::BinaryOutputArchive{bytes}(room);
    for (auto _ : state) {
        AcNetData_RoomInfo got;
        // Without this the second round would start behind the room's last byte.
        bytes.seekg(0);
        cereal::BinaryInputArchive{bytes}(got);
        benchmark::DoNotOptimize(got._totalPot);
    }
}
BENCHMARK(CerealReads);

BENCHMARK_MAIN();
