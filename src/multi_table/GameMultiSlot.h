#pragma once
#include "account_view/ChatButton.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Toggle.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "multi_table/MultiLobby.h"
#include "multi_table/MultiTableSlot.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/TextTimer.h"

namespace Brenvik::Dalmora {

// One half of the window of two tables: a table, or the small lobby that leads to one, and its auto-play.
class GameMultiSlot final : public MultiTableSlot {
public:
    void Refresh() override; // the switch and the time of auto-play
    void RoomQuickEnter(
        int roomDataId, std::int64_t buyIn, const std::string& ticketItemUId, Action success, Action failure) override;
    void SetOder(int order) override;

    void Start() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    Ref<Room> RoomOf(const AcEnterRoomInfo& table) const override; // made if it is not open
    void Attached(bool hasTable) override;
    void OpenTab(bool open);
    void ShowTabButtons(bool on);
    void EnterTable();

    Field<LocalizationText> _title{this, "_title"}, _autoCharge{this, "_autoCharge"};
    Field<TextTimer> _textTimer{this, "_textTimer"};
    Field<SceneObject> _none{this, "_none"}; // no auto-play time left
    Field<Toggle> _autoToggle{this, "_autoToggle"};
    Field<Button> _historyButton{this, "_historyButton"}, _ingameButton{this, "_ingameButton"};
    OptionalField<Button> _chargeButton{this, "_chargeButton"};
    Field<ChatButton> _chatButton{this, "_chatButton"};
    Field<MultiLobby> _multiLobby{this, "_multiLobby"};

    // The tab with further buttons.
    Field<SceneObject> _backImage{this, "_backImage"};
    Field<Button> _openButton{this, "_openButton"}, _closeButton{this, "_closeButton"};
    Tween _tab;
    WatchGroup _time;
};

}
