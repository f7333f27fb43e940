#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_ShopItemBuy : UserRequest<AcNetData_CSReq_ShopItemBuy, e_offset::CSReq_ShopItemBuy> {
    std::int32_t _shopDataId{};
    std::int64_t _targetUserUId{}; // a friend for whom it is a gift, or 0

    void Fields(auto& wire) { wire(_uId, _shopDataId, _targetUserUId); }
};

struct AcNetData_SCRes_ShopItemBuy : ItemRewardAnswer<AcNetData_SCRes_ShopItemBuy, e_offset::SCRes_ShopItemBuy> { };

struct AcNetData_CSReq_ShopGachaBuy : UserRequest<AcNetData_CSReq_ShopGachaBuy, e_offset::CSReq_ShopGachaBuy> {
    std::int32_t _shopGachaDataId{};

    void Fields(auto& wire) { wire(_uId, _shopGachaDataId); }
};

struct AcNetData_SCRes_ShopGachaBuy : ItemRewardAnswer<AcNetData_SCRes_ShopGachaBuy, e_offset::SCRes_ShopGachaBuy> { };

// How often the user has bought each product of limited number.
struct AcNetData_CSReq_UserLimitProductInfoList
    : LobbyMessage<AcNetData_CSReq_UserLimitProductInfoList, e_offset::CSReq_UserLimitProductInfoList> {
    std::int64_t _uid{};

    void Fields(auto& wire) { wire(_uid); }
};

struct AcNetData_SCRes_UserLimitProductInfoList
    : LobbyMessage<AcNetData_SCRes_UserLimitProductInfoList, e_offset::SCRes_UserLimitProductInfoList> {
    std::vector<AcNetData_UserLimitProductInfo> _userLimitProductInfoList;

    void Fields(auto& wire) { wire(_userLimitProductInfoList); }
};

struct AcNetData_SCNotify_UserLimitProductInfo
    : LobbyMessage<AcNetData_SCNotify_UserLimitProductInfo, e_offset::SCNotify_UserLimitProductInfo> {
    AcNetData_UserLimitProductInfo _userLimitProductInfo;

    void Fields(auto& wire) { wire(_userLimitProductInfo); }
};

struct AcNetData_SCNotify_ShopBootUpPackageRecommend
    : LobbyMessage<AcNetData_SCNotify_ShopBootUpPackageRecommend, e_offset::SCNotify_ShopBootUpPackageRecommend> {
    std::int32_t _gameModeDataId{};
    std::int32_t _gameDataId{};

    void Fields(auto& wire) { wire(_gameModeDataId, _gameDataId); }
};
}
