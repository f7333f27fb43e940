#include "engine/device/SocialNetwork.h"
#include "engine/device/NextFrameAnswer.h"

SocialNetwork& SocialNetwork::Instance() { return Application::Current().Single<SocialNetwork>(); }

void SocialNetwork::Login(const std::vector<std::string>&, Ref<const Living> owner, Answer answer)
{
    _isLoggedIn = _isLoggedIn || nextResult == Result::Done;
    AnswerNextFrame(owner, std::move(answer), nextResult);
}

void SocialNetwork::Share(const std::string&, const std::string&, Ref<const Living> owner, Answer answer)
{
    AnswerNextFrame(owner, std::move(answer), nextResult);
}
