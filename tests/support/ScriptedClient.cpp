#include "support/ScriptedClient.h"
#include "protocol/lobby/Account.h"
#include "protocol/system/Handshake.h"
#include "protocol/system/Relay.h"

using namespace protocol;

ScriptedClient::ScriptedClient(MemoryNetwork& network, Wait wait)
    : _wait(std::move(wait))
    , _link(network.MakeLink({.application = system::RelayApplication}))
{
    _link->Connect("127.0.0.1", system::FirstRelayPort);
    _wait([this] { return Poll(), !heard.empty(); });
    _key = static_cast<std::int64_t>(
        Ask<system::AcNetData_sc_app_certification_res>(system::AcNetData_cs_app_certification_req{}).session_key);
}

void ScriptedClient::LogIn(practice::Accounts& accounts, const std::string& userId)
{
    if (!accounts.Find(userId))
        accounts.Create(userId, eAccountLinkType::TYPE_GUEST, userId);
    uid = accounts.Find(userId)->user._uId;
    frontend::relay::AcNetData_CSReq_Login request;
    request._userId = userId;
    login = Ask<frontend::relay::AcNetData_SCRes_Login>(request);
    frontend::lobby::AcNetData_CSReq_Login lobby;
    lobby._userId = userId;
    lobby._loginToken = login._loginToken;
    EXPECT_EQ(Ask<frontend::lobby::AcNetData_SCRes_Login>(lobby)._result, eGameResult::RESULT_OK);
}

void ScriptedClient::Send(std::uint32_t id, AcNetData_base& request)
{
    request._proxy_guid = _key;
    if (!request._server_session_key)
        request._server_session_key = tableKey;
    WireWriter writer;
    writer(id);
    request.Packing(writer);
    _link->Send(writer.Finish());
}

void ScriptedClient::Poll()
{
    LinkMessage message;
    while (_link->Poll(message))
        if (message.kind == LinkMessage::Kind::Data)
            heard.push_back(message.data);
}

std::uint32_t ScriptedClient::IdOf(const Bytes& message)
{
    WireReader wire{message};
    return static_cast<std::uint32_t>(wire.Bits(32));
}

std::size_t ScriptedClient::Find(std::uint32_t id, std::size_t from) const
{
    while (from < heard.size() && IdOf(heard[from]) != id)
        ++from;
    return from;
}
