#pragma once
#include "practice/tables/Table.h"

namespace practice {

// What somebody at a table can do when others wait for it.
enum class Move { See, Call, Raise, SideShow, Show, Pack, AllIn, PotLimitAllIn, Accept, Refuse, Wait };

Move ReadMove(const std::string& word); // such as "side_show"; throws if there is no such move

eGameResult Make(Table& table, int seat, Move move);

}
