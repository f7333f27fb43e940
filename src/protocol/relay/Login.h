/*
 * Two exchanges with the relay bring a player to a login token: one about the account, then the
 * login itself. Each struct names its fields in a single Fields call that serves whatever wire it
 * is handed, so the order of the arguments is the order of the data. The login answer alone
 * changes shape, first with the result code and then with a flag in its own body.
 */
#pragma once
#include "protocol/records/Enumerations.h"
#include "protocol/relay/RelayMessage.h"

namespace protocol::frontend::relay {
// The relay knows this request under the id of its own answer; nothing travels as e_offset::CSReq_Account.
struct AcNetData_CSReq_Account : RelayMessage<AcNetData_CSReq_Account, e_offset::SCRes_Account> {
    std::string _userId;
    eAccountLinkType _accountLinkType{};
    std::string _nickName;
    std::uint8_t _os{};
    std::string _systemLanguageType;
    std::string _deviceCode;
    std::string _macAddress;

    void Fields(auto& wire)
    {
        wire(_userId, _accountLinkType, _nickName, _os, _systemLanguageType, _deviceCode, _macAddress);
    }
};

struct AcNetData_SCRes_Account : RelayMessage<AcNetData_SCRes_Account, e_offset::SCRes_Account> {
    std::string _userId;

    void Fields(auto& wire) { wire(_userId); }
};

struct AcNetData_CSReq_Login : RelayMessage<AcNetData_CSReq_Login, e_offset::CSReq_Login> {
    std::string _userId;
    eAccountLinkType _accoundLinkType{};
    std::string _nickName;
    std::uint8_t _os{};
    std::string _osVersion;
    std::string _systemLanguageType;
    std::string _deviceCode;
    float _clientVersion{};
    std::string _mACAddress;

    void Fields(auto& wire)
    {
        wire(_userId, _accoundLinkType, _nickName, _os, _osVersion, _systemLanguageType, _deviceCode, _clientVersion,
            _mACAddress);
    }
};

struct AcNetData_SCRes_Login : RelayMessage<AcNetData_SCRes_Login, e_offset::SCRes_Login> {
    struct game_server_info : Record<game_server_info> {
        std::int64_t _room_index{};
        std::uint64_t _game_server_session_key{};

        void Fields(auto& wire) { wire(_room_index, _game_server_session_key); }
    };

    std::string _loginToken;
    bool _is_reconnect{};
    std::vector<game_server_info> _room_indexs; // the tables to sit down at again

    void Fields(auto& wire)
    {
        // These two results carry a body, so an account that is already logged in still gets a
        // token. With another result nothing more passes and the fields keep what they hold.
        if (_result != eGameResult::RESULT_OK && _result != eGameResult::RESULT_LOGIN_ALREADYLOGIN)
            return;
        wire(_loginToken, _is_reconnect);
        // The flag has to pass the wire before this test, because a reader learns from it whether
        // a list follows. With false there is no trace of the list, not even an empty one.
        if (_is_reconnect)
            wire(_room_indexs);
    }
};
}
