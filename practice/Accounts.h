#pragma once
#include "practice/Account.h"
#include <filesystem>
#include <list>

namespace practice {

// All accounts, kept in one file. Without a file they end with the server.
class Accounts {
public:
    explicit Accounts(std::filesystem::path file);

    Account* Find(const std::string& userId);
    Account* Find(std::int64_t userUid);
    Account* FindByCode(const std::string& inviteCode);
    std::list<Account>& All() { return _accounts; }
    Account& Create(const std::string& userId, eAccountLinkType linkType, const std::string& nickName);
    void Save(); // after every change

private:
    std::filesystem::path _file;
    std::list<Account> _accounts;
};

}
