/*
 * Makes the device ready for push messages and app links, and carries invite codes in both
 * directions. Awake starts a check, and once the device passes it, Begin stores the push token and
 * listens for links. A code from a link goes into AcUserInfo and into a queue that Update sends
 * off when the server connection is certified. InvitationLink builds the links that OnDynamicLink
 * reads at the other end.
 */
#include "net/FireBaseManager.h"
#include "engine/device/AppLinks.h"
#include "engine/device/Device.h"
#include "engine/Web.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/LogRequests.h"

static const AppLinks::Description invitation{.link = "https://teenpatti.example/play?invitedby=",
    .domain = "https://go.teenpatti.example",
    .iosBundle = "example.teenpatti.ios",
    .androidPackage = "example.teenpatti",
    .picture = "https://teenpatti.example/invitation.png"};

void FireBaseManager::Awake()
{
    SceneSingleton::Awake();
    Check(true);
}

// Awake allows one repair; the check after it passes false, so a device that still fails ends with
// the logged error instead of an endless round.
void FireBaseManager::Check(bool mayFix)
{
    auto& links = AppLinks::Instance();
    links.Check(this, [this, &links, mayFix](const std::string& status) {
        if (status == AppLinks::available)
            Begin();
        else if (mayFix)
            links.Fix(this, [this] { Check(false); });
        else
            Debug::LogErrorFormat("Links and push messages cannot be had on this device: {0}", status);
    });
}

void FireBaseManager::Begin()
{
    auto& links = AppLinks::Instance();
    links.AskPushToken(this, [](const std::string& token) { AcUserInfo::Instance()._pushToken = token; });
    links.OnLink(this, [this](const std::string& link) { OnDynamicLink(link); });
    links.Subscribe("/topics/allmessage");
    isInit = true;
}

void FireBaseManager::OnDynamicLink(const std::string& link)
{
    Debug::Log("A link has come: " + link);
    auto const code = QueryValue(link, "invitedby");
    if (!code)
        return;
    // A later link replaces the code for the login, but the queue keeps each one for its own
    // report.
    AcUserInfo::Instance().recmmendFriend = *code;
    _unreported.push_back(*code);
}

// A link can come before the client has found its server.
void FireBaseManager::Update()
{
    if (_unreported.empty() || !AcNetFacade::Instance().IsCertified())
        return;
    // The queue is emptied before sending, so each code is reported once, and one that comes in
    // meanwhile waits for the next frame.
    for (auto& code : std::exchange(_unreported, {}))
        SendPacket_req_logFriendInviteInstall(Device::Instance().UniqueId(), code);
}

std::string FireBaseManager::InvitationLink(
    const std::string& inviteCode, const std::string& title, const std::string& text)
{
    auto description = invitation;
    // The template ends in "invitedby=", so the code must come directly after it. Unescaped, a
    // code such as "a&b" would be read back as "a".
    description.link += EscapeUrl(inviteCode);
    description.title = title;
    description.text = text;
    return AppLinks::LongLink(description);
}
