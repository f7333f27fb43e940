#pragma once
#include "protocol/game/Betting.h"
#include "protocol/records/LeagueRecords.h"
#include "protocol/records/RoomRecords.h"
#include "protocol/records/SocialRecords.h"

// A table that the user has entered. The servers' notices keep it current.
struct AcEnterRoomInfo {
    AcEnterRoomInfo(std::uint64_t sessionKey, int multiGameOrder, std::shared_ptr<AcNetData_RoomInfo> room);

    bool IsPlay() const; // the own seat takes part in the hand
    static bool IsOwn(const AcNetData_RoomSlotInfo& seat); // the user sits there

    AcNetData_RoomSlotInfo* Seat(int number) const; // none if the room lacks it
    AcNetData_RoomSlotInfo* SeatOf(std::int64_t userUId) const;
    void StartHand(); // nothing has been dealt or bet
    void ReceiveCards(int seatNumber, const AcNetData_DeckInfo& deck, const AcNetData_DeckInfo& jokers);

    std::uint64_t _gameServerSessionKey; // every request of this table carries it
    int _multiGameOrder; // its place among the tables played at once, 0 for the main one
    std::shared_ptr<AcNetData_RoomInfo> _netData_room;
    eRoundState _currentRoundState{};
    int _mySlotNumber = 0; // also 0 without a seat: IsPlay and the seat's user tell
    bool _bettingEnable = false;

    // By seat, in the order of the room's seats.
    std::vector<std::vector<AcNetData_DeckInfo>> _userDeckList;
    std::vector<AcNetData_DeckInfo> _userJokerDeckList;

    // How the hand ended.
    std::int64_t _winnerReceiveBalance = 0;
    std::vector<int> _winnerSlotNumberList;
    std::vector<AcNetData_LeaguePointInfo> _leaguePointList;
    std::vector<AcNetData_GameResultPenaltyInfo> _penaltyInfoList;

    std::vector<AcNetData_TalkInfo> _roomTalkInfoList;
    bool _sideShowResult = false;
    bool _sideShowAccept = false;
    eGameResultType _sideShowGameResultType{};

private:
    void TakeDecks();
};
