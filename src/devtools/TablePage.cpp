#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "engine/link/MemoryNetwork.h"
#include "engine/Storage.h"
#include "net/AcNetFacade.h"
#include "net/AcNetworkBase.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "net/ReconnectManager.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "table_view/ObjectPoolManager.h"
#include "ui/effects/DirectSkeleton.h"

namespace Brenvik::Dalmora {

namespace {
using Seat = AcNetData_RoomSlotInfo;

// A table in the middle of a hand, without any server: five seats with long names and large amounts. Below it stands
// the table's view, or the window of two tables, which are of different stakes and take turns.
class TablePage final : public Component {
    static constexpr int avatars[] = {2, 6, 4, 5, 3};

    Setting<int> _round{this, "round"};
    Setting<int> _roomDataId{this, "stakes", 103};
    Setting<bool> _isOwnTurn{this, "ownTurn", true}, _hasSeen{this, "seen", true}, _watches{this, "watches"},
        _isPrivate{this, "private"}, _isFree{this, "free"}; // no table is held
    Setting<std::string> _banner{this, "banner"}; // a motion

    void Start() override
    {
        PrepareGame();
        auto& user = AcUserInfo::User();
        user._uId = _watches ? 99 : 3;
        user._avatarDataId = user._pictureDataId = avatars[2];
        AcUserInfo::Instance()._enterRoomDic.clear();
        auto const slots = Object().GetBelow<BaseGameSlot>();
        if (slots.empty())
            Hold(0).AddRoomInfo(*Object().GetBelow<RoomInfo>().front());
        else
            Object().Find("_panel")->SetActive(true);
        for (int order = 0; order < std::ssize(slots); ++order) {
            if (!_isFree)
                Hold(order);
            slots[order]->SetOder(order);
            slots[order]->GameRefrsh();
        }
        for (auto& sign : Object().GetBelow<DirectSkeleton>())
            if (!_banner->empty())
                sign->StartRoutine(sign->OnSkeleton(_banner, false, 0));
    }

    void PrepareGame()
    {
        auto& scene = Object();
        if (!ResourcesManager::HasInstance()) { // these outlive the page
            scene.AddChild("resources").Add<ResourcesManager>();
            for (auto name : {"gameobject", "parts"})
                AddBundle(name);
            AcNetworkBase::Instance().makeLink = [](auto& settings) {
                static MemoryNetwork nobody{[] { return Application::Current().RealNow(); }};
                return nobody.MakeLink(settings);
            };
            scene.AddChild("player data").Add<PlayerDataManager>();
            scene.AddChild("net").Add<AcNetFacade>();
            scene.AddChild("reconnection").Add<ReconnectManager>().reconnect = true; // so the rules stay closed
        }
        scene.AddChild("pools").Add<ObjectPoolManager>();
    }

    Room& Hold(int order)
    {
        auto& state = AcUserInfo::Instance();
        auto const index = order + 1;
        state.AddEnterRoom(1, order, Record(order));
        auto const table = state.GetEnterRoom(index);
        table->_currentRoundState = static_cast<eRoundState>(*_round);
        table->_winnerSlotNumberList = {2};
        return *InGameManager::Instance().MakeRoom(order, index, eGameCategory::CATEGORY_TEENPATTI);
    }

    static void AddBundle(const std::string& name)
    {
        Bundle::Assets assets;
        for (auto& file :
            std::filesystem::directory_iterator{Application::Current().Settings().assets / "bundles" / name})
            ReadWhole(file.path(), assets[file.path().filename()]);
        ResourcesManager::Instance().AddBundle(name, Bundle::FromBytes(Bundle::Pack(assets)));
    }

    std::shared_ptr<AcNetData_RoomInfo> Record(int order) const
    {
        auto room = std::make_shared<AcNetData_RoomInfo>();
        auto const round = static_cast<eRoundState>(*_round);
        room->_roomIndex = order + 1;
        room->_gameCategory = eGameCategory::CATEGORY_TEENPATTI;
        room->_state = round == eRoundState::STATE_READY ? eRoomState::STATE_COUNTDOWN : eRoomState::STATE_GAMEPLAY;
        if (_isPrivate) { // nobody plays yet
            room->_state = eRoomState::STATE_WAIT;
            room->_roomOpenType = eRoomOpenType::TYPE_PRIVATE;
            room->_masterUserUId = 3;
        }
        room->_roomDataId = _roomDataId + order;
        room->_turnLimitSecond = 15;
        room->_blindRoundMaxCount = 4;
        room->_roundState = round;
        room->_turnEndDateTime = AcUserInfo::ServerDateTime().AddSeconds(10);
        room->_showDownType = eShowDownType::TYPE_SHOW;
        room->_dealerSlotNumber = 1;
        room->_currentTurnSlotNumber = _isOwnTurn == (order == 0) ? 2 : 3;
        room->_totalPot = 98'765'432'109'876;
        room->_stakeChip = 16'000;
        room->_sideShowSrcSlotNumber = 1;
        room->_sideShowDstSlotNumber = 2;
        room->_allInActiveSlotNumber = 1;
        room->_allInChipSlotList.assign(5, 12'345'678'901'234);
        for (int number = 0; number < 5; ++number)
            room->_slotList.push_back(SeatOf(number));
        return room;
    }

    std::shared_ptr<Seat> SeatOf(int number) const
    {
        static constexpr const char* names[] = {
            "Raghavendra Subramaniam Iyer", "प्रियंका चतुर्वेदी शर्मा", "Me", "민준", "अभिषेक श्रीवास्तव"};
        auto seat = std::make_shared<Seat>();
        seat->_number = static_cast<std::uint8_t>(number);
        seat->_state = _watches && number == 4 ? eRoomSlotState::STATE_WAIT : eRoomSlotState::STATE_GAMEPLAY;
        seat->_fold = number == 4;
        seat->_cardSee = number == 2 ? *_hasSeen : number == 1;
        seat->_userInfo._uId = number + 1;
        seat->_userInfo._nickName = names[number];
        seat->_userInfo._avatarDataId = seat->_userInfo._pictureDataId = avatars[number];
        seat->_userInfo._balance = number == 3 ? 850 : 98'765'432'109'876 / (number + 1);
        seat->_totalBettingBalance = 12'345'678'901'234;
        seat->_prevBettingType = number == 1 ? ePrevBettingType::TYPE_SEERAISE : ePrevBettingType::TYPE_BLINDCALL;
        AcNetData_DeckInfo hand;
        hand._genealogyType = number == 2 ? eGenealogyType::TYPE_STRAIGHTFLUSH : eGenealogyType::TYPE_ONEPAIR;
        hand._genealogyCardNumber = static_cast<std::uint8_t>(14 - number);
        for (int card = 0; card < 3; ++card) {
            auto& dealt = hand._cardList.emplace_back();
            dealt._shapeType = static_cast<eCardShapeType>(number == 2 ? 1 : (card + number) % 4);
            dealt._number = static_cast<std::uint8_t>(12 - card + number / 2);
        }
        seat->_deckList = {hand};
        return seat;
    }
};
Registered<TablePage> const registerTablePage{"TablePage"};
}

}
