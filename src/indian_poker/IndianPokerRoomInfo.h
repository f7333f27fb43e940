/*
 * Declares the screen side of the table, which reads the model and leaves it to others to change
 * it. Calls reach it in two ways: RoomInfo's methods for seats, pot and money, and the round
 * callbacks, whose skip asks for the end state without the show. The 3D scene, the show-down and
 * the history have components of their own, which it drives.
 */
#pragma once
#include "engine/controls/Button.h"
#include "indian_poker/IndianPokerHistoryPanel.h"
#include "indian_poker/IndianPokerShow.h"
#include "indian_poker/IndianPokerStage.h"
#include "table/RoomInfo.h"
#include "table_view/StartGameInfo.h"
#include "ui/effects/DirectSkeleton.h"

namespace Brenvik::Dalmora {

// The view of an Indian Poker table.
class IndianPokerRoomInfo final : public RoomInfo, public IIndianPokerRoomEvent {
public:
    IndianPokerRoomInfo();
    void Start() override;
    void Init(Room& room) override;
    Routine SettingRoomInfo() override;
    void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat) override;
    void SetPotChip(std::int64_t value) override;
    void SetGameDataId() override;
    void CalculateBalace() override;
    void Reset() override;

private:
    void RoomNone(bool skip) override;
    void Ready(bool skip) override;
    void GameStart(bool skip) override;
    void DeckShuffleCardReceive(bool skip) override;
    void ShowDown(bool skip) override;
    void ShowDownSkip(bool skip) override;
    void GameResult(bool skip) override;
    void DrawGameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void RoomEnd(bool skip) override;

    // This and Record follow room unchecked, so they are for use between Init and Reset.
    // ShowRules, which a button can call, tests room first.
    const IndianPokerRoom& Table() const { return IndianPokerRoom::Of(*room); }
    const AcNetData_RoomInfo& Record() const { return *room->roomInfo->_netData_room; }
    void BindMenu();
    void ShowPot();
    void ShowRules(float seconds) const;
    // Card indices as CardAt gives them, both 0 or more.
    struct Faces {
        int own, other;
    };
    std::optional<Faces> BothCards() const; // none as long as one of them is hidden
    void ShowCards(bool skip);
    void AddToHistory();
    void TellResult(const AcNetData_RoomSlotInfo& own);
    void PlayBanner(const std::string& motion);
    void CloseBanner();
    void PlaySound(int id);

    Field<Numbering> _potChip{this, "_potChip"};
    Field<IndianPokerStage> _objectTransform{this, "_objectTransform"};
    // Panels for players other than the own one. A panel counts as free while its object is
    // inactive.
    FieldList<PlayerInfo> _playerStatePool{this, "_playerStatePool"};
    Field<Button> _gameInfoButton{this, "_gameInfoButton"};
    Field<DirectSkeleton> _directSkeleton{this, "_directSkeleton"};
    Field<StartGameInfo> _startGameInfo{this, "_startGameInfo"};
    Field<Text> _bootAmountValue{this, "_bootAmountValue"};
    Field<IndianPokerHistoryPanel> _historyPanel{this, "_historyPanel"};
    Field<IndianPokerShow> _indianPokerShow{this, "_indianPokerShow"};
    // CalculateBalace turns on one of the two move objects and turns off the other.
    Field<SceneObject> _calculateMessage{this, "_calculateMessage"}, _moveQP{this, "_moveQP"},
        _moveSQP{this, "_moveSQP"};
    // Kept so that the next banner, or CloseBanner, can stop the one that is running.
    RoutineHandle _banner;
};

}
