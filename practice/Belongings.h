#pragma once
#include "practice/Client.h"

namespace Brenvik::Dalmora::Table {
struct ItemBaseTableData;
}

namespace practice {

// Rows of the item table that are no items, but balances.
constexpr int ChipItem = 2, DiamondItem = 3, PointItem = 4;

// Gives and takes what an account owns. Its client hears of balances at once, and of items by the answer to whatever it
// has asked for.
class Belongings {
public:
    Belongings(PracticeServer& server, Account& account) : _server(server), _account(account) { }
    explicit Belongings(Client& client);

    std::int64_t Balance(eItemType currency) const;
    eGameResult Pay(eItemType currency, std::int64_t amount); // of what the item's row calls a currency
    eGameResult PayWith(int itemDataId, std::int64_t amount); // the same, or pieces of an item
    void Give(int itemDataId, std::int64_t count); // boxes are opened at once
    void GiveApart(int itemDataId, std::int64_t count); // as a record of its own, beside others of its kind

    AcNetData_ItemInfo* Find(const std::string& itemUId);
    AcNetData_ItemInfo* FindKind(int itemDataId); // that has not run out
    void Take(AcNetData_ItemInfo& item, std::int64_t count); // no more than there are

    // A kind of item can be held in several records.
    std::int64_t CountOf(int itemDataId) const;
    void TakeKind(int itemDataId, std::int64_t count);

    // Where the answer does not list them.
    void TellChanges();
    void Fill(auto& answer) const
    {
        answer._itemChangeInfoList = _changes;
        if constexpr (requires { answer._itemAcquireInfoList; })
            answer._itemAcquireInfoList = _gained;
    }

private:
    void SetBalance(eItemType currency, std::int64_t balance);
    void Unpack(const Brenvik::Dalmora::Table::ItemBaseTableData& box);
    AcNetData_ItemInfo& Hold(int itemDataId);
    AcNetData_ItemInfo& Add(int itemDataId);
    void Prolong(AcNetData_ItemInfo& item, int minutes);
    void NoteChange(const AcNetData_ItemInfo& item);

    PracticeServer& _server;
    Account& _account;
    std::vector<AcNetData_ItemChangeInfo> _changes;
    std::vector<AcNetData_ItemAcquireInfo> _gained;
};

bool HasEnded(const AcNetData_ItemInfo& item, DateTime now);

// What has run out goes when its client leaves. For a week the inventory still names it, to tell the player.
void SetEndedAside(PracticeServer& server, Account& account);

}
