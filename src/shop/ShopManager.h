#pragma once
#include "data/tables/ShopPopUpConditionTable.h"
#include "engine/draw/Sprite.h"
#include "foundation/SceneSingleton.h"
#include "net/PlayerRecords.h"
#include "protocol/lobby/Shop.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// Offers that were put away until tomorrow, by their group.
struct ShopInfo {
    std::int32_t _groupNumber = 0;
    std::int64_t _ticks = 0; // when, in units of 100 nanoseconds
    void Members(auto& member) { member("_groupNumber", _groupNumber), member("_ticks", _ticks); }
};
struct ShopInfoList {
    std::vector<ShopInfo> _list;
    void Members(auto& member) { member("_list", _list); }
};

// Puts offers before the player when windows open and close, one at a time, and remembers which are not wanted today.
class ShopManager final : public Orvo::SceneSingleton<ShopManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;
    void OnDestroy() override;

    void OfferWebStore(); // what the servers tell of it to whoever enters the shop
    void AddShopInfo(int groupNumber); // not today any more
    void AddShopNoticeInfo(std::int64_t uId);

    // Pictures that were fetched already, by their addresses.
    Sprite GetShopImage(const std::string& address) const;
    void AddShopImage(const std::string& address, const Sprite& picture) { _shopImages.emplace(address, picture); }

private:
    void Init();
    void OnPopUpCondition(eGameUI location, eShopPopUpLocationConditionType type);
    bool OfferBootUp();
    bool EnableShopInfo(int groupNumber) const;
    bool EnableShopNoticeInfo(std::int64_t uId) const;

    ShopInfoList infoList;
    NoticeBoardInfo shopNoticeInfo;
    std::optional<protocol::frontend::lobby::AcNetData_SCNotify_ShopBootUpPackageRecommend> bootUpRecommend;
    std::map<std::string, Sprite> _shopImages;
};

}
