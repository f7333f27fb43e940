#pragma once
#include "data/tables/SlotMachineBaseTable.h"
#include "engine/animation/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/Watch.h"
#include "net/SlotMachineRequests.h"
#include "progression/minigames/Item_Hit_Piece.h"
#include "progression/minigames/Play.h"
#include "ui/text/Numbering.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// The roulette. Each spin fills a gauge; once that is full, only the best pieces are left.
class RouletteUI final : public UIWindow {
public:
    void Start() override;
    void Initialize() override;
    void Show() override;
    void HideWindow() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    using Answer = protocol::frontend::lobby::AcNetData_SCRes_SlotMachineRoulettePlay;

    void MakeWheel();
    void TurnTo(std::size_t piece); // so that the pointer shows it
    void ShowCosts();
    void RefreshInfo();
    void RefreshGage(bool skip);
    void PlaceHandle();
    void FinishGage();

    void Spin();
    void TakeAnswer(int play, const Answer& answer);
    Routine StartSpin();
    Routine PlaySpinSound();
    void SetResult();
    Routine EndEvent();
    void Lock();
    void Unlock();

    Field<Item_Hit_Piece> _hitPiece9{this, "_hitPiece9"}, _hitPiece12{this, "_hitPiece12"},
        _hitPiece18{this, "_hitPiece18"};
    Field<SceneObject> _pivot{this, "_pivot"};
    Field<Animator> Ani{this, "Ani"};
    Field<Button> _spinButton{this, "_spinButton"};
    Field<SceneObject> _arrow{this, "_arrow"}; // points to that button

    // What this spin costs: one of them shows.
    Field<SceneObject> _needFree{this, "_needFree"}, _needQP{this, "_needQP"}, _needCoupon{this, "_needCoupon"};
    Field<Text> _needQPValue{this, "_needQPValue"}, _needCouponValue{this, "_needCouponValue"};
    Field<Image> _needQPIcon{this, "_needQPIcon"}, _needCouponIcon{this, "_needCouponIcon"};
    // What there is to pay with
    Field<SceneObject> _qPInfo{this, "_qPInfo"}, _couponInfo{this, "_couponInfo"};
    Field<Numbering> _currentQPValue{this, "_currentQPValue"};
    Field<Text> _currentCouponValue{this, "_currentCouponValue"};
    Field<Image> _currentQPIcon{this, "_currentQPIcon"}, _currentCouponIcon{this, "_currentCouponIcon"};

    Field<SceneObject> _bonusTxt{this, "_bonusTxt"}, _bonusEff{this, "_bonusEff"};
    Field<Image> _feverGage{this, "_feverGage"};
    Field<SceneObject> _gageHandle{this, "_gageHandle"}; // at the end of what is filled
    Field<AudioSource> _spinAudio{this, "_spinAudio"}, _mainAudio{this, "_mainAudio"};

    Table::SlotMachineBaseTableData slotData;
    std::vector<Ref<Item_Hit_Piece>> pieceList; // in the order of the wheel
    Play _play{SendPacket_req_slotMachineRoulettePlayReward};
    int resultIndex = 0; // the piece's id
    WatchGroup _subscriptions;
};

}
