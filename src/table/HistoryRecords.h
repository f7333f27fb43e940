#pragma once
#include "engine/Json.h"
#include "net/AcEnterRoomInfo.h"
#include <optional>

namespace Brenvik::Dalmora {

// What the client remembers of the hands played at several tables at once, as its JSON texts name it.

struct GameResultInfo {
    std::vector<int> userCard = std::vector<int>(3); // as dealt
    std::vector<int> resultCard = std::vector<int>(3); // as ranked, with the joker where there is one
    eGenealogyType type{};
    std::int64_t value = 0; // what the hand has changed of the player's chips
    bool win = false;

    void Members(auto& member)
    {
        member("userCard", userCard), member("resultCard", resultCard), member("type", type);
        member("value", value), member("win", win);
    }
};

// The hands of one table. It goes on at the next one if the player switches.
struct RoomHistory {
    std::string playerPrefsName; // the key under which it is stored
    std::int64_t roomIndex = 0;
    int oder = 0;
    int roomId = 0; // the stakes, at the last hand
    std::int64_t dateTimeSeconds = 0; // when it began, since 1970 by the server's clock
    std::vector<GameResultInfo> gameResultInfoList; // the last hundred, the oldest first
    // These count all hands.
    int playCount = 0;
    std::vector<int> typeCount = std::vector<int>(7); // by rank
    std::int64_t chip = 0;
    int winCount = 0;

    void Members(auto& member)
    {
        member("playerPrefsName", playerPrefsName), member("roomIndex", roomIndex), member("oder", oder);
        member("roomId", roomId), member("dateTimeSeconds", dateTimeSeconds);
        member("gameResultInfoList", gameResultInfoList), member("playCount", playCount);
        member("typeCount", typeCount), member("chip", chip), member("winCount", winCount);
    }

    void Add(GameResultInfo hand);
    bool IsWhole() const; // a stored text can have been cut or changed
};

// What a seat's hand was worth; none if the client does not know its three cards.
std::optional<GameResultInfo> ResultOf(const AcEnterRoomInfo& table, int seat, std::int64_t value, bool isWon);

}
