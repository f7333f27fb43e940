#include "lobby/games/BootOpenConversation.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "table/StakesGoods.h"

namespace Brenvik::Dalmora {

using namespace Table;

static Registered<BootOpenConversation> const registerBootOpenConversation{"BootOpenConversation"};

void BootOpenConversation::Awake()
{
    _bootOpenPanel->scale = {};
    sequence = Tween::Sequence()
                   .Append(Tween::Scale(_bootOpenPanel, 1, 1).Ease(Easing::OutBounce))
                   .Wait(10)
                   .Append(Tween::Scale(_bootOpenPanel, 0, 0.5f).Ease(Easing::InOutBack))
                   .Then(this, [this] { OnBootPanelOpen(); })
                   .Paused();
}

void BootOpenConversation::OnDisable()
{
    gameRoomTableDataList.clear();
    sequence.Rewind();
}

void BootOpenConversation::OnBootOpenPanel(const std::vector<int>& roomDataIds)
{
    auto const modes = GameModeTable::Instance().GetDataList(_contentId, _main);
    for (int const id : roomDataIds) {
        auto const stakes = GameRoomTable::Instance().GetData(id);
        if (stakes && std::ranges::any_of(modes, [stakes](auto mode) { return mode->Id == stakes->GameModeId; }))
            gameRoomTableDataList.push_back(stakes);
    }
    std::ranges::stable_sort(gameRoomTableDataList, {}, &GameRoomTableData::BootChip);
    OnBootPanelOpen();
}

void BootOpenConversation::OnBootPanelOpen()
{
    if (gameRoomTableDataList.empty())
        return;
    auto const stakes = gameRoomTableDataList.front();
    gameRoomTableDataList.erase(gameRoomTableDataList.begin());
    auto const mode = GameModeTable::Instance().GetData(stakes->GameModeId);
    _message->SetString(Orvo::Format(Sentence(10055), BootOf(*stakes), Sentence(mode->GameModeNameId)));
    sequence.Restart();
}

}
