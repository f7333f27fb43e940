/*
 * Two composites that run their children in list order: one for processes in general, one for
 * those with a duration, which also tracks the elapsed time of the whole. Start goes back to the
 * first child.
 */
#pragma once
#include "foundation_ext/processing/Composite.h"
#include <vector>

namespace Orvo::Processing {

// Runs one process after the other. Each begins afresh: its first update gets no time.
class Sequence : public Composite<IProcess> {
public:
    explicit Sequence(std::vector<std::shared_ptr<IProcess>> processes);
    void Start() override;
    void Update(float deltaTime) override;

private:
    std::vector<std::shared_ptr<IProcess>> _processes;
    std::size_t _currentProcessIndex = 0;
};

// Its duration is the sum of its children's, taken in the constructor.
class FiniteSequence : public FiniteComposite {
public:
    explicit FiniteSequence(std::vector<std::shared_ptr<IFiniteProcess>> processes);
    using FiniteComposite::Start;
    void Start(bool repeatStart) override;
    void Update(float deltaTime) override;

private:
    std::vector<std::shared_ptr<IFiniteProcess>> _processes;
    std::size_t _currentProcessIndex = 0;
    // Counts finished children only; the current child's elapsed time is added when progress is
    // shown.
    float _finishedProcessesElapsed = 0;
};

}
