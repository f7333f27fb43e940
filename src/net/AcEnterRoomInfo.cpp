#include "net/AcEnterRoomInfo.h"
#include "net/AcUserInfo.h"

// Stands for the cards of a seat that the user may not see.
static AcNetData_DeckInfo HiddenDeck()
{
    AcNetData_DeckInfo deck;
    deck._genealogyCardNumber = 2;
    deck._cardList.resize(3);
    for (auto& card : deck._cardList)
        card._number = 2, card._shapeType = eCardShapeType::TYPE_SPADE;
    return deck;
}

bool AcEnterRoomInfo::IsOwn(const AcNetData_RoomSlotInfo& seat)
{
    auto const user = AcUserInfo::User()._uId;
    return user && seat._userInfo._uId == user;
}

// At the pot limit the record leaves out who has called it. The seats tell: the caller's last bet was that one.
static void FindAllInCaller(AcNetData_RoomInfo& room)
{
    for (auto& seat : room._slotList)
        if (seat->_allInAccept && seat->_prevBettingType == ePrevBettingType::TYPE_ALLIN)
            room._allInActiveSlotNumber = seat->_number;
}

AcEnterRoomInfo::AcEnterRoomInfo(std::uint64_t sessionKey, int multiGameOrder, std::shared_ptr<AcNetData_RoomInfo> room)
    : _gameServerSessionKey(sessionKey)
    , _multiGameOrder(multiGameOrder)
    , _netData_room(std::move(room))
{
    for (auto& seat : _netData_room->_slotList)
        if (IsOwn(*seat))
            _mySlotNumber = seat->_number;
    if (_netData_room->_state == eRoomState::STATE_GAMEPLAY)
        TakeDecks();
}

void AcEnterRoomInfo::TakeDecks()
{
    _currentRoundState = _netData_room->_roundState;
    if (_currentRoundState == eRoundState::STATE_ALLINPOTLIMIT)
        FindAllInCaller(*_netData_room);
    for (auto& seat : _netData_room->_slotList) {
        _userDeckList.push_back(seat->_deckList.empty() ? std::vector{HiddenDeck()} : seat->_deckList);
        auto const& jokers = seat->_deckList_joker;
        _userJokerDeckList.push_back(jokers.empty() ? AcNetData_DeckInfo{} : jokers.front());
    }
}

bool AcEnterRoomInfo::IsPlay() const
{
    return _netData_room->_state == eRoomState::STATE_GAMEPLAY
        && std::ranges::any_of(_netData_room->_slotList,
            [](auto& seat) { return IsOwn(*seat) && seat->_state == eRoomSlotState::STATE_GAMEPLAY; });
}

AcNetData_RoomSlotInfo* AcEnterRoomInfo::Seat(int number) const
{
    auto const& seats = _netData_room->_slotList;
    auto const seat = std::ranges::find_if(seats, [&](auto& seat) { return seat->_number == number; });
    return seat == seats.end() ? nullptr : seat->get();
}

AcNetData_RoomSlotInfo* AcEnterRoomInfo::SeatOf(std::int64_t userUId) const
{
    auto const& seats = _netData_room->_slotList;
    auto const seat =
        std::ranges::find_if(seats, [&](auto& seat) { return userUId && seat->_userInfo._uId == userUId; });
    return seat == seats.end() ? nullptr : seat->get();
}

void AcEnterRoomInfo::StartHand()
{
    _netData_room->_circleCount = 0;
    _netData_room->_showDownType = eShowDownType::TYPE_NONE;
    for (auto& seat : _netData_room->_slotList) {
        seat->_fold = seat->_cardSee = seat->_allInAccept = false;
        seat->_totalBettingBalance = 0;
    }
    _userDeckList.assign(_netData_room->_slotList.size(), {HiddenDeck()});
    _userJokerDeckList.assign(_netData_room->_slotList.size(), {});
}

void AcEnterRoomInfo::ReceiveCards(int seatNumber, const AcNetData_DeckInfo& deck, const AcNetData_DeckInfo& jokers)
{
    auto const seat = static_cast<std::size_t>(seatNumber);
    if (seat < _userDeckList.size()) {
        auto& decks = _userDeckList[seat];
        auto const held = std::ranges::find(decks, deck._deckNumber, &AcNetData_DeckInfo::_deckNumber);
        if (held == decks.end())
            decks.push_back(deck);
        else
            *held = deck;
    }
    if (seat < _userJokerDeckList.size() && _userJokerDeckList[seat]._deckNumber == jokers._deckNumber)
        _userJokerDeckList[seat]._cardList = jokers._cardList;
}
