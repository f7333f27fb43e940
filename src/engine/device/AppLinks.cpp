#include "engine/device/AppLinks.h"
#include "engine/device/NextFrameAnswer.h"

AppLinks& AppLinks::Instance() { return Application::Current().Single<AppLinks>(); }

void AppLinks::AskPushToken(Ref<const Living> owner, std::function<void(std::string)> answer)
{
    AnswerNextFrame(owner, std::move(answer), pushToken);
}

void AppLinks::OnLink(Ref<const Living> owner, std::function<void(std::string)> run)
{
    _onLink.Add(owner, run);
    if (!_link.empty())
        AnswerNextFrame(owner, std::move(run), _link);
}

void AppLinks::Receive(const std::string& link)
{
    _link = link;
    _onLink(link);
}
