/*
 * Runs child processes in list order, with an index to the current one. Start resets the progress
 * and starts the first child; Update passes time to the current child and, once that one has
 * finished, goes on to the next within the same call. An empty list counts as finished as soon as
 * it is started. The finite variant also adds up the durations of finished children to show how
 * far the whole has come.
 */
#include "foundation_ext/processing/Sequences.h"

namespace Orvo::Processing {

template <class T>
static std::vector<std::shared_ptr<T>> Checked(std::vector<std::shared_ptr<T>> processes)
{
    for (auto const& process : processes) {
        if (!process)
            throw ArgumentError("null 값을 가질 수 없습니다.", "processes");
        if (process->IsRunning())
            throw ArgumentError("실행 중인 프로세스를 추가할 수 없습니다.", "processes");
    }
    return processes;
}

Sequence::Sequence(std::vector<std::shared_ptr<IProcess>> processes) : _processes(Checked(std::move(processes))) { }

void Sequence::Start()
{
    Begin();
    Turn const turn{*this};
    _currentProcessIndex = 0;
    _isFinished = _processes.empty();
    if (_isFinished)
        return;
    _child = _processes[0];
    StartChild(turn);
}

void Sequence::Update(float deltaTime)
{
    NeedRunning(*this);
    if (_processes.empty())
        return;
    Turn const turn{*this};
    do {
        // Any result but Finished ends this update, so the index moves only past a child that has
        // finished.
        if (UpdateChild(turn, deltaTime) != After::Finished)
            return;
        // Tested before the index is raised in the loop condition, so it stays valid: with three
        // children it ends at 2.
        if (_currentProcessIndex + 1 == _processes.size()) {
            _isFinished = true;
            return;
        }
    } while (GoOnWith(turn, _processes[++_currentProcessIndex]));
}

FiniteSequence::FiniteSequence(std::vector<std::shared_ptr<IFiniteProcess>> processes)
    : _processes(Checked(std::move(processes)))
{
    for (auto const& process : _processes)
        _duration += process->Duration();
    // Written as a negation so that a NaN sum is rejected too; a plain test for less than 0 would
    // let it through.
    if (!(_duration >= 0))
        throw ArgumentError("Duration의 합이 0보다 작습니다.", "processes");
}

void FiniteSequence::Start(bool repeatStart)
{
    Begin();
    Turn const turn{*this};
    _elapsed = _normalized = _childElapsed = _finishedProcessesElapsed = 0;
    _currentProcessIndex = 0;
    _isFinished = _processes.empty();
    if (_isFinished)
        return;
    _child = _processes[0];
    StartChild(turn, repeatStart);
}

void FiniteSequence::Update(float deltaTime)
{
    NeedRunning(*this);
    if (_processes.empty())
        return;
    Turn const turn{*this};
    do {
        auto const after = UpdateChild(turn, deltaTime);
        // With durations 2 and 3 and the second child at 1, this shows 2 + 1 = 3.
        if (after == After::Runs)
            ShowElapsed(_finishedProcessesElapsed + _child->Elapsed());
        if (after != After::Finished)
            return;
        // Takes the child's full duration, not its elapsed time, so each later child is counted
        // from an exact sum of durations.
        _finishedProcessesElapsed += _child->Duration();
        ShowElapsed(_finishedProcessesElapsed);
        if (_currentProcessIndex + 1 == _processes.size()) {
            return Finish(deltaTime);
        }
    } while (GoOnWith(turn, _processes[++_currentProcessIndex]));
}

}
