/*
 * Stores the game's settings as pairs of a type and a number. GetConfigValue searches the rows at
 * each call, while Derive picks the point decimals out beforehand, so that Decimals needs no
 * search. The settings share one float column, and a caller converts the number to what it needs.
 */
#pragma once
#include "data/Table.h"

// The game settings, by their number in the table.
enum class eConfigType {
    TYPE_NONE = 0,
    TYPE_SIDESHOWLIMITTIME = 1,
    TYPE_GAMESTARTCOUNTTIME = 2,
    TYPE_TIMEUPALRAM = 3,
    TYPE_BEGINNINGUSERCHIP = 4,
    TYPE_BEGINNINGUSERDIA = 5,
    TYPE_BEGINNINGUSERQUOVAPOINT = 6,
    TYPE_BEGINNINGUSERMULTI1SAFE = 7,
    TYPE_BEGINNINGUSERMULTI2SAFE = 8,
    TYPE_BEGINNINGUSERMULTI3SAFE = 9,
    TYPE_BEGINNINGUSERMULTI4SAFE = 10,
    TYPE_LEAGUERANKREFRESHSECOND = 11,
    TYPE_MINBUYIN = 12,
    TYPE_NEXTGAMEWAITTIME = 13,
    TYPE_FREERESEARCHCOOLTIME = 14,
    TYPE_EMPTYREWARDCHIP = 15,
    TYPE_EMPTYCUTLINECHIP = 16,
    TYPE_AUTOSTANDUP = 17,
    TYPE_DAILYLOGINREWARD = 18,
    TYPE_FREERESEARCHREWARDCHIP = 19,
    TYPE_ALLINLIMITTIME = 20,
    TYPE_DEFAULTCHARACTERID = 21,
    TYPE_SLOTPROBMAXADDCOUNT = 22,
    TYPE_SLOTADDCOUNTVALUE = 23,
    TYPE_SLOTADDCOUNTALPHAVALUE = 24,
    TYPE_FRIENDINVITEREWARDCHIPVALUE = 25,
    TYPE_PRIVATEINVITELIMITTIME = 26,
    TYPE_SCREENSAVERTIME = 27,
    TYPE_FACEBOOKLOGINREWARD = 28,
    TYPE_EMPTYCHIPREWARDGETLIMITCOUNT = 29,
    TYPE_ADREWARDCHIP = 30,
    TYPE_ADREWARDLIMITCOUNT = 31,
    TYPE_DURURARCONVERTCHIP = 32,
    TYPE_DURURARGIVECHIP = 33,
    TYPE_FRIENDINVITEACCEPTREWARDCHIPVALUE = 34,
    TYPE_FRIENDINVITEMAINSTRING = 35,
    TYPE_FRIENDINVITESUBSTRING = 36,
    TYPE_ADSALRAM = 37,
    TYPE_PROFILEREGISTER = 38,
    TYPE_QUOVAPOINTVIEWDECIMALPOINT = 39,
    TYPE_QUOVAPOINTDECIMALPOINT = 40,
    TYPE_ADX2ONOFF = 41,
    TYPE_EVENTSHOPPOPUP = 42,
    TYPE_EMPTYREWARDCHIPADBONUS = 43,
    TYPE_INDIANPOKER10PENALTY = 44,
    TYPE_SILVERQUOVAPOINTEXCHANGE = 45,
    TYPE_FRIENDINVITEBIGREWARDCOUNT = 46,
    TYPE_FRIENDINVITEBIGREWARDITEMID = 47,
    TYPE_FRIENDINVITEBIGREWARDVALUE = 48,
    TYPE_TIPCOUNT = 49,
    TYPE_ADX2VIEWCOUNT = 50,
};

namespace Brenvik::Dalmora::Table {

struct GameConfigTableData {
    int Id = 0;
    eConfigType ConfigType{};
    // A float holds whole numbers exactly up to 16777216; above that some are rounded, as 16777217
    // is to 16777216.
    float ConfigValue = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("configType", ConfigType);
        column("configValue", ConfigValue);
    }
};

// How points are stored and shown. A table without these settings leaves them as they were.
struct PointDecimals {
    int viewCount = 5; // decimals on the screen
    // With 5, a stored 123456 stands for 1.23456; with 2 it would stand for 1234.56. A new number
    // here therefore changes what the amounts already stored are worth.
    int unitCount = 5; // decimals of a stored QP amount
    int sqpCount = 0; // decimals of a stored SQP amount
};

class GameConfigTable final : public Table<GameConfigTable, GameConfigTableData> {
public:
    // The result does not tell a missing row from one whose value is 0.
    float GetConfigValue(eConfigType type) const; // 0 for a setting without a row
    // A reference to the member: whoever needs the old numbers after another Derive must copy
    // them.
    const PointDecimals& Decimals() const { return _decimals; }

private:
    void Derive() override;

    // Starts with the defaults above, so Decimals has an answer before a row was read.
    PointDecimals _decimals;
};

}
