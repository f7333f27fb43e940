#include "net/JNetPeer.h"
#include "engine/Application.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetworkBase.h"
#include "protocol/Message.h"

void JNetPeer::Awake()
{
    _peer = AcNetworkBase::Instance().makeLink({.application = protocol::system::RelayApplication});
}

void JNetPeer::RegisterMessageHandler(std::uint32_t messageId, MessageHandler handler)
{
    _messageHandlers[messageId] = std::move(handler);
}

bool JNetPeer::SendMessage(std::uint32_t messageId, AcNetData_base& record)
{
    _writer.Clear();
    _writer(messageId);
    record.Packing(_writer);
    return _peer->Send(_writer.Finish());
}

void JNetPeer::RelaySendPacket(const LinkMessage& message)
{
    if (!_peer->Send(message.data))
        Debug::LogError("a message cannot be sent on");
}

void JNetPeer::ReadMessages()
{
    LinkMessage message;
    while (_peer->Poll(message))
        switch (message.kind) {
        case LinkMessage::Kind::Data:
            Route(message);
            break;
        case LinkMessage::Kind::Status:
            ReadStatus(message);
            break;
        case LinkMessage::Kind::Debug:
            Debug::Log("Link: " + message.text);
            break;
        case LinkMessage::Kind::Warning:
            Debug::LogWarning("Link: " + message.text);
            break;
        case LinkMessage::Kind::Error:
            Debug::LogError("Link: " + message.text);
            break;
        }
}

void JNetPeer::ClearPeerPacket()
{
    LinkMessage message;
    while (_peer->Poll(message))
        if (message.kind == LinkMessage::Kind::Status)
            ReadStatus(message);
}

void JNetPeer::ReadStatus(const LinkMessage& message)
{
    Debug::LogFormat("Status on {0} changed to {1}", message.connection, static_cast<int>(message.status));
    if (message.status == LinkStatus::Connected)
        onConnected();
    else if (message.status == LinkStatus::Disconnected)
        onDisconnected(message.text);
}

void JNetPeer::Route(const LinkMessage& message)
{
    WireReader reader{message.data};
    auto const id = static_cast<std::uint32_t>(reader.Bits(32));
    auto const found = _messageHandlers.find(id);
    if (found != _messageHandlers.end()) {
        auto const handler = found->second; // it may be replaced while it runs
        Application::Current().Guard(this, [&] { handler(reader); });
    } else if (id)
        Debug::LogWarningFormat("No handler for message id : {0} 0x{1:X} 0x{2:X}", id, protocol::type::_segment_(id),
            protocol::type::_offset_(id));
}
