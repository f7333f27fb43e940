#include "table_view/chips/Chip.h"
#include "data/GameDefine.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include <algorithm>

namespace Brenvik::Dalmora {

static Registered<Chip> const registerChip{"Chip"};

namespace {
// Kept from the first chip to the last hand, as piles come and go with every bet.
struct Piles {
    Piles()
    {
        for (int count = 1; count <= ChipCount::highest; ++count)
            all.push_back(FindMesh("chips_" + std::to_string(count)));
    }
    std::vector<std::shared_ptr<const Mesh>> all;
};
}

void Chip::SetChip(ChipCount chips)
{
    _chips = chips;
    Object().SetActive(chips.count > 0);
    if (chips.count <= 0)
        return;
    auto const& piles = Application::Current().Single<Piles>().all;
    _rend->mesh = piles[std::min<std::size_t>(std::size_t(chips.count), piles.size()) - 1];
    ShowFace();
}

void Chip::SetMaterial(eGamePlayGoodsType type)
{
    _type = type;
    ShowFace();
}

// Eight colours for all values, so those far apart share one.
void Chip::ShowFace()
{
    static const char* const colours[] = {"white", "red", "blue", "green", "black", "purple", "gold", "orange"};
    static const char* const signs[] = {"", "_qp", "_sqp"};
    auto const& values = GameDefine::chipValue;
    auto const place = std::ranges::find(values, _chips.value) - values.begin();
    auto const name = std::string{"chip_"} + colours[place % std::ssize(colours)];
    _rend->materials = {FindMaterial(name + "_side"), FindMaterial(name + signs[int(_type) % std::ssize(signs)])};
}

}
