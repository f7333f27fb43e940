/*
 * Keeps a list of ended items and buffs in the device's preferences, as JSON under one key. Every
 * call loads the list anew, so nothing is cached between calls. Has looks for an exact entry, and
 * Add appends, trims and saves.
 */
#include "net/EndsTold.h"
#include "engine/Storage.h"
#include "net/PlayerRecords.h"

static constexpr const char* storedAs = "EndsTold";
static constexpr std::ptrdiff_t mostKept = 200; // the servers forget as well

static std::string EndOf(const AcNetData_ItemInfo& item)
{
    // Id and end time together make the entry: "a/5000" becomes "a/9000" when the item is
    // prolonged, and Has no longer finds it.
    return item._uId + "/" + std::to_string(item._timeLimitEndDate.Milliseconds());
}
static std::string EndOf(const AcNetData_BuffInfo& buff)
{
    return std::to_string(buff._uId) + "/" + std::to_string(buff._endDateTime.Milliseconds());
}

static NewInvenList LoadEnds()
{
    NewInvenList ends;
    FromJson(Preferences::Instance().GetString(storedAs), ends);
    return ends;
}

bool EndsTold::Has(const AcNetData_ItemInfo& item) { return std::ranges::count(LoadEnds()._itemList, EndOf(item)) > 0; }
bool EndsTold::Has(const AcNetData_BuffInfo& buff) { return std::ranges::count(LoadEnds()._itemList, EndOf(buff)) > 0; }

void EndsTold::Add(const std::vector<std::shared_ptr<AcNetData_BuffInfo>>& buffs,
    const std::vector<std::shared_ptr<AcNetData_ItemInfo>>& items)
{
    auto stored = LoadEnds();
    auto& ends = stored._itemList;
    for (auto& buff : buffs)
        ends.push_back(EndOf(*buff));
    for (auto& item : items)
        ends.push_back(EndOf(*item));
    // New entries go to the back, so the oldest are cut from the front: of 203 the first 3 go. The
    // signed size keeps the difference negative for a short list.
    if (auto const tooMany = std::ssize(ends) - mostKept; tooMany > 0)
        ends.erase(ends.begin(), ends.begin() + tooMany);
    Preferences::Instance().SetString(storedAs, ToJson(stored));
    Preferences::Instance().Save();
}
