/*
 * Gives each living object a slot, and counts up the slot's generation when the object goes, so
 * that older references to it no longer match.
 */
#include "engine/Living.h"

// Never destroyed: references in statics may outlive everything.
std::vector<Living::Slot>& Living::Slots()
{
    static auto& slots = *new std::vector<Slot>;
    return slots;
}

static std::vector<std::uint32_t>& FreeSlots()
{
    static auto& free = *new std::vector<std::uint32_t>;
    return free;
}

Living::Living()
{
    if (FreeSlots().empty()) {
        _slot = static_cast<std::uint32_t>(Slots().size());
        Slots().emplace_back();
        return;
    }
    _slot = FreeSlots().back();
    FreeSlots().pop_back();
    // The object that had the slot before may have left it doomed.
    Slots()[_slot].doomed = false;
}

Living::~Living()
{
    ++Slots()[_slot].generation;
    FreeSlots().push_back(_slot);
}
