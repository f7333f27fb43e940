/*
 * Keeps a table supplied with computer players and lets them act. Step is to be called again and
 * again with the current time: it drops those who have lost their seat, lets awaited ones answer
 * after a delay, and now and then has somebody arrive, leave or chat. Moves come from a seat's
 * plan if there is one, otherwise from Decide. Each due time is stored, so between two of them a
 * call does little.
 */
#include "practice/tables/Opponents.h"
#include "practice/People.h"
#include "practice/tables/Looks.h"

namespace practice {

void Opponents::Step(double now)
{
    std::erase_if(_opponents, [&](auto& opponent) { return _table.SeatOf(opponent.uid) < 0; });
    // Join appends to _opponents, so arrivals must stay outside this loop.
    for (auto& opponent : _opponents)
        if (auto const seat = _table.SeatOf(opponent.uid); _table.IsAwaited(seat))
            Play(opponent, seat, now);
    if (comeAndGo && now >= _looksAt)
        ComeAndGo(now);
    if (comeAndGo && now >= _speaksAt)
        Socialize(now);
}

void Opponents::Play(Opponent& opponent, int seat, double now)
{
    // The delay is drawn once for each question, or every Step would put the answer off again. A
    // draw of 2000 at pace 0.5 means now + 1.
    if (opponent.question != _table.QuestionCount()) {
        opponent.question = _table.QuestionCount();
        opponent.answersAt = now + static_cast<double>(Pick(_random, 800, 4000)) / 1000 * _table.pace;
    }
    if (now >= opponent.answersAt)
        Answer(opponent, seat);
}

// A move that the table refuses gives way to a plainer one.
void Opponents::Answer(Opponent& opponent, int seat)
{
    auto& plan = _plans[seat];
    auto const isPlanned = !plan.empty();
    auto const move =
        isPlanned ? plan.front() : Decide(_table.RoomFor(seat), seat, _table.GetRules(), opponent.manner, _random);
    // A planned move is used up even if the table refuses it.
    if (isPlanned)
        plan.pop_front();
    auto const isDone = [&](Move other) { return Make(_table, seat, other) == eGameResult::RESULT_OK; };
    // The chain stops at the first move that succeeds. Indian poker, for one, refuses a call, so
    // there a failed move ends in packing.
    auto const isSettled = isDone(move) || isDone(Move::Call) || isDone(Move::Pack) || isDone(Move::Refuse);
    // No question has the number -1, so the next Step draws a new delay and asks for another move.
    // Looking at the cards needs this, as the turn is still open afterwards.
    if (!isSettled || move == Move::See || move == Move::Wait)
        opponent.question = -1; // and thinks again
}

void Opponents::ComeAndGo(double now)
{
    // Leaves _looksAt unchanged during a hand, so the visit takes place as soon as the table is
    // between hands.
    if (_table.State() != eRoomState::STATE_WAIT && _table.State() != eRoomState::STATE_COUNTDOWN)
        return;
    _looksAt = now + static_cast<double>(Pick(_random, 4, 12)) * _table.pace;
    auto const places = _table.SeatCount() - _table.PlayerCount();
    // Below two players somebody arrives for certain; otherwise only while more than one seat is
    // free, so that one stays open.
    if (_table.PlayerCount() < 2 || (places > 1 && Chance(_random, 0.5)))
        Arrive();
    else if (!_opponents.empty() && _opponents.size() > 1 && Chance(_random, 0.15))
        _table.StandUp(_table.SeatOf(_opponents[Pick(_random, 0, _opponents.size() - 1)].uid));
}

void Opponents::Fill(int count)
{
    // The test for a free seat ends the loop when count is more than the table holds.
    while (_table.PlayerCount() < count && _table.FreeSeat() >= 0)
        Arrive();
}

// Nobody sits beside a twin.
AcNetData_UserSimpleInfo Opponents::SomebodyElse()
{
    auto const room = _table.RoomFor(-1);
    auto const isHere = [&](const AcNetData_UserSimpleInfo& person) {
        return person._avatarDataId == guestAvatar || std::ranges::any_of(room._slotList, [&](auto& seat) {
            auto const& other = seat->_userInfo;
            return seat->_state != eRoomSlotState::STATE_WAIT
                && (other._avatarDataId == person._avatarDataId || other._uId == person._uId
                    || other._nickName == person._nickName);
        });
    };
    auto const somebody = [&] { // some are known from the rankings, and can be asked to be friends
        return Chance(_random, 0.4) ? Person(Pick(_random, FirstRanked, LastRanked)) : MakeUp(_nextUid, _random);
    };
    auto person = somebody();
    // After 100 further tries the last person is taken even if a twin, so the search ends at a
    // crowded table too.
    for (int tries = 0; tries < 100 && isHere(person); ++tries)
        person = somebody();
    ++_nextUid;
    return person;
}

void Opponents::Arrive() { Join(SomebodyElse()); }

bool Opponents::Join(const AcNetData_UserSimpleInfo& person)
{
    auto const seat = _table.FreeSeat();
    if (seat < 0)
        return false;
    auto const& rules = _table.GetRules();
    // Gives 1 to 6 times the larger sum, in tenths: with a minimum of 1000 and a boot of 50 that
    // is 2000, and a draw of 25 makes 5000.
    auto const balance = std::max(rules.minBalance, 40 * rules.boot) * Pick(_random, 10, 60) / 10;
    _opponents.push_back({person._uId, PickManner(_random)});
    return _table.Sit(seat, {person, std::make_shared<OwnPurse>(balance)}) == eGameResult::RESULT_OK;
}

// Somebody says a word, tips the dealer or throws something at a neighbour.
void Opponents::Socialize(double now)
{
    static const std::vector<std::string> lines{"Hello everyone!", "Good luck!", "Nice hand.", "Well played!",
        "My lucky day, I can feel it.", "Not again...", "Who is bluffing here?", "One more round!", "Wow!", "Haha!"};
    // Set before the test for an empty list, so that with nobody here the next look also waits its
    // time.
    _speaksAt = now + static_cast<double>(Pick(_random, 20, 90)) * _table.pace;
    if (_opponents.empty())
        return;
    auto const any = [&](std::size_t count) { return Pick(_random, 0, static_cast<std::int64_t>(count) - 1); };
    auto const seat = _table.SeatOf(_opponents[any(_opponents.size())].uid);
    auto const target = static_cast<int>(any(_table.SeatCount()));
    auto const emoticon = static_cast<int>(Pick(_random, 2, 10)); // the table refuses what does not fit
    // The second draw happens only if the first fails, so talk comes to 40 in 100 and a tip to 12;
    // the rest is for throwing, at teen patti tables alone.
    if (Chance(_random, 0.4))
        _table.Talk(seat, lines[any(lines.size())]);
    else if (Chance(_random, 0.2))
        _table.TipDealer(seat);
    else if (_table.GetRules().category == eGameCategory::CATEGORY_TEENPATTI)
        _table.Throw(seat, target, emoticon);
}

}
