#include "engine/device/SocialNetwork.h"
#include "engine/device/NextFrameAnswer.h"
#include "engine/Storage.h"

static constexpr const char* loggedInKey = "SocialLogin";

SocialNetwork& SocialNetwork::Instance() { return Application::Current().Single<SocialNetwork>(); }

bool SocialNetwork::IsLoggedIn() const { return Preferences::Instance().GetInt(loggedInKey) != 0; }

void SocialNetwork::SetLoggedIn(bool on)
{
    Preferences::Instance().SetInt(loggedInKey, on);
    Preferences::Instance().Save();
}

void SocialNetwork::Login(const std::vector<std::string>&, Ref<const Living> owner, Answer answer)
{
    if (nextResult == Result::Done)
        SetLoggedIn(true);
    AnswerNextFrame(owner, std::move(answer), nextResult);
}

void SocialNetwork::Share(const std::string&, const std::string&, Ref<const Living> owner, Answer answer)
{
    AnswerNextFrame(owner, std::move(answer), nextResult);
}
