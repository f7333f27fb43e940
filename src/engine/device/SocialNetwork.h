#pragma once
#include "engine/draw/Picture.h"
#include "engine/Handlers.h"
#include <map>
#include <string>

// The social network's side of a login, of friends and of sharing. The desktop knows one user, who is not logged in
// yet, and once logged in stays so at the next start. All answers arrive with a later frame.
class SocialNetwork {
public:
    enum class Result { Done, Cancelled, Failed };
    enum class Access { Read, Publish };
    enum class Question { Login, Share };
    struct User {
        std::string id, name;
    };
    struct Post {
        std::string name, picture; // the address of a picture
    };
    using Answer = std::function<void(Result)>;
    using UserAnswer = std::function<void(Result, User)>;
    using FriendsAnswer = std::function<void(Result, std::vector<User>)>;
    using TextAnswer = std::function<void(Result, std::string)>; // the network's own words: what it made, or an error

    static SocialNetwork& Instance();

    void Login(Access access, const std::vector<std::string>& permissions, Ref<const Living> owner, Answer answer);
    void Logout() { SetLoggedIn(false); }
    bool IsLoggedIn() const;
    void AskUser(Ref<const Living> owner, UserAnswer answer);
    void AskFriends(Ref<const Living> owner, FriendsAnswer answer); // only those who play this game too
    void Share(const Post& post, Ref<const Living> owner, TextAnswer answer);
    void PostPhoto(const Picture& photo, const std::string& fileName, Ref<const Living> owner, TextAnswer answer);
    void LogEvent(const std::string& name, double value = 1);

    // What the desktop answers next. `ask`, if there is one, lets the player decide about a login or a share.
    Result nextResult = Result::Done, nextUserResult = Result::Done, nextFriendsResult = Result::Done;
    std::string error = "(no connection)"; // of what fails
    std::function<void(Question, Answer)> ask;
    User user{"100200300", "Asha"};
    std::vector<User> friends;

    // What it was told.
    std::map<std::string, double> events;
    std::vector<Post> posts;
    std::map<std::string, Picture> photos; // by file name

private:
    static void SetLoggedIn(bool on);
    void Decide(Question question, Ref<const Living> owner, Answer answer);
};
