#pragma once
#include "engine/draw/DrawList.h"
#include "engine/draw/FlatPicture.h"

// What stands still on a flat screen, such as the lobby behind its mascot, unless it lies over something that moves. It
// is drawn once, and then copied into each frame.
class StillGround {
public:
    // Looks at the next frame, and which of its batches have changed since the one before. Once some have stood still
    // for a while, this draws the list that it is given.
    void Follow(
        const DrawList& list, const std::vector<bool>& changed, const std::function<void(const DrawList&)>& draw);

    bool IsThere() const { return _picture.IsThere(); }
    bool Has(std::size_t batch) const { return IsThere() && batch < _kept.size() && _kept[batch]; }
    void Put() const { _picture.Put(); } // as a FlatPicture

private:
    bool Holds(const DrawList& list, const std::vector<bool>& changed);
    void Choose(const DrawList& list);
    void Take(const DrawList& list, const std::function<void(const DrawList&)>& draw);

    std::vector<int> _stillFrames; // of each batch
    std::vector<bool> _kept, _chosen; // for the picture that is there, and for the next
    // In each tile, the batches of the picture are below this one, and the lowest that has ever moved among them: else
    // what flies around would break each picture.
    std::vector<std::size_t> _keptBelow, _lowestMoved;
    int _frames = 0;
    FlatPicture _picture;
};
