#include "practice/Accounts.h"
#include "engine/Log.h"
#include "engine/Storage.h"
#include "engine/text/Letters.h"
#include <optional>
#include <utility>

namespace practice {

// An account in the file: each record by its name, as it travels.
using StoredAccount = std::map<std::string, std::string>;

static constexpr std::size_t TableCount = 3; // at which one can play at once

static StoredAccount Store(Account& account)
{
    StoredAccount stored;
    auto const store = [&](const char* name, auto& record) {
        WireWriter writer;
        record.Packing(writer);
        auto const bytes = writer.Finish();
        stored[name].assign(bytes.begin(), bytes.end());
    };
    account.Records(store);
    return stored;
}

// None if it is damaged. A record that has grown since it was stored is read as far as it goes.
static std::optional<Account> Restore(const StoredAccount& stored)
{
    Account account;
    bool isUserRead = false;
    auto const restore = [&](const char* name, auto& record) {
        auto const found = stored.find(name);
        if (found == stored.end())
            return;
        auto reader = WireReader::OfFile(found->second);
        record.Parse(reader);
        if (std::string_view{name} == "user")
            isUserRead = !reader.Failed();
    };
    account.Records(restore);
    auto const& user = account.user;
    if (!isUserRead || user._safeInfoList.size() < TableCount || user._multiSlotInfoList.size() < TableCount)
        return std::nullopt;
    // The tables ended with the server; what was played with there comes back.
    account.user._quovaPointInfo.Deposit(account.user._quovaPointInfo_BuyIn);
    account.user._quovaPointInfo_BuyIn.Reset();
    return account;
}

Accounts::Accounts(std::filesystem::path file) : _file(std::move(file))
{
    if (!_file.empty() && std::filesystem::exists(_file))
        Read();
}

// One after the other, so that a damaged account costs only itself, and the end of the file only what stood there.
void Accounts::Read()
{
    std::string content;
    ReadWhole(_file, content);
    auto reader = WireReader::OfFile(content);
    std::int32_t count = 0;
    bool isWhole = true;
    reader(count);
    for (std::int32_t i = 0; i < count && !reader.Failed(); ++i) {
        StoredAccount stored;
        reader(stored);
        if (auto account = reader.Failed() ? std::nullopt : Restore(stored))
            _accounts.push_back(std::move(*account));
        else
            isWhole = false;
    }
    if (!isWhole || reader.Failed())
        SetAside();
}

void Accounts::SetAside()
{
    auto copy = _file.string() + ".unreadable";
    for (int number = 2; std::filesystem::exists(copy); ++number)
        copy = _file.string() + ".unreadable" + std::to_string(number);
    std::filesystem::copy_file(_file, copy);
    Log::Write(LogLevel::Warning,
        "Not all accounts can be read. " + copy + " keeps them as they are, and " + std::to_string(_accounts.size())
            + " go on.");
}

void Accounts::Write()
{
    if (!std::exchange(_hasChanged, false) || _file.empty())
        return;
    std::vector<StoredAccount> stored;
    for (auto& account : _accounts)
        stored.push_back(Store(account));
    WireWriter writer;
    writer(stored);
    auto const bytes = writer.Finish();
    if (!WriteWhole(_file, {reinterpret_cast<const char*>(bytes.data()), bytes.size()}, Access::OwnerOnly))
        Log::Write(LogLevel::Error, "The accounts cannot be written.");
}

Account* Accounts::Find(const std::string& userId)
{
    auto const found = std::ranges::find_if(_accounts, [&](auto& account) { return account.user._userId == userId; });
    return found == _accounts.end() ? nullptr : &*found;
}

Account* Accounts::Find(std::int64_t userUid)
{
    auto const found = std::ranges::find_if(_accounts, [&](auto& account) { return account.user._uId == userUid; });
    return found == _accounts.end() ? nullptr : &*found;
}

Account* Accounts::FindByCode(const std::string& inviteCode)
{
    auto const found = std::ranges::find_if(_accounts,
        [&](auto& account) { return !inviteCode.empty() && account.friends.invitation._inviteCode == inviteCode; });
    return found == _accounts.end() ? nullptr : &*found;
}

// Time for auto-play and for a second table, to begin with.
static void GiveTickets(Account& account)
{
    constexpr struct {
        int itemDataId, count;
    } tickets[] = {{11, 3}, {12, 1}, {21, 3}, {22, 1}};
    for (auto const ticket : tickets) {
        auto& item = *account.inventory._itemList.emplace_back(std::make_shared<AcNetData_ItemInfo>());
        item._uId = std::to_string(account.user._uId) + "-" + std::to_string(++account.progress.lastNumber);
        item._itemDataId = ticket.itemDataId;
        item._count = ticket.count;
    }
}

// The first chips, diamonds and points, and the three tables at which one can play at once.
Account& Accounts::Create(const std::string& userId, eAccountLinkType linkType, const std::string& nickName)
{
    auto const number = _accounts.empty() ? 1001 : _accounts.back().user._uId + 1;
    auto& account = _accounts.emplace_back();
    auto& user = account.user;
    user._uId = number;
    user._userId = userId;
    user._nickName = nickName.empty() ? "Guest" + std::to_string(number) : Shortened(nickName, longestName);
    user._accountLinkType = linkType;
    user._avatarDataId = -1; // until the player has made a character
    user._pictureDataId = 1;
    user.SetDiamond(500);
    user.SetQuovaPoint(2'500'000);
    for (std::uint8_t slot = 0; slot < TableCount; ++slot) {
        auto& table = *user._multiSlotInfoList.emplace_back(std::make_shared<AcNetData_MultiSlotInfo>());
        table._uId = number * 10 + slot;
        table._number = slot;
        auto& safe = user._safeInfoList.emplace_back();
        safe._uId = table._uId;
        safe._number = slot;
        safe._safeUseType = static_cast<eSafeUseType>(slot);
    }
    account.progress.tutorialClaimed = {101}; // has been shown around; until then the lobby is quiet
    user._safeInfoList.front().SetChip(5'000'000);
    GiveTickets(account);
    Save();
    return account;
}

}
