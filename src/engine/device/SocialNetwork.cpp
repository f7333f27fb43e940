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

void SocialNetwork::Decide(Question question, Ref<const Living> owner, Answer answer)
{
    if (ask && nextResult == Result::Done)
        return ask(question, Callback<Result>{owner, std::move(answer)});
    AnswerNextFrame(owner, std::move(answer), nextResult);
}

void SocialNetwork::Login(Access, const std::vector<std::string>&, Ref<const Living> owner, Answer answer)
{
    Decide(Question::Login, owner, [answer = std::move(answer)](Result result) {
        if (result == Result::Done)
            SetLoggedIn(true);
        answer(result);
    });
}

void SocialNetwork::AskUser(Ref<const Living> owner, UserAnswer answer)
{
    auto const result = IsLoggedIn() ? nextUserResult : Result::Failed;
    AnswerNextFrame(owner, std::move(answer), result, result == Result::Done ? user : User{});
}

void SocialNetwork::AskFriends(Ref<const Living> owner, FriendsAnswer answer)
{
    auto const result = IsLoggedIn() ? nextFriendsResult : Result::Failed;
    AnswerNextFrame(owner, std::move(answer), result, result == Result::Done ? friends : std::vector<User>{});
}

void SocialNetwork::Share(const Post& post, Ref<const Living> owner, TextAnswer answer)
{
    Decide(Question::Share, owner, [this, post, answer = std::move(answer)](Result result) {
        if (result == Result::Done)
            posts.push_back(post);
        answer(result,
            result == Result::Failed     ? error
                : result == Result::Done ? "#" + std::to_string(posts.size())
                                         : "");
    });
}

void SocialNetwork::PostPhoto(
    const Picture& photo, const std::string& fileName, Ref<const Living> owner, TextAnswer answer)
{
    if (nextResult == Result::Done)
        photos[fileName] = photo;
    AnswerNextFrame(owner, std::move(answer), nextResult, nextResult == Result::Failed ? error : fileName);
}

void SocialNetwork::LogEvent(const std::string& name, double value) { events[name] += value; }
