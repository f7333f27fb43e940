#pragma once
#include "engine/draw/DrawList.h"

// How many flat batches at the bottom of two frames look the same.
std::size_t SameGround(const DrawList& before, const DrawList& now);

// Where a frame may look different from the one before, above so many batches that are the same: rectangles that do not
// overlap, or the whole surface when it is much. Both lists must be there, so that a new texture cannot have the
// address of an old one.
std::vector<DrawList::Scissor> ChangedParts(const DrawList& before, const DrawList& now, std::size_t still);
