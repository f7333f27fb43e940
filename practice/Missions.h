#pragma once
#include "practice/Client.h"
#include "protocol/records/SocialRecords.h"

namespace practice {

// Once a day, gives an account its missions: the first of each row, and daily and weekly ones anew.
void RenewMissions(PracticeServer& server, Account& account);
std::vector<std::shared_ptr<AcNetData_MissionInfo>> OpenMissions(const Account& account);
std::shared_ptr<AcNetData_MissionInfo> AddMission(Account& account, int missionDataId);

// Counts a mission of the account up and tells its client.
void CountMission(PracticeServer& server, Account& account, int missionDataId, std::int64_t count);

// A hand that the account has played.
struct PlayedHand {
    bool isWon;
    eGenealogyType made; // what it had in the end
    eGameType gameType;
    std::int64_t leaguePoints;
};
void CountHand(PracticeServer& server, Account& account, const PlayedHand& hand);

// A step of the day tutorial or a visit of the mascot can be claimed now, even if it was claimed before.
void ReachTutorialStep(PracticeServer& server, Account& account, int step);

}
