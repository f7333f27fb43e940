/*
 * Edits one preset directly in the shared record and sends it to the server when the window
 * closes. Take finds the record, Open refuses to go on without it, and Show keeps a copy to fall
 * back on. Small tables pair each control with its setting; Start uses them to connect handlers
 * and ShowValues to fill the controls, so both follow the same pairs. The limits for folding,
 * showing and playing on depend on each other and go through HandLimits instead.
 */
#include "multi_table/AutoSettingUI.h"
#include "data/tables/GameSetAutoTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "multi_table/AutoHistoryManager.h"
#include "multi_table/AutoSelectUI.h"
#include "multi_table/MultiTables.h"
#include "net/AutoPlayRequests.h"
#include "net/PlayerDataManager.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<AutoSettingUI> const registerAutoSettingUI{"AutoSettingUI"};

using enum eSetAutoType;

using Table::Sentence;

std::vector<AutoSettingUI::Count> AutoSettingUI::Counts()
{
    return {{_blind, TYPE_BLINDCOUNT}, {_blindBet, TYPE_BLINDBATMULTIPLE}, {_moreBet, TYPE_MOREBETTINGSHOW}};
}

std::vector<AutoSettingUI::Switch> AutoSettingUI::Switches()
{
    // A control added here gets its handler and its value without further code. The third entry,
    // where present, is the cover that follows the toggle.
    return {{_chaalBetOption, TYPE_ONLYCALLBET, &_chaalBetDisable}, {_switchingTable, TYPE_AUTOSWITCHINGTABLE},
        {_packOption, TYPE_SIDESHOWREFUSEFOLD}, {_showRejection, TYPE_SIDESHOWREJECTION, &_refuseDisable}};
}

std::vector<AutoSettingUI::Way> AutoSettingUI::Ways()
{
    return {{_sideShowApplicationThan, TYPE_SIDESHOW}, {_sideShowRefuseThan, TYPE_SIDESHOWREFUSE}};
}

std::vector<AutoSettingUI::Hand> AutoSettingUI::Hands()
{
    return {{_chaalBet, TYPE_RAISEBET}, {_sideShowApplication, TYPE_SIDESHOW}, {_sideShowRefuse, TYPE_SIDESHOWREFUSE}};
}

void AutoSettingUI::Start()
{
    UIWindow::Start();
    // The type is copied into the handler, because the list that it comes from is gone after the
    // loop.
    for (auto [list, type] : Counts())
        list->OnChange(this, [this, type = type](int place) { Change(type, place); });
    for (auto [toggle, type, covers] : Switches())
        toggle->OnChange(this, [this, type = type, covers = covers](bool on) {
            Change(type, on);
            // Two checks: the setting may have no cover at all, or the layout may lack the object.
            if (covers && *covers)
                (*covers)->SetActive(on);
        });
    for (auto [list, type] : Ways())
        list->OnChange(this, [this, type = type](int place) {
            // Places count from 0 and directions from 1, since 0 is no direction: the second
            // entry, place 1, is stored as 2. ShowValues takes the 1 off again.
            ValueOf(type)._overBelowType = static_cast<eOverBelowType>(place + 1);
            isChanged = true;
        });
    for (auto [choice, type] : Hands())
        choice.OnChange(this, [this, type = type](int hand) { Change(type, hand); });
    // These three go through ChangeLimits, as moving one limit may move the others.
    _chaalPack.OnChange(this, [this](int hand) { ChangeLimits(&HandLimits::SetFold, hand); });
    _show.OnChange(this, [this](int hand) { ChangeLimits(&HandLimits::SetShow, hand); });
    _maidBet.OnChange(this, [this](int hand) { ChangeLimits(&HandLimits::SetMost, hand); });
    int tab = 0;
    // Each handler keeps the number it was given here, 0, 1 or 2. ShowTab counts the contents in
    // the same order, so the two lists must match.
    for (auto toggle : {&_gamePlayToggle, &_sideShowToggle, &_showToggle})
        (*toggle)->OnChange(this, [this, tab = tab++](bool on) {
            if (on)
                ShowTab(tab);
        });
}

void AutoSettingUI::Change(eSetAutoType type, int value)
{
    // The record holds 16 bits, so a value has to fit into them.
    ValueOf(type)._autoValue = static_cast<std::int16_t>(value);
    isChanged = true;
}

HandLimits AutoSettingUI::Limits()
{
    return {ValueOf(TYPE_FOLD)._autoValue, ValueOf(TYPE_SHOW)._autoValue, ValueOf(TYPE_MAXBETTING)._autoValue};
}

void AutoSettingUI::ChangeLimits(void (HandLimits::*set)(int), int hand)
{
    auto limits = Limits();
    (limits.*set)(hand);
    // All three are written back, whichever was set, since the setter may have shifted its
    // neighbours.
    Change(TYPE_FOLD, limits.fold);
    Change(TYPE_SHOW, limits.show);
    Change(TYPE_MAXBETTING, limits.most);
    ShowLimits();
}

void AutoSettingUI::ShowLimits()
{
    auto const limits = Limits();
    _chaalPack.Show(limits.fold);
    _show.Show(limits.show);
    _maidBet.Show(limits.most);
    // When the limits end every hand anyway, there is nothing left to choose for playing on, so
    // the list is locked and covered.
    _maidBet.SetInteractable(!limits.AlwaysEnds());
    if (_maidBetDisable)
        _maidBetDisable->SetActive(limits.AlwaysEnds());
}

void AutoSettingUI::Take(const OpenAutoSetting& data)
{
    oder = data.preset;
    autoInfo = PresetNumber(data.preset);
}

void AutoSettingUI::Open()
{
    // Without a record the window never opens; Show and all that follows dereference autoInfo
    // without asking.
    if (autoInfo)
        UIWindow::Open();
}

void AutoSettingUI::Show()
{
    // The copy has to be taken before the first change, because the handlers write straight into
    // the record.
    _before = *autoInfo;
    isChanged = false;
    UIWindow::Show();
    _gamePlayToggle->SetIsOn(true);
    // Called outright, as a toggle that was already on may not report a change.
    ShowTab(0);
}

void AutoSettingUI::Refresh()
{
    ShowTitle();
    ShowValues();
}

void AutoSettingUI::ShowTitle()
{
    auto const style = Table::GameSetAutoTable::Instance().GetData(autoInfo->_settingType);
    _subTitle->SetIndex(style ? style->SetAutoSettingTypeId : 0);
    _letter->SetText(std::string(1, static_cast<char>('A' + oder)));
}

static void ShowCounts(Dropdown& list, int stored)
{
    std::vector<std::string> counts;
    // The list offers 0 to 9, and more if the stored value needs it: 12 gives 0 to 12. Otherwise
    // the stored value would have no place to select.
    for (int count = 0; count <= std::max(9, stored); ++count)
        counts.push_back(std::to_string(count));
    list.SetOptions(counts);
}

void AutoSettingUI::ShowValues()
{
    for (auto const type : {TYPE_BLINDCOUNT, TYPE_MOREBETTINGSHOW})
        ShowCounts(type == TYPE_BLINDCOUNT ? *_blind : *_moreBet, ValueOf(type)._autoValue);
    WriteSentences(*_blindBet);
    _blindBet->SetOptions({Sentence(90111), Sentence(610004)});
    // Selected after the options are set, and silently, so that showing the values does not mark
    // the preset as changed.
    for (auto [list, type] : Counts())
        list->SetSilently(ValueOf(type)._autoValue);
    for (auto [toggle, type, covers] : Switches()) {
        toggle->SetSilently(ValueOf(type)._autoValue != 0);
        // The silent call above runs no handler, so the cover is set by hand.
        if (covers && *covers)
            (*covers)->SetActive(toggle->IsOn());
    }
    for (auto [list, type] : Ways()) {
        WriteSentences(*list);
        list->SetOptions({Sentence(10016), Sentence(10017)});
        list->SetSilently(static_cast<int>(ValueOf(type)._overBelowType) - 1); // without a direction, the first
    }
    // All six are prepared before the first value is shown, including the three that ShowLimits
    // fills at the end.
    for (auto choice : {&_chaalPack, &_chaalBet, &_sideShowApplication, &_sideShowRefuse, &_show, &_maidBet})
        choice->Prepare();
    for (auto [choice, type] : Hands())
        choice.Show(ValueOf(type)._autoValue);
    ShowLimits();
}

void AutoSettingUI::ShowTab(int tab)
{
    int place = 0;
    for (auto content : {&_gamePlayContent, &_sideShowContent, &_showContent})
        (*content)->SetActive(place++ == tab);
}

void AutoSettingUI::HideWindow()
{
    // Without changes the window just hides. Otherwise the flag is cleared as the request goes
    // out, so a second call sends no second one, and Saved hides the window when the answer is
    // there.
    if (!std::exchange(isChanged, false))
        return UIWindow::HideWindow();
    SendPacket_req_setAutoInfoSave(*autoInfo, UnderOverlay{this, [this](eGameResult result) { Saved(result); }});
}

void AutoSettingUI::Saved(eGameResult result)
{
    UIWindow::HideWindow();
    // Stored values start a new tally, as the old one counted hands played by the old values.
    // After a refusal the copy is written into the same object, so whoever shares the record gets
    // the old values back.
    if (result == eGameResult::RESULT_OK) {
        AutoHistoryManager::Instance().ClearHistory(oder);
    } else {
        *autoInfo = _before;
        TellPlayer(90113);
    }
    PlayerDataManager::Instance().CheckAutoInfoList();
    // Only the card of this preset is redrawn, and only if the list of presets is open beneath.
    if (UIManager::Instance().IsActiveSelf(eGameUI::AutoSelect_UI))
        UIManager::Instance().GetUIWindow<AutoSelectUI>(eGameUI::AutoSelect_UI).RefreshSlot(oder);
}

}
