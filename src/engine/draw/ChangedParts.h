#pragma once
#include "engine/draw/DrawList.h"

// For each batch of a frame, whether it may look different from the one in its place in the frame before. For scenes,
// which stand apart in the list, that is always so.
std::vector<bool> ChangedBatches(const DrawList& before, const DrawList& now);

// Where the frame may look different from the one before: rectangles that do not overlap, or the whole surface when it
// is much. Both lists must be there, so that a new texture cannot have the address of an old one.
std::vector<DrawList::Scissor> ChangedParts(
    const DrawList& before, const DrawList& now, const std::vector<bool>& changedBatches);
