/*
 * Describes the game modes and offers several selections of them. GameContentsId ties a mode to
 * its lobby entry, GameType finds it in the lookups, and the switches decide in which lists it
 * appears. The filtered lists all require UseOnOffType, and the other two switches only narrow
 * them further. The lookups by type do not ask for it, so a mode that is turned off can still be
 * found.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/RoomRecords.h"

// A new row starts with TYPE_AUTO, the value 0.
enum class eRoomSelectType { TYPE_AUTO = 0, TYPE_BUYTHREEIN = 1, TYPE_SINGLE = 2 };

namespace Brenvik::Dalmora::Table {

struct GameModeTableData {
    int Id = 0;
    int GameContentsId = 0; // the lobby entry
    // Orders the modes within one lobby entry; the lists that span the entries do not sort by it.
    int SortNumber = 0;
    int GameModeNameId = 0;
    eGameType GameType{};
    eGameCategory GameCategory{};
    eRoomSelectType RoomSelectType{};
    bool PotLimitOnOffType = false;
    bool AllInOnOffType = false;
    int BlindValue = 0;
    int BlindNoSeenValue = 0; // the betting circle from which unseen hands are treated apart
    int IndianPokerSuffleValue = 0; // hands dealt from one deck
    int BettingTimeLimitSeconds = 0;
    std::string GameRuleIcon;
    bool UseOnOffType = false;
    // GetDataList asks for it only if main is false.
    bool UseMultiOnOffType = false;
    // Has no effect on the lists without UseOnOffType.
    bool PrivateOnOffType = false;
    Colour LabelColor;
    Colour NameColor;
    bool TopMenuExit = false;
    bool TopMenuStandUp = false;
    bool TopMenuSwitch = false;
    bool TopMenuShop = false;
    bool TopMenuSetting = false;
    int TimeUpAlram = 0;
    int TimeUpAlramSound = 0;
    eItemType GamePlayGoodsType{};
    bool EmoticonUseOnOff = false;
    std::string QpTownSlotImage;

    void Columns(auto& column)
    {
        column("id", Id);
        column("gameContentsId", GameContentsId);
        column("sortNumber", SortNumber);
        column("gameModeNameId", GameModeNameId);
        column("gameType", GameType);
        column("gameCategory", GameCategory);
        column("roomSelectType", RoomSelectType);
        column("potLimitOnOffType", PotLimitOnOffType);
        column("allInOnOffType", AllInOnOffType);
        column("blindValue", BlindValue);
        column("blindNoSeenValue", BlindNoSeenValue);
        column("indianPokerSuffleValue", IndianPokerSuffleValue);
        column("bettingTimeLimitSeconds", BettingTimeLimitSeconds);
        column("gameRuleIcon", GameRuleIcon);
        column("useOnOffType", UseOnOffType);
        column("useMultiOnOffType", UseMultiOnOffType);
        column("privateOnOffType", PrivateOnOffType);
        column("labelColor", LabelColor);
        column("nameColor", NameColor);
        column("topMenuExit", TopMenuExit);
        column("topMenuStandUp", TopMenuStandUp);
        column("topMenuSwitch", TopMenuSwitch);
        column("topMenuShop", TopMenuShop);
        column("topMenuSetting", TopMenuSetting);
        column("timeUpAlram", TimeUpAlram);
        column("timeUpAlramSound", TimeUpAlramSound);
        column("gamePlayGoodsType", GamePlayGoodsType);
        column("emoticonUseOnOff", EmoticonUseOnOff);
        column("qpTownSlotImage", QpTownSlotImage);
    }
};

// The game modes of each lobby entry.
class GameModeTable final : public Table<GameModeTable, GameModeTableData> {
public:
    using Table::GetData;
    // Null for a type without a row. If two rows share a type, the first is given, and the second
    // can be reached by its id or through the lists.
    const GameModeTableData* GetData(eGameType type) const { return First(&GameModeTableData::GameType, type); }
    int GetIndex(eGameType type) const; // 0 if there is none
    // Includes the modes that are turned off, unlike the next two.
    Rows GetDataList() const { return All(); }
    Rows GetUseDataList() const { return Where(&GameModeTableData::UseOnOffType, true); }
    Rows GetPrivateUseDataList() const;
    // Sorted by SortNumber, and empty if the entry offers no mode.
    Rows GetDataList(int gameContentsId, bool main) const; // for the main table, or only those for a further one
};

}
