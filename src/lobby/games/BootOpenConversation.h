#pragma once
#include "data/tables/GameRoomTable.h"
#include "engine/Tween.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A bubble on a game button: tells which stakes of that game have just opened, one after the other, the lowest first.
class BootOpenConversation final : public Component {
public:
    void OnBootOpenPanel(const std::vector<int>& roomDataIds);

    void Awake() override;
    void OnDisable() override;

private:
    void OnBootPanelOpen(); // the next one

    Setting<int> _contentId{this, "content"};
    Setting<bool> _main{this, "main", true};
    Field<SceneObject> _bootOpenPanel{this, "_bootOpenPanel"};
    Field<LocalizationText> _message{this, "_message"};
    std::vector<const Table::GameRoomTableData*> gameRoomTableDataList; // that wait
    Tween sequence;
};

}
