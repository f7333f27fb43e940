#pragma once
#include "data/tables/GameModeTable.h"
#include "foundation/SceneSingleton.h"

// Counts how the game is used, and tells the social network and the attribution service. Whoever has something to count
// announces it (ui/AppEvent.h); this manager hears it.
class AppEventManager final : public Orvo::SceneSingleton<AppEventManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;

    void SendEvent(const std::string& name);
    void SendGamePlay(eGameType gameType); // a hand in which the player takes part
    void SendRankEvent(int grade, int rank);
    void SendRevenue(const std::string& currency, double amount);
    void ResetLoginTypeEvent(); // what counts once a login counts anew

private:
    enum class CheckType { NONE = 0, DEVICE = 1, LOGIN = 2 };
    struct Counted {
        std::string attributionMessage, faceBookMessage; // its names there; empty where it is not told
        int maxCount = 1; // the call with which it is told
        CheckType checkType{};
        int currentCount = 0;
        bool IsTold() const { return currentCount >= maxCount; }
    };
    void FillTable();
    void Add(const std::string& key, Counted counted);

    std::map<std::string, Counted, std::less<>> eventList;
};
