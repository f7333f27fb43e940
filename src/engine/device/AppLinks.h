#pragma once
#include "engine/Handlers.h"
#include <optional>
#include <set>
#include <string>

// Links that open this client, and push messages to it.
class AppLinks {
public:
    static AppLinks& Instance();

    // The service may be missing on a device, or too old.
    static constexpr const char* available = "Available";
    void Check(Ref<const Living> owner, std::function<void(std::string status)> answer);
    void Fix(Ref<const Living> owner, std::function<void()> answer);

    void AskPushToken(Ref<const Living> owner, std::function<void(std::string)> answer);
    void OnMessage(Ref<const Living> owner, std::function<void(std::string)> run) { _onMessage.Add(owner, run); }
    void Subscribe(const std::string& topic) { topics.insert(topic); }
    // The link that opened the client, now or while it runs.
    void OnLink(Ref<const Living> owner, std::function<void(std::string)> run);

    // A link that any program can show: it leads to the client where there is one, and else to where one gets it.
    struct Description {
        std::string link; // what the client is to receive
        std::string domain; // with "https://"
        std::string iosBundle, androidPackage;
        std::string title, text, picture; // for whoever shows it
    };
    static std::string LongLink(const Description& description);

    // The desktop's part of it.
    void Receive(const std::string& link); // a long link, or what one leads to
    void ReceiveMessage(const std::string& message) { _onMessage(message); }
    std::string status = available, statusOnceFixed = available;
    std::string pushToken = "desktop";
    std::set<std::string> topics;

private:
    std::string _link;
    Handlers<std::string> _onLink, _onMessage;
};

// A value from the part of an address behind its question mark; none if it has no such name.
std::optional<std::string> QueryValue(std::string_view address, std::string_view name);
