/*
 * Shows one preset as a card and lets the player edit it, reset it or choose it for the table
 * whose order SetSlot was given. The card's place among its siblings is the preset's number, and
 * all reads and requests go by it. Where a running table would be touched, the player is asked
 * first. Choosing and resetting redraw all cards through the AutoSelectUI above, since a change on
 * one can alter the marks of another.
 */
#include "multi_table/AutoInfoSlot.h"
#include "data/tables/GameSetAutoTable.h"
#include "engine/Layout.h"
#include "multi_table/AutoHistoryManager.h"
#include "multi_table/AutoSelectUI.h"
#include "multi_table/AutoSettingUI.h"
#include "multi_table/MultiTables.h"
#include "net/AcUserInfo.h"
#include "net/AutoPlayRequests.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<AutoInfoSlot> const registerAutoInfoSlot{"AutoInfoSlot"};

static bool Uses(int order, int preset)
{
    auto const slot = SlotRecord(order);
    return slot && slot->_autoSettingSelectNumber == preset;
}

void AutoInfoSlot::Start()
{
    // Whether to ask is decided at the tap and not here, as tables come and go while the card is
    // open.
    _editButton->OnClick(this, [this] { AfterAsking(IsInUse(), [this] { Edit(); }); });
    _selectButton->OnClick(this, [this] {
        auto const& tables = AcUserInfo::Instance()._enterRoomDic;
        // A tap on the preset already in use does nothing. The question depends on whether this
        // order has a running table, whatever preset that table uses.
        if (!isOn)
            AfterAsking(std::ranges::any_of(tables, [this](auto& table) { return table->_multiGameOrder == oder; }),
                [this] { Select(); });
    });
    _resetButton->OnClick(this, [this] {
        // On a yes the question is the top window; it is handed on so that Reset can close it once
        // the server has answered.
        if (IsInUse())
            AskPlayer(110081, this, [this] { Reset(UIManager::Instance().TopWindow()); });
        else
            Reset({});
    });
}

bool AutoInfoSlot::IsInUse() const
{
    return std::ranges::any_of(AcUserInfo::Instance()._enterRoomDic,
        [this](auto& table) { return Uses(table->_multiGameOrder, siblingIndex); });
}

void AutoInfoSlot::AfterAsking(bool isRunning, std::function<void()> action)
{
    if (!isRunning)
        return action();
    // The question closes before the action runs. Edit opens a window of its own, and closing
    // afterwards could take that one away instead.
    AskPlayer(110081, this, [action] {
        UIManager::Instance().CloseUI(true);
        action();
    });
}

void AutoInfoSlot::SetSlot(int order)
{
    oder = order;
    // The cards must lie in the order of the presets: the first is 0 and shows A, the third is 2
    // and shows C.
    siblingIndex = Object().SiblingIndex();
    for (auto& letter : _number)
        letter->SetText(std::string(1, static_cast<char>('A' + siblingIndex)));
    RefrshSlot();
}

void AutoInfoSlot::RefrshSlot()
{
    auto const total = AutoHistoryManager::Instance().Total(siblingIndex);
    _winValue->SetText(std::to_string(total.win));
    _loseValue->SetText(std::to_string(total.lose));
    auto const preset = PresetNumber(siblingIndex);
    // A preset that is not there, or a type without a row, leaves name and description at index 0.
    auto const style = preset ? Table::GameSetAutoTable::Instance().GetData(preset->_settingType) : nullptr;
    _name->SetIndex(style ? style->SetAutoSettingTypeId : 0);
    _dis->SetIndex(style ? style->SetAutoSettingTypedescriptId : 0);
    isOn = Uses(oder, siblingIndex);
    for (auto& mark : _onObjects)
        mark->SetActive(isOn);
    _selectButton->Object().SetActive(!isOn);
    // One flag per table order, so a preset used by several tables lights several flags.
    for (int order = 0; order < std::ssize(_onFlags); ++order)
        _onFlags[order].SetActive(Uses(order, siblingIndex));
}

void AutoInfoSlot::Edit()
{
    UIManager::Instance().OpenUI(OpenAutoSetting{siblingIndex});
}

// A question stays open until the preset is new.
void AutoInfoSlot::Reset(Ref<UIWindow> question)
{
    auto const answered = [this, question](eGameResult result) {
        // After a refusal the question stays open and the card keeps its values.
        if (result != eGameResult::RESULT_OK)
            return;
        if (question)
            UIManager::Instance().CloseUI(*question);
        Object().GetInParents<AutoSelectUI>()->SetSlot(oder);
    };
    SendPacket_req_setAutoInfoReset(siblingIndex, UnderOverlay{this, answered});
}

void AutoInfoSlot::Select()
{
    SendPacket_req_SetAutoSettingSelect(oder, siblingIndex);
    // Drawn without waiting for an answer. Every card is redrawn, for the one chosen before has to
    // lose its mark.
    Object().GetInParents<AutoSelectUI>()->SetSlot(oder);
}

}
