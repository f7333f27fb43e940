#pragma once
#include "net/AcNetFacade.h"

struct Operation {
    using Done = std::function<void(eGameResult)>;
    const char* name;
    bool needsLogin;
    void (*start)(AcNetFacade& facade, Done done);
};

// Every operation of the session that waits for an answer.
inline Operation const operations[] = {
    {"server check", false,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_checkServerConnectionInfo({&facade, [done](auto result, auto) { done(result); }});
        }},
    {"lock check without login", false,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_req_contentsLockCheck_noLogin(eContentMainLockType::TYPE_GPS, 0, {&facade, done});
        }},
    {"login", false,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_login(
                "guest", eAccountLinkType::TYPE_GUEST, "", {&facade, [done](auto result, auto) { done(result); }});
        }},
    {"account", true,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_account("other", eAccountLinkType::TYPE_GUEST, "", {&facade, done});
        }},
    {"server time", true,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_req_serverDatetime({&facade, done});
        }},
    {"reconnection", true,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_req_reconnectionInfo({{{}, 7, 1}, {{}, 8, 1}}, {&facade, done});
        }},
    {"lock check", true,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_req_contentsLockCheck(eContentMainLockType::TYPE_SHOP, 0, {&facade, done});
        }},
    {"logout", true,
        [](auto& facade, Operation::Done done) {
            facade.SendPacket_Logout({&facade, done});
        }},
};
