/*
 * Starts the client from environment variables. PrepareGame finds the server, initializes the game
 * and applies the other settings; BeginGame then loads the first scene. Setting turns an unset
 * variable into an empty string, which leaves most options at their defaults, while the relay's
 * key and port are required.
 */
#include "app/Game.h"
#include "data/AssetBundleManager.h"
#include "engine/controls/Sprites.h"
#include "engine/device/Device.h"
#include "engine/device/NetworkState.h"
#include "engine/device/SocialNetwork.h"
#include "engine/link/UdpLink.h"
#include "engine/Scenes.h"
#include "engine/Web.h"
#include "foundation/EncrypManager.h"
#include "net/AcNetworkBase.h"
#include "net/FacebookManager.h"
#include "startup/GameInit.h"
#include "ui/desktop/DesktopServices.h"
#include <cstdlib>
#include <sstream>

static std::string Setting(const char* name)
{
    auto const value = std::getenv(name);
    return value ? value : "";
}

static void FindRelay()
{
    auto const key = ReadLinkKey(Setting("CLIENT_RELAY_KEY"));
    // atoi gives 0 for an empty or unreadable text, so a missing port is caught by the check
    // below.
    auto const port = std::atoi(Setting("CLIENT_RELAY_PORT").c_str());
    if (!key || port <= 0)
        throw std::runtime_error("No server is named. ./play starts one, and the client with it.");
    auto& network = AcNetworkBase::Instance();
    if (auto const address = Setting("CLIENT_RELAY_ADDRESS"); !address.empty())
        network._remoteIP_L4 = address;
    // Moves the upper end as far as the lower one and must come before Min changes. With a range
    // of 9000 to 9010 and port 9500, Max becomes 9510. A port below Min works too, since the
    // 16-bit sum wraps around.
    network._listenPort_L4_Max += static_cast<std::uint16_t>(port - network._listenPort_L4_Min);
    network._listenPort_L4_Min = static_cast<std::uint16_t>(port);
    network._webhookAdress = Setting("CLIENT_REPORTS");
    network.makeLink = [key = *key](const LinkSettings& settings) { return MakeUdpLink(settings, key); };
}

// "100200300 Asha", and the ids of the friends: "401 402".
static void MeetPeople()
{
    auto& network = SocialNetwork::Instance();
    std::istringstream user{Setting("CLIENT_SOCIAL_USER")}, friends{Setting("CLIENT_SOCIAL_FRIENDS")};
    // The first word is the id, and the rest of the line is the name, spaces included. Without a
    // name the network's user stays as it was.
    if (SocialNetwork::User named; user >> named.id >> std::ws && std::getline(user, named.name))
        network.user = named;
    for (std::string id; friends >> id;)
        network.friends.push_back({id, id});
    if (!Setting("CLIENT_SOCIAL_FAILS").empty())
        network.nextResult = SocialNetwork::Result::Failed;
}

void PrepareGame()
{
    // Comes first: it sets the address that the next check reads, and throws before anything else
    // has begun.
    FindRelay();
    if (!IsOfThisMachine(AcNetworkBase::Instance()._remoteIP_L4)) // which needs no network
        FollowNetworkState();
    Brenvik::Dalmora::GameInit::OnApplicationInitialize();
    if (auto const content = Setting("CLIENT_CONTENT"); !content.empty())
        AssetBundleManager::Instance().patchAddress = content;
    FacebookManager::Instance().pictureHost = Setting("CLIENT_PICTURES");
    Orvo::EncrypManager::keyAndIV = Setting("CLIENT_TABLE_KEY");
    MeetPeople();
    PlayDesktopServices();
}

void BeginGame()
{
    PrepareGame();
    Scenes::Load("00.Intro");
}

// The title's picture is large: it is read while the window opens.
static std::unique_ptr<Surface> OpenWindow()
{
    DecodeSpritesAhead();
    FindSprite("room");
    return Surface::OpenWindow("Teen Patti", 1280, 800);
}

// The header's order of members counts here: the application exists before the window opens, and
// the speaker follows.
GameWindow::GameWindow(const ApplicationSettings& settings) : application(settings), screen(OpenWindow())
{
    Device::Instance().opensForReal = true;
}
