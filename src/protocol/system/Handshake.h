#pragma once
#include "protocol/system/SystemMessage.h"

// The handshake that opens the link to the relay, and what keeps it open.
namespace protocol::system {
enum class e_certification_type : std::uint16_t {
    _unknown_server_type_ = 0,
    _client_type_ = 1,
    _relay_server_type_ = 2,
    _lobby_server_type_ = 4,
    _game_server_type_ = 8,
    _rank_server_type_ = 16,
    _support_server_type_ = 32,
    _buddy_server_type_ = 64,
    _manage_server_type_ = 128,
};

// Its header's _proxy_guid is the link's first guid.
struct AcNetData_sc_connect_success : SystemMessage<AcNetData_sc_connect_success, e_offset::_sc_connect_success_> {
    void Fields(auto&) { }
};

// How a server certifies itself; a client sends the app's request below.
struct AcNetData_cs_certification_req
    : SystemMessage<AcNetData_cs_certification_req, e_offset::_cs_certification_req_> {
    std::uint64_t server_session_key{};
    e_certification_type certification_type{};

    void Fields(auto& wire) { wire(server_session_key, certification_type); }
};

struct AcNetData_sc_certification_res
    : SystemMessage<AcNetData_sc_certification_res, e_offset::_sc_certification_res_> {
    std::uint64_t server_session_key{};

    void Fields(auto& wire) { wire(server_session_key); }
};

struct AcNetData_cs_app_certification_req
    : SystemMessage<AcNetData_cs_app_certification_req, e_offset::_cs_app_certification_req_> {
    void Fields(auto&) { }
};

struct AcNetData_sc_app_certification_res
    : SystemMessage<AcNetData_sc_app_certification_res, e_offset::_sc_app_certification_res_> {
    std::uint64_t session_key{}; // 0 if the relay refuses the client

    void Fields(auto& wire) { wire(session_key); }
};

struct AcNetData_cs_keep_alive : SystemMessage<AcNetData_cs_keep_alive, e_offset::_cs_keep_alive_> {
    void Fields(auto&) { }
};

struct AcNetData_sc_keep_alive : SystemMessage<AcNetData_sc_keep_alive, e_offset::_sc_keep_alive_> {
    void Fields(auto&) { }
};
}
