#pragma once
#include "app/tour/Tour.h"
#include <map>

// The parts of the tour, in their order. Each begins and ends where it says.
enum class TourStage {
    Lobby, // no window is open
    Table, // at a table of Teen Patti, where hands go on meanwhile
    OtherTables, // in the lobby, from where the steps find their own way to a table and back
    End, // in the lobby, once all else is done
};

// A feature's steps: `static TourSteps const tourShop{TourStage::Lobby, "shop", ShowShop};` in a file of their own.
// Those of one stage run in the order of their names.
struct TourSteps {
    using Run = void (*)(Tour& tour);
    using List = std::map<std::pair<TourStage, std::string>, Run>;

    TourSteps(TourStage stage, const std::string& name, Run run);

    static List Named(const std::string& prefix); // those whose name begins so
};
