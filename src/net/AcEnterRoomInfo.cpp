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

static bool IsOwn(const AcNetData_RoomSlotInfo& seat)
{
    auto const user = AcUserInfo::User()._uId;
    return user && seat._userInfo._uId == user;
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
