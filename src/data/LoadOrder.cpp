/*
 * Fixes the sequence in which the data tables are read and runs one loading pass over them.
 * LoadOrder turns a list of table classes into pointers to their singletons, and LoadTables hands
 * each of these the same TableText, from which the table fetches its own file by name. The tables
 * keep the rows themselves, so nothing is stored here. Calling LoadTables again reloads every
 * table, since Load starts by unloading what was there.
 */
#include "data/LoadOrder.h"
#include "data/tables/BuffBaseTable.h"
#include "data/tables/GameAdRewardTable.h"
#include "data/tables/GameCharacterTable.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameContentsTable.h"
#include "data/tables/GameEmoticonTable.h"
#include "data/tables/GameFriendInviteRewardTable.h"
#include "data/tables/GameHighOrLowTable.h"
#include "data/tables/GameIndianPokerTable.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameOptionTable.h"
#include "data/tables/GamePictureTable.h"
#include "data/tables/GamePostTable.h"
#include "data/tables/GameResearchTable.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/GameSetAutoTable.h"
#include "data/tables/GameShortCutTable.h"
#include "data/tables/GameSoundTable.h"
#include "data/tables/GameStrengthTable.h"
#include "data/tables/GameVoiceTable.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemEquipTable.h"
#include "data/tables/ItemPieceCraftTable.h"
#include "data/tables/ItemRandomItemBoxTable.h"
#include "data/tables/ItemSafeVolumeTable.h"
#include "data/tables/LeagueBaseTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "data/tables/LocalizationProhibitedWordTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "data/tables/MissionBaseTable.h"
#include "data/tables/ShopBaseTable.h"
#include "data/tables/ShopCategoryTable.h"
#include "data/tables/ShopCountryTable.h"
#include "data/tables/ShopGachaInfoTable.h"
#include "data/tables/ShopGachaTable.h"
#include "data/tables/ShopPaymentInfoTable.h"
#include "data/tables/ShopPayTMExchangeShareRewardTable.h"
#include "data/tables/ShopPayTMRewardTable.h"
#include "data/tables/ShopPopUpConditionTable.h"
#include "data/tables/SlotMachineAttendanceDailyBonusTable.h"
#include "data/tables/SlotMachineAttendanceSymbolProbTable.h"
#include "data/tables/SlotMachineBaseTable.h"
#include "data/tables/SlotMachineBetTable.h"
#include "data/tables/SlotMachineRewardTable.h"
#include "data/tables/SlotMachineRouletteSymbolProbTable.h"
#include "data/tables/SlotMachineSymbolProbTable.h"
#include "data/tables/TutorialBaseTable.h"
#include "data/tables/TutorialDururarTable.h"
#include "data/tables/TutorialTextTable.h"

namespace Brenvik::Dalmora::Table {

// The order of the template arguments is the order of the result, so a new table takes only its
// include and a place in the list below.
template <class... Tables>
static std::vector<ITable*> Instances()
{
    // A braced list is evaluated from left to right, so the singletons are reached in this order
    // too. Each address converts to ITable*, which needs the full class and hence its header
    // above. The pointers do not own the tables.
    return {&Tables::Instance()...};
}

std::vector<ITable*> LoadOrder()
{
    // A table's Derive() runs inside its own Load. During a first pass it can therefore count only
    // on the tables named before it; on a reload the later ones still hold their previous rows.
    return Instances<GameSoundTable, GameStrengthTable, GameContentsTable, LocalizationSentenceTable, GameShortCutTable,
        GameConfigTable, GameModeTable, ItemBaseTable, BuffBaseTable, ItemSafeVolumeTable, ItemPieceCraftTable,
        LeagueBaseTable, LeagueRewardTable, GamePictureTable, ShopPopUpConditionTable, ShopBaseTable, ShopCategoryTable,
        ShopCountryTable, ShopGachaTable, ShopGachaInfoTable, ItemRandomItemBoxTable, GameSetAutoTable, GameRoomTable,
        GameResearchTable, GameEmoticonTable, ItemEquipTable, LocalizationProhibitedWordTable, ShopPaymentInfoTable,
        GameCharacterTable, GamePostTable, SlotMachineBaseTable, SlotMachineBetTable, SlotMachineRewardTable,
        SlotMachineSymbolProbTable, SlotMachineAttendanceDailyBonusTable, SlotMachineAttendanceSymbolProbTable,
        SlotMachineRouletteSymbolProbTable, MissionBaseTable, TutorialBaseTable, TutorialDururarTable,
        GameFriendInviteRewardTable, GameVoiceTable, GameOptionTable, TutorialTextTable, ShopPayTMRewardTable,
        ShopPayTMExchangeShareRewardTable, GameHighOrLowTable, GameIndianPokerTable, GameAdRewardTable>();
}

void LoadTables(const TableText& textOf)
{
    for (auto table : LoadOrder())
        table->Load(textOf);
}

}
