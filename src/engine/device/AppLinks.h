#pragma once
#include "engine/Handlers.h"
#include <set>
#include <string>

// Links that open this client, and push messages to it.
class AppLinks {
public:
    static AppLinks& Instance();

    void AskPushToken(Ref<const Living> owner, std::function<void(std::string)> answer);
    void Subscribe(const std::string& topic) { topics.insert(topic); }
    // The link that opened the client, now or while it runs.
    void OnLink(Ref<const Living> owner, std::function<void(std::string)> run);
    void Receive(const std::string& link);

    // The desktop's part of it.
    std::string pushToken = "desktop";
    std::set<std::string> topics;

private:
    std::string _link;
    Handlers<std::string> _onLink;
};
