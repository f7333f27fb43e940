/*
 * Adds the questions to the own seat. The overrides for game events let the base class act first;
 * all-in and side show then ask the player, while a new turn, SideShowOn and the showdown close
 * what is still open.
 */
#include "table_view/seats/OwnSeatInfo.h"

namespace Brenvik::Dalmora {

void OwnSeatInfo::Awake()
{
    // Either question may have been answered, so both gauges go out.
    _prompts->answered.Add(this, [this] {
        _sideShowTimeGage->Object().SetActive(false);
        _allInTimeGage->Object().SetActive(false);
    });
}

void OwnSeatInfo::CardSee()
{
    if (_stateEffect)
        _stateEffect->OnEffect(LastAction::TYPE::SEEN, false, false);
    // The own cards are turned up at this point; for a net player's seat, CardSee only shows the
    // label.
    Reveal(false);
}

void OwnSeatInfo::Turn(const AcNetData_base* notice)
{
    TeenPattiPlayerInfo::Turn(notice);
    VibrateIfWanted();
}

void OwnSeatInfo::UserTurn(bool skip)
{
    TeenPattiPlayerInfo::UserTurn(skip);
    _prompts->Close();
}

void OwnSeatInfo::NoLimitAllIn(bool skip)
{
    TeenPattiPlayerInfo::NoLimitAllIn(skip);
    // A seat that is out of the hand has nothing to decide.
    if (IsInHand())
        _prompts->AskAllIn(*room, BetPrompts::AllIn::NoLimit);
}

void OwnSeatInfo::PotLimitAllIn(bool skip)
{
    TeenPattiPlayerInfo::PotLimitAllIn(skip);
    if (IsInHand())
        _prompts->AskAllIn(*room, BetPrompts::AllIn::PotLimit);
}

void OwnSeatInfo::SideShow(bool skip)
{
    TeenPattiPlayerInfo::SideShow(skip);
    _prompts->SideShow(*room);
}

void OwnSeatInfo::SideShowOn(const AcNetData_base* notice)
{
    TeenPattiPlayerInfo::SideShowOn(notice);
    _prompts->Close();
}

void OwnSeatInfo::ShowDown(bool skip)
{
    TeenPattiPlayerInfo::ShowDown(skip);
    _prompts->Close();
}

}
