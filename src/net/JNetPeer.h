#pragma once
#include "engine/Component.h"
#include "engine/link/Link.h"
#include "protocol/AcNetData_base.h"
#include <functional>
#include <unordered_map>

// The client's end of the link: sends messages and hands each one that arrives to the handler of its id.
class JNetPeer : public Component {
public:
    using MessageHandler = std::function<void(WireReader&)>;

    void RegisterMessageHandler(std::uint32_t messageId, MessageHandler handler); // in place of an earlier one
    bool IsConnected() const { return _peer->Status() == LinkStatus::Connected; }

    // Throws away the messages that wait to be read. What became of the link itself is still heard.
    void ClearPeerPacket();

    // For tests, and for a bad link on demand.
    Link& NetPeer() { return *_peer; }

    void Awake() override;
    void FixedUpdate() override { ReadMessages(); }
    void Update() override { ReadMessages(); }
    void LateUpdate() override { ReadMessages(); }

    void RelaySendPacket(const LinkMessage& message); // sends on what has been received

protected:
    virtual void onConnected() { }
    virtual void onDisconnected(const std::string& reason) = 0;

    bool SendMessage(std::uint32_t messageId, AcNetData_base& record); // false while there is no link

private:
    void ReadMessages();
    void ReadStatus(const LinkMessage& message);
    void Route(const LinkMessage& message);

    std::unique_ptr<Link> _peer;
    std::unordered_map<std::uint32_t, MessageHandler> _messageHandlers;
    WireWriter _writer;
};
