#pragma once
#include "engine/Handlers.h"
#include <map>
#include <string>

// The social network's side of a login, of friends and of sharing. The desktop knows one user, who is not logged in
// yet, and once logged in stays so at the next start. All answers arrive with the next frame.
class SocialNetwork {
public:
    enum class Result { Done, Cancelled, Failed };
    struct User {
        std::string id, name;
    };
    using Answer = std::function<void(Result)>;

    static SocialNetwork& Instance();

    void Login(const std::vector<std::string>& permissions, Ref<const Living> owner, Answer answer);
    void Logout() { SetLoggedIn(false); }
    bool IsLoggedIn() const;
    const User& CurrentUser() const { return user; }
    const std::vector<User>& Friends() const { return friends; }
    void Share(const std::string& link, const std::string& text, Ref<const Living> owner, Answer answer);
    void LogEvent(const std::string& name, double value = 1) { events[name] += value; }

    // What the desktop answers next, and what it was told.
    Result nextResult = Result::Done;
    User user{"100200300", "Asha"};
    std::vector<User> friends;
    std::map<std::string, double> events;

private:
    static void SetLoggedIn(bool on);
};
