#include "lobby/OutGameUI.h"
#include "data/tables/GameContentsTable.h"
#include "data/tables/ShopBaseTable.h"
#include "engine/After.h"
#include "engine/Chance.h"
#include "engine/Layout.h"
#include "lobby/games/CenterButton.h"
#include "lobby/TopUI.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/IfOpen.h"
#include "net/PlayerDataManager.h"
#include "net/RankRequests.h"
#include "protocol/lobby/RoomEntry.h"
#include "startup/OfferAccountLink.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenShop.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

using enum eContentMainLockType;

static constexpr int offersTab = 5; // of the shop

static Registered<OutGameUI> const registerOutGameUI{"OutGameUI"};

void OutGameUI::Awake()
{
    After<protocol::frontend::lobby::AcNetData_SCNotify_ChannelGameRoomOpen>().Add(this, [this](auto& notice) {
        for (auto& bubble : _gameButtons)
            if (Active())
                bubble->OnBootOpenPanel(notice._channelRoomDataIdList);
    });
}

void OutGameUI::Start()
{
    Announce(AppEvent{"lobby_first"});
    ArrangeGames();
    BindMenu();
    UIManager::Instance().AddBackButton();
}

// In the order of the table of contents; a content that is not there any more has no button.
void OutGameUI::ArrangeGames()
{
    auto const buttons = _centerButtonContent->GetBelow<CenterButton>(SceneObject::Which::Active);
    for (auto content : Table::GameContentsTable::Instance().GetDataList())
        for (auto& button : buttons)
            if (button->ContentId() == content->Id)
                button->SetButton(content->SortNumber - 1);
    for (auto& button : buttons)
        if (!Table::GameContentsTable::Instance().GetData(button->ContentId()) || !button->LeadsSomewhere())
            button->Object().SetActive(false);
}

void OutGameUI::Leads(
    Button& button, eGameUI window, eContentMainLockType feature, const char* counted, std::function<void()> open)
{
    if (!open)
        open = [window] { UIManager::Instance().OpenUI(window); };
    button.Object().SetActive(UIManager::HasWindow(window));
    button.OnClick(this, [=, this] {
        if (*counted)
            Announce(AppEvent{counted});
        IfOpen(feature, this, open);
    });
}

void OutGameUI::OpenLeague()
{
    auto const open = [](eGameResult result) {
        if (result == eGameResult::RESULT_OK || result == eGameResult::RESULT_LEAGUECALCULATION)
            UIManager::Instance().OpenUI(eGameUI::LeagueMain_UI);
        else if (result == eGameResult::RESULT_NOTEXIST)
            TellPlayer(110037);
    };
    SendPacket_req_leagueGroupInfo(UnderOverlay{this, open});
}

void OutGameUI::BindMenu()
{
    Leads(*_customButton, eGameUI::Custom_UI, TYPE_COSTUME);
    Leads(*_leagueButton, eGameUI::LeagueMain_UI, TYPE_LEAGUE, "", [this] { OpenLeague(); });
    Leads(*_invenButton, eGameUI::Inven_UI, TYPE_INVENTORY, "Lobby_Menu_Touch_Inventory");
    Leads(*_slotButton, eGameUI::Slot_UI, TYPE_SLOTMACHINE);
    Leads(*_gachaButton, eGameUI::GachaShop_UI, TYPE_GACHA);
    Leads(*_missionButton, eGameUI::Mission_UI, TYPE_MISSION);
    Leads(*_shopButton, eGameUI::Shop_UI, TYPE_SHOP, "Lobby_Menu_Touch_Shop",
        [] { UIManager::Instance().OpenUI(OpenShop{}); });
    Leads(*_payTMButton, eGameUI::PayTM_UI, TYPE_PAYTMEXCHANGE);
    _bootUpShopButton->OnClick(
        this, [this] { IfOpen(TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(OpenShop{offersTab}); }); });
    _optionButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::Option_UI); });
    _facebookButton->OnClick(this, [this] { OfferAccountLink(20014, this); });
}

// Long ago without one.
static DateTime BootUpOfferEnd()
{
    auto const offers = AcUserInfo::Instance().UserLimitProduckInfoList();
    auto const found = std::ranges::find_if(offers, [](auto& offer) {
        auto const goods = Table::ShopBaseTable::Instance().GetData(offer._shopDataId);
        return goods && goods->ShopType == eShopType::TYPE_BOOTUPPACKAGE && offer._count < goods->LimitProductValue;
    });
    return found == offers.end() ? DateTime{} : found->_enableBuyEndDateTime;
}

void OutGameUI::OnEnable()
{
    if (UIManager::HasInstance())
        UIManager::Instance().SetBaseUI({}); // the back key asks whether to quit
    TopUI::Instance().Object().SetActive(true);
    SendPacket_req_userStateInfo(eUserState::STATE_LOBBY);
    ShowOneBackground();
    WatchAccount();
    WatchMarks();
    disposalbles.Watch(BootUpOfferEnd, [this](DateTime end) { ShowBootUpButton(end); });
}

void OutGameUI::ShowOneBackground()
{
    if (!_backgrounds.empty())
        ShowOnly(_backgrounds, Chance::Below(static_cast<int>(_backgrounds.size())));
}

void OutGameUI::WatchAccount()
{
    disposalbles.Watch([] { return AcUserInfo::User()._accountLinkType; },
        [this](auto type) { _facebookButton->Object().SetActive(type != eAccountLinkType::TYPE_FACEBOOK); });
    disposalbles.Watch(
        [] {
            return std::pair{AcUserInfo::User()._pictureDataId, AcUserInfo::User()._userId};
        },
        [this](auto& whose) { _picture->SetPicture(whose.first, whose.second); });
    disposalbles.Watch([] { return AcUserInfo::User()._nickName; }, [this](auto& name) { _nickName->SetString(name); });
}

void OutGameUI::WatchMarks()
{
    auto const show = [this](SceneObject& mark, bool PlayerDataManager::*flag) {
        disposalbles.Watch([flag] { return PlayerDataManager::Instance().*flag; },
            [mark = Ref<SceneObject>{&mark}](bool on) { mark->SetActive(on); });
    };
    show(*_invenNew, &PlayerDataManager::isNewIvenItem);
    show(*_customNew, &PlayerDataManager::isNewCustomItem);
    show(*_missionNew, &PlayerDataManager::isMissionComplete);
    show(*_invenArlam, &PlayerDataManager::hasPeriodItem);
    disposalbles.Watch([] { return PlayerDataManager::Instance().friendCount > 0; },
        [this](bool hasFriends) { _chatButton->SetActive(hasFriends); });
}

// Goods that fit a higher boot, for as long as they are on sale.
void OutGameUI::ShowBootUpButton(DateTime end)
{
    auto const left = end - AcUserInfo::ServerDateTime();
    bool const isOnSale = left > 0 && UIManager::HasWindow(eGameUI::Shop_UI);
    _bootUpShopButton->Object().SetActive(isOnSale);
    if (isOnSale)
        _bootUpShoptextTimer->SetTimer(
            static_cast<float>(left) / 1000, {this, [this] { _bootUpShopButton->Object().SetActive(false); }});
}

}
