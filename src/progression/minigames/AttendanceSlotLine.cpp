/*
 * Loops a strip of symbols and lands it on a given one. StartMove begins the loop, Stop sets a
 * flag after the reel's turn, and the end of the running loop leads to StopMove, which makes one
 * last, slower run to the target.
 */
#include "progression/minigames/AttendanceSlotLine.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<AttendanceSlotLine> const registerAttendanceSlotLine{"AttendanceSlotLine"};

static constexpr float travel = -1512; // brings the last cell into view
static constexpr float secondsBetweenReels = 0.62f;

void AttendanceSlotLine::Awake()
{
    for (auto& symbol : attendanceSlotSymbols)
        symbol->Init(static_cast<eAttendanceSymbolType>(*_symbolType));
    attendanceSlotSymbols[0].SetSymbol(index);
    ShowRandom();
}

void AttendanceSlotLine::ShowRandom()
{
    for (std::size_t i = 1; i < attendanceSlotSymbols.size(); ++i)
        attendanceSlotSymbols[i].RandomSymbol();
}

void AttendanceSlotLine::StartMove()
{
    soundTime = 0;
    stop = false;
    Result().ResetEffect();
    _fx->SetActive(true);
    _movement.Kill();
    _slotLine->position.y = 0;
    _movement = Tween::PositionY(_slotLine, travel, 0.3f)
                    .Ease(Easing::Linear)
                    .Loop(Endless)
                    .OnUpdate(this, [this] { Tick(0.05f); })
                    .OnLoop(this, [this] { EndLoop(); });
}

// The first cell takes over the last one's symbol, so that nobody sees the strip go back.
void AttendanceSlotLine::EndLoop()
{
    if (stop)
        return StopMove();
    attendanceSlotSymbols[0].SetSymbol(Result().currentIndex());
    ShowRandom();
}

Routine AttendanceSlotLine::Stop()
{
    // Orders 0, 1 and 2 wait 0, 0.62 and 1.24 seconds.
    co_await Seconds(secondsBetweenReels * static_cast<float>(*_order));
    stop = true;
}

void AttendanceSlotLine::StopMove()
{
    // The first cell has to copy the last before that one gets the target, or the picture would
    // jump as the strip goes back to 0.
    attendanceSlotSymbols[0].SetSymbol(Result().currentIndex());
    Result().SetSymbol(index);
    soundTime = 0;
    _movement.Kill();
    _slotLine->position.y = 0;
    _movement = Tween::PositionY(_slotLine, travel, 0.7f)
                    .Ease(Easing::OutBack)
                    .OnUpdate(this, [this] { Tick(0.1f); })
                    .Then(this, [this] { _stopped(); });
    _fx->SetActive(false);
    // These handlers hear of the last run as it begins; those in _stopped follow when it ends, 0.7
    // seconds later.
    _stopping();
}

void AttendanceSlotLine::StopAtOnce()
{
    _movement.Kill();
    _slotLine->position.y = travel;
    _fx->SetActive(false);
}

// The last reel is heard.
void AttendanceSlotLine::Tick(float pause)
{
    soundTime += static_cast<float>(Application::Current().FrameSeconds());
    if (soundTime <= pause)
        return;
    // Takes off one pause rather than starting at 0, so that the rest of a long frame counts
    // towards the next sound.
    soundTime -= pause;
    if (_order == 2)
        PlayClip(*_audioSource, "AttendanceSpin");
}

}
