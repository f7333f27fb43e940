#pragma once
#include "tests/protocol/RandomFill.h"
#include <string_view>

// What the tests know of one message class: enough to make, fill, write and read it without naming it.
struct MessageKind {
    std::uint32_t id;
    std::string_view name;
    std::unique_ptr<AcNetData_base> (*make)();
    void (*fill)(AcNetData_base& message, RandomFill& fill);
};

template <class T>
constexpr std::string_view NameOf()
{
    std::string_view name = __PRETTY_FUNCTION__;
    name.remove_prefix(name.find("AcNetData"));
    return name.substr(0, name.find_first_of(">;] "));
}

template <class T>
MessageKind KindOf(std::uint32_t id)
{
    return {id, NameOf<T>(), []() -> std::unique_ptr<AcNetData_base> { return std::make_unique<T>(); },
        [](AcNetData_base& message, RandomFill& fill) { static_cast<T&>(message).WireFields(fill); }};
}

template <class... T>
std::vector<MessageKind> Kinds()
{
    return {KindOf<T>(T::_packet_id_())...};
}

// Every message there is, one list a server area: a new message is added to its list in catalogue/.
std::vector<MessageKind> SystemMessages();
std::vector<MessageKind> RelayMessages();
std::vector<MessageKind> LobbyMessages();
std::vector<MessageKind> GameMessages();
std::vector<MessageKind> RankMessages();
std::vector<MessageKind> SupportMessages();
std::vector<MessageKind> BuddyMessages();
std::vector<MessageKind> AllMessages();

// The records, each as the body of a message with the id 0.
std::vector<MessageKind> AllRecords();
