#include "practice/PracticeServer.h"
#include "data/tables/SlotMachineBaseTable.h"
#include "engine/link/LinkKey.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/Friendship.h"
#include "practice/League.h"
#include "practice/Missions.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/Reward.h"
#include "protocol/lobby/SlotMachine.h"
#include "protocol/records/AccountRecords.h"
#include "protocol/relay/Login.h"
#include "protocol/system/Handshake.h"
#include <cstring>
#include <sstream>

using namespace protocol;

namespace practice {

std::uint64_t MakeSessionKey()
{
    auto const random = MakeSecretLinkKey();
    std::uint64_t key;
    std::memcpy(&key, random.data(), sizeof key);
    return key | 1; // 0 means none
}

PracticeServer::PracticeServer(std::unique_ptr<LinkServer> link, Settings settings)
    : accounts(settings.accounts)
    , tables(*this, settings.seed)
    , random(settings.seed)
    , _link(std::move(link))
    , _settings(std::move(settings))
{
    LetPeopleComeAndGo(*this);
}

void PracticeServer::Step()
{
    LinkMessage message;
    while (_link->Poll(message)) {
        auto const client = _clients.find(message.connection);
        if (message.kind == LinkMessage::Kind::Status && message.status == LinkStatus::Connected)
            Greet(message.connection);
        else if (message.kind == LinkMessage::Kind::Status && client != _clients.end()) {
            Leave(client->second);
            _clients.erase(client);
        } else if (message.kind == LinkMessage::Kind::Data && client != _clients.end())
            Receive(client->second, message.data);
        else if (message.kind == LinkMessage::Kind::Error)
            Say("link: " + message.text);
    }
    tables.Step(_settings.clock());
    RunDue();
    SendDue();
    if (constexpr double between = 1; Now() >= _nextWrite) {
        EndDays();
        accounts.Write();
        _nextWrite = Now() + between;
    }
}

// Days and weeks end by the clock, also for who stays.
void PracticeServer::EndDays()
{
    for (auto& [connection, client] : _clients) {
        if (!client.account)
            continue;
        RenewMissions(*this, *client.account);
        if (SettleLeague(*this, *client.account))
            TellResult(*this, *client.account);
    }
}

bool PracticeServer::Rests() const { return !tables.HasPeople() && Now() > _heardAt + 2; }

void PracticeServer::Greet(std::uint32_t connection)
{
    _heardAt = Now();
    auto& client = _clients.try_emplace(connection, *this, connection).first->second;
    system::AcNetData_sc_connect_success success;
    success._proxy_guid = static_cast<std::int64_t>(MakeSessionKey());
    client.Send(success);
}

static void Certify(Client& client, system::AcNetData_cs_app_certification_req&)
{
    client.sessionKey = MakeSessionKey();
    system::AcNetData_sc_app_certification_res answer;
    answer.session_key = client.sessionKey;
    client.Send(answer);
}

static void KeepAlive(Client& client, system::AcNetData_cs_keep_alive&)
{
    client.Send(system::AcNetData_sc_keep_alive{});
}

static Answers const systemAnswers{Certify, KeepAlive};

static std::uint32_t AnswerOf(frontend::lobby::AcNetData_CSReq_SlotMachinePlay& request)
{
    using namespace frontend::lobby;
    return request._slotMachineDataId == RouletteMachine  ? AcNetData_SCRes_SlotMachineRoulettePlay::_packet_id_()
        : request._slotMachineDataId == AttendanceMachine ? AcNetData_SCRes_SlotMachineAttendancePlay::_packet_id_()
                                                          : AcNetData_SCRes_SlotMachinePlay::_packet_id_();
}

// Nearly all answers come under the next number after their request, so even what is not known gets one and nothing
// waits.
static std::uint32_t AnswerTo(std::uint32_t requestId, WireReader wire)
{
    using namespace frontend;
    switch (requestId) {
    case relay::AcNetData_CSReq_Account::_packet_id_():
        return relay::AcNetData_SCRes_Account::_packet_id_();
    case game::AcNetData_CSReq_RoomSwitchingEnter::_packet_id_():
        return game::AcNetData_SCRes_RoomSwitchingEnterEnable::_packet_id_();
    case lobby::AcNetData_CSReq_EmptyChipDoubleRewardAcquire::_packet_id_():
        return lobby::AcNetData_SCRes_EmptyChipRewardAcquire::_packet_id_();
    case lobby::AcNetData_CSReq_SlotMachinePlay::_packet_id_(): {
        lobby::AcNetData_CSReq_SlotMachinePlay request;
        request.Parse(wire);
        return AnswerOf(request);
    }
    default:
        return requestId + 1;
    }
}

void PracticeServer::Receive(Client& client, const std::vector<std::uint8_t>& data)
{
    WireReader wire{data};
    auto const id = static_cast<std::uint32_t>(wire.Bits(32));
    if (id != system::AcNetData_cs_keep_alive::_packet_id_()) // which asks for nothing
        _heardAt = Now();
    auto const answer = Answers::Find(id);
    auto const answerId = AnswerTo(id, wire);
    _fault = TakeFault(id);
    AcNetDataSC_response refusal;
    if (!MayAsk(client, id, wire))
        Refuse(client, id, answerId, "from somebody who may not ask that");
    else if (!answer)
        Refuse(client, id, answerId, "which nothing answers yet");
    else if (_fault.IsRefusal() && answer->kind == Answers::Acts)
        client.SendRecord(answerId, refusal); // nothing else happens
    else if (!answer->run(client, wire))
        Refuse(client, id, answerId, "which cannot be read");
    _fault = {};
}

// The handshake is open to all, the relay to whoever carries the key of its certification, the rest to accounts.
bool PracticeServer::MayAsk(const Client& client, std::uint32_t requestId, WireReader wire) const
{
    auto const segment = type::_segment_(requestId);
    if (segment == static_cast<std::uint16_t>(system::e_segment::_system_))
        return true;
    AcNetDataSC_response header;
    header.Parse(wire);
    if (!client.sessionKey || static_cast<std::uint64_t>(header._proxy_guid) != client.sessionKey)
        return false;
    return client.account || segment == static_cast<std::uint16_t>(frontend::e_segment::_relay_server_)
        || requestId == frontend::lobby::AcNetData_CSReq_Login::_packet_id_();
}

void PracticeServer::Refuse(Client& client, std::uint32_t requestId, std::uint32_t answerId, const std::string& why)
{
    std::ostringstream line;
    line << "refused 0x" << std::hex << requestId << ", " << why;
    Say(line.str());
    AcNetDataSC_response refusal;
    refusal._result = eGameResult::RESULT_FAIL;
    client.SendRecord(answerId, refusal);
}

void Client::SendRecord(std::uint32_t id, AcNetData_base& record)
{
    auto const& fault = server._fault;
    if (fault.result)
        record._result = *fault.result;
    WireWriter writer;
    writer(id);
    record.Packing(writer);
    auto bytes = writer.Finish();
    bytes = bytes.first(std::min(bytes.size(), fault.bytes));
    auto const leaves = server._settings.clock() + fault.delay;
    for (int copy = 0; copy < fault.copies; ++copy)
        server._outgoing.emplace(leaves, PracticeServer::Outgoing{connection, {bytes.begin(), bytes.end()}});
}

void Client::NotifyRecord(std::uint32_t id, AcNetData_base& record)
{
    auto const fault = std::exchange(server._fault, {});
    SendRecord(id, record);
    server._fault = fault;
}

void PracticeServer::Later(double seconds, std::function<void()> action)
{
    _later.emplace(_settings.clock() + seconds, std::move(action));
}

void PracticeServer::RunDue()
{
    while (!_later.empty() && _later.begin()->first <= _settings.clock())
        _later.extract(_later.begin()).mapped()();
}

void PracticeServer::SendDue()
{
    while (!_outgoing.empty() && _outgoing.begin()->first <= _settings.clock()) {
        auto const [connection, bytes] = _outgoing.extract(_outgoing.begin()).mapped();
        _link->Send(connection, bytes);
    }
}

Fault PracticeServer::TakeFault(std::uint32_t requestId)
{
    auto const found = faults.find(requestId);
    if (found == faults.end())
        return {};
    auto const fault = found->second;
    if (--found->second.times == 0)
        faults.erase(found);
    return fault;
}

Client* PracticeServer::FindByAccount(const Account& account)
{
    auto const found = std::ranges::find_if(_clients, [&](auto& client) { return client.second.account == &account; });
    return found == _clients.end() ? nullptr : &found->second;
}

void PracticeServer::Enter(Client& client, Account& account)
{
    if (client.account == &account)
        return;
    Leave(client);
    client.account = &account;
    TellFriends(*this, account.user._uId);
}

void PracticeServer::Leave(Client& client)
{
    auto const account = std::exchange(client.account, nullptr);
    if (!account || FindByAccount(*account))
        return;
    TellFriends(*this, account->user._uId);
    SetEndedAside(*this, *account);
}

void PracticeServer::End(Client& client, const std::string& reason)
{
    SendDue();
    _link->Disconnect(client.connection, reason);
    Leave(client);
}

void PracticeServer::EndAll(const std::string& reason)
{
    for (auto& [connection, client] : _clients)
        End(client, reason);
}

void PracticeServer::KickAll()
{
    for (auto& [connection, client] : _clients)
        client.Send(frontend::lobby::AcNetData_SCNotify_UserKick{});
}

}
