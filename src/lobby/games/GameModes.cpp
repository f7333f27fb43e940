#include "lobby/games/GameModes.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

GameModes PlayableModes(GameModes modes)
{
    std::erase_if(modes, [](auto mode) {
        bool const isTeenPatti = mode->GameCategory == eGameCategory::CATEGORY_TEENPATTI;
        return !UIManager::HasWindow(isTeenPatti ? eGameUI::InGame_UI : eGameUI::IndianPoker_UI);
    });
    return modes;
}

std::vector<int> IdsOf(const GameModes& modes)
{
    std::vector<int> ids;
    for (auto mode : modes)
        ids.push_back(mode->Id);
    return ids;
}

}
