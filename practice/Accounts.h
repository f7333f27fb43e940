#pragma once
#include "practice/Account.h"
#include <filesystem>
#include <list>

namespace practice {

constexpr std::size_t longestName = 60; // in bytes, and the same for an id

// All accounts, kept in one file. Without a file they end with the server.
class Accounts {
public:
    explicit Accounts(std::filesystem::path file);
    ~Accounts() { Write(); }

    Account* Find(const std::string& userId);
    Account* Find(std::int64_t userUid);
    Account* FindByCode(const std::string& inviteCode);
    std::list<Account>& All() { return _accounts; }
    Account& Create(const std::string& userId, eAccountLinkType linkType, const std::string& nickName);
    void Save() { _hasChanged = true; } // after every change; many of them are written together
    void Write(); // what has changed

private:
    void Read();
    void SetAside(); // a copy of the file

    std::filesystem::path _file;
    std::list<Account> _accounts;
    bool _hasChanged = false;
};

}
