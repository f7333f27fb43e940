#include "net/AppEventManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "engine/device/Sharing.h"
#include "engine/device/SocialNetwork.h"
#include "engine/Storage.h"
#include "net/SessionEvents.h"
#include "ui/AppEvent.h"

using namespace Brenvik::Dalmora;

static constexpr std::string_view leagues[] = {"Quova", "Bronze", "Silver", "Gold", "Ruby", "Diamond"};
static constexpr int ranksTold = 3;

static std::string StoredCount(const std::string& attributionMessage) { return "AppEvent_" + attributionMessage; }

void AppEventManager::Awake()
{
    SceneSingleton::Awake();
    if (&Instance() != this)
        return;
    FillTable();
    Attribution::Instance().Begin();
    After<AppEvent>().Add(this, [this](auto& event) { SendEvent(event.name); });
    After<GamePlayed>().Add(this, [this](auto& hand) { SendGamePlay(hand.game); });
    After<LeagueRanked>().Add(this, [this](auto& end) { SendRankEvent(static_cast<int>(end.grade), end.rank); });
    After<PaidInStore>().Add(this, [this](auto& paid) { SendRevenue(paid.currency, paid.amount); });
    After<LoggedOut>().Add(this, [this](auto&) { ResetLoginTypeEvent(); });
}

void AppEventManager::Add(const std::string& key, Counted counted)
{
    if (counted.checkType == CheckType::DEVICE)
        counted.currentCount =
            static_cast<int>(Preferences::Instance().GetInt(StoredCount(counted.attributionMessage)));
    eventList[key] = std::move(counted);
}

void AppEventManager::FillTable()
{
    using enum CheckType;
    auto const add = [this](std::initializer_list<const char*> keys, CheckType type) {
        for (std::string const key : keys)
            Add(key, {key, key, 1, type});
    };
    Add("registration", {"registration", "", 1, DEVICE});
    add({"login_fb", "login_guest", "success_fb", "success_guest", "lobby_first", "game_first", "play_start"}, DEVICE);
    Add("play_first", {"play_first", "fb_mobile_content_view", 1, DEVICE});
    add({"play_result", "account_pop", "account_com"}, DEVICE);
    Add("5play_first", {"5play_first", "5play_first", 5, DEVICE});
    Add("purchase", {"", "fb_mobile_purchase"});
    add({"purchase_fail", "invite", "get_free"}, NONE);
    for (std::string const way : {"classic_", "variation_", "multi_"})
        for (int const hands : {1, 5, 10}) {
            auto const key = way + std::to_string(hands) + "play";
            Add(key, {key, key, hands, LOGIN});
        }
    for (auto const league : leagues)
        for (int rank = 1; rank <= ranksTold; ++rank) {
            auto const key = std::string{league} + "League_Rank" + std::to_string(rank);
            Add(key, {key, key});
        }
    add({"_LoginTermsButtonPush", "_PayTmExchangeButtonPush", "_PayTmtermsButtonPush"}, NONE);
    for (std::string const key : {"TESTON", "TESTOFF", "TersPopupOn"})
        Add(key, {"", key});
    add({"FeeRechanging_UI_Open", "FeeRechanging_UI_Close", "FeeRechanging_UI_AD_1", "FeeRechanging_UI_AD_2",
            "FeeRechanging_UI_OK"},
        NONE);
    add({"PAYTM_ButtonClick", "PAYTM_CreatButtonClick", "PAYTM_CreatAccount_UI_Open", "PAYTM_CreatAccount_OTP_Click",
            "PAYTM_CreatAccount_Button_Click", "PAYTM_CreatAccount_Fail_PhonNum", "PAYTM_CreatAccount_Fail_OTP",
            "PAYTM_CreatAccount_OK", "PAYTM_FACEBOOK_UI_Open", "PAYTM_Exchange_Button_Click",
            "PAYTM_Exchange_Button_Click_Open_FaceBook", "PAYTM_Exchange_Button_Click_Open_CreatAccount"},
        NONE);
}

static void TellServices(const std::string& faceBookMessage, const std::string& attributionMessage)
{
    if (!faceBookMessage.empty())
        SocialNetwork::Instance().LogEvent(faceBookMessage);
    if (!attributionMessage.empty())
        Attribution::Instance().Event(attributionMessage);
}

void AppEventManager::SendEvent(const std::string& name)
{
    auto const found = eventList.find(name);
    if (found == eventList.end())
        return TellServices(name, name);
    auto& event = found->second;
    if (event.checkType != CheckType::NONE) {
        if (event.IsTold())
            return;
        ++event.currentCount;
        if (event.checkType == CheckType::DEVICE) {
            Preferences::Instance().SetInt(StoredCount(event.attributionMessage), event.currentCount);
            Preferences::Instance().Save();
        }
        if (!event.IsTold())
            return;
    }
    TellServices(event.faceBookMessage, event.attributionMessage);
}

void AppEventManager::SendGamePlay(eGameType gameType)
{
    auto const send = [this](const std::string& way) {
        for (auto const hands : {"1play", "5play", "10play"})
            SendEvent(way + hands);
    };
    send(gameType == eGameType::TYPE_CLASSIC ? "classic_" : "variation_");
    if (PlayerPrefsManager::Instance().isPlayMulti)
        send("multi_");
}

void AppEventManager::SendRankEvent(int grade, int rank)
{
    if (grade >= 0 && grade < std::ssize(leagues) && rank >= 1 && rank <= ranksTold)
        SendEvent(std::string{leagues[grade]} + "League_Rank" + std::to_string(rank));
}

void AppEventManager::SendRevenue(const std::string& currency, double amount)
{
    Attribution::Instance().Revenue(currency, amount);
}

void AppEventManager::ResetLoginTypeEvent()
{
    for (auto& [key, event] : eventList)
        if (event.checkType == CheckType::LOGIN)
            event.currentCount = 0;
}
