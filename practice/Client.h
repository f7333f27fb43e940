#pragma once
#include "practice/Account.h"

namespace practice {

class PracticeServer;

// A connected client, as the answers see it.
class Client {
public:
    Client(PracticeServer& server, std::uint32_t connection) : server(server), connection(connection) { }

    PracticeServer& server;
    const std::uint32_t connection;
    std::uint64_t sessionKey = 0; // from its certification on
    Account* account = nullptr; // from its lobby login on
    std::optional<Ranks> ranksBefore; // this login
    eUserState state = eUserState::STATE_LOBBY; // what its friends see

    // Sends an answer or a notice.
    template <class Message>
    void Send(Message message)
    {
        SendRecord(Message::_packet_id_(), message);
    }
    void SendRecord(std::uint32_t id, AcNetData_base& record);

    // Sends what the client has not asked for just now. No fault befalls it.
    template <class Message>
    void Notify(Message message)
    {
        NotifyRecord(Message::_packet_id_(), message);
    }
    void NotifyRecord(std::uint32_t id, AcNetData_base& record);
};

}
