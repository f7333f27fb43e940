/*
 * Lists the owned pieces that fit the open tab, and dresses a figure in what is tapped. A tap
 * changes the figure and the box of the tab at once, then sends the whole outfit to the servers.
 * If they refuse, ShowWorn draws everything again from the stored outfit; the same method runs
 * from a watch whenever that outfit changes. RefreshSlot builds the rows anew for a tab, while
 * ShowWorn only updates those that are there.
 */
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/ItemEquipTable.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "inventory/CustomSlot.h"
#include "inventory/StandingFigure.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
using Table::ItemBaseTable;
using OwnItem = std::shared_ptr<AcNetData_ItemInfo>;

// The wardrobe. One tap on a piece, and the figure wears it; what the servers keep in the end is what stays on.
class CustomUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        for (int tab = 0; tab < std::ssize(_toggles); ++tab)
            _toggles[tab].OnChange(this, [this, tab](bool on) {
                _titles[tab].SetActive(on);
                // The exchange stores the new tab before RefreshSlot reads it, and a repeated
                // report of the same tab does not build the rows again.
                if (on && std::exchange(curentType, eItemEquipSubType(tab)) != eItemEquipSubType(tab))
                    RefreshSlot();
            });
        _unequipButton->OnClick(this, [this] { UnEquipment(); });
    }

    void Show() override
    {
        UIWindow::Show();
        curentType = eItemEquipSubType::TYPE_HEAD;
        for (int tab = 0; tab < std::ssize(_toggles); ++tab) {
            // Set silently, so that the tab handlers stay out of it and the rows are built once,
            // by the call below.
            _toggles[tab].SetSilently(tab == 0);
            _titles[tab].SetActive(tab == 0);
        }
        _charPart = _charPos->OnCharacterPrefab(AcUserInfo::User()._avatarDataId);
        RefreshSlot();
        // Showing the window again must not leave two watches running.
        _worn.Clear();
        _worn.Watch([] { return OwnOutfit(); }, [this](auto&) { ShowWorn(); }); // which changes when a piece runs out
    }

private:
    void Hide() override
    {
        // The watch ends first, so that no change of outfit reaches a figure that is being taken
        // away.
        _worn.Clear();
        _charPos->Clear();
    }

    static const OwnItem* Find(const std::vector<OwnItem>& items, const std::string& itemUId)
    {
        auto const item = std::ranges::find(items, itemUId, [](auto& item) { return item->_uId; });
        // The result points into `items`, so the caller has to keep that list alive while it uses
        // it. An empty id means that nothing is worn, and finds nothing.
        return item == items.end() || itemUId.empty() ? nullptr : &*item;
    }

    // Figure and boxes, as the servers have them.
    void ShowOutfit()
    {
        auto const outfit = OwnOutfit();
        auto const items = AcUserInfo::Instance().ItemInfoList();
        if (_charPart)
            _charPart->SetAllEquipment(outfit);
        for (int tab = 0; tab < std::ssize(_equipSlots); ++tab) {
            auto const item = Find(items, WornAt(outfit, PlaceOf(eItemEquipSubType(tab))));
            // A place with nothing worn, or with a piece that is no longer in the inventory, gets
            // 0, just as when a piece is taken off.
            ShowBox(tab, item ? (*item)->_itemDataId : 0);
        }
    }

    void ShowWorn()
    {
        ShowOutfit();
        _toggleGroup->SetAllowsAllOff(true); // for nothing may be worn here
        for (std::size_t i = 0; i < _count; ++i)
            _slots[i].ShowWorn();
        _toggleGroup->SetAllowsAllOff(false);
    }

    void ShowBox(int tab, int itemDataId)
    {
        auto const row = ItemBaseTable::Instance().GetData(itemDataId);
        _equipSlots[tab].SetActive(row);
        if (row)
            _equipSlotsImage[tab].sprite = ResourcesManager::Instance().GetSprite(row->ItemIcon());
        // There is one button for all the tabs, so only the box of the open tab may change it.
        if (tab == static_cast<int>(curentType))
            _unequipButton->Object().SetActive(row);
    }

    bool Fits(const AcNetData_ItemInfo& item) const
    {
        auto const row = ItemBaseTable::Instance().GetData(item._itemDataId);
        // Only the type is compared, not the side. Two tabs for the two sides of one type
        // therefore list the same pieces, and the rows tell where each is worn.
        return row && row->ItemType == eItemType::TYPE_COSTUME
            && row->ItemSubType == static_cast<int>(PlaceOf(curentType).type);
    }

    void RefreshSlot()
    {
        auto items = AcUserInfo::Instance().ItemInfoList();
        std::erase_if(items, [this](auto& item) { return !Fits(*item); });
        // False sorts before true, so the negated flags put worn pieces first, then new ones, then
        // the rest: {false, true} for a worn old piece comes before {true, false} for a new one.
        // Equal pieces keep their order from the inventory. This has to happen before the rows are
        // filled, since filling a row takes away its new mark.
        std::ranges::stable_sort(items, {}, [](auto& item) {
            return std::pair{!IsWorn(item->_uId), !PlayerDataManager::Instance().IsNewCustomList(item->_uId)};
        });
        _toggleGroup->SetAllowsAllOff(true); // while the rows change, none may put on anything
        // ShowWorn goes through this many rows, so it has to match the list that is shown.
        _count = items.size();
        _slots.Show(*_slot, items, [this](CustomSlot& slot, const OwnItem& item) {
            slot.SetSlot(*_toggleGroup, item, curentType, [this, item] { Equipment(item); });
        });
        _toggleGroup->SetAllowsAllOff(false);
        _nothing->SetActive(items.empty());
        _unequipButton->Object().SetActive(!WornAt(OwnOutfit(), PlaceOf(curentType)).empty());
        _scrollRect->SetNormalisedPosition({0, 1});
        // Last, because filling the rows has just removed new marks, and the tabs should show what
        // is left.
        RefreshToggleNew();
    }

    void RefreshToggleNew()
    {
        for (int tab = 0; tab < std::ssize(_news); ++tab)
            _news[tab].SetActive(PlayerDataManager::Instance().IsCustomList(eItemEquipSubType(tab)));
    }

    void Equipment(const OwnItem& item)
    {
        // The figure is dressed before the servers answer. The prefab depends on the figure's
        // character and body type, so it can't be looked up without one.
        if (_charPart)
            _charPart->Equipment(curentType,
                Table::ItemEquipTable::Instance().GetPrefab(item->_itemDataId,
                    eCharacterType(int(_charPart->characterType)),
                    eCharacterBodyType(int(_charPart->characterBodyType))));
        ShowBox(static_cast<int>(curentType), item->_itemDataId);
        Send(item->_uId);
    }

    void UnEquipment()
    {
        if (_charPart)
            _charPart->RemoveEquipment(curentType);
        ShowBox(static_cast<int>(curentType), 0);
        // An empty id clears the place.
        Send({});
    }

    void Send(const std::string& itemUId)
    {
        auto outfit = OwnOutfit();
        auto const place = PlaceOf(curentType);
        auto& worn = outfit[place.type];
        // The list of a type can be shorter than the place needs. For entry 1 in an empty list it
        // grows to two, and entry 0 stays an empty id.
        worn.resize(std::max(worn.size(), place.entry + 1));
        worn[place.entry] = itemUId;
        auto const answer = [this](eGameResult result) {
            if (result == eGameResult::RESULT_OK)
                return;
            // This draws all the tabs again, so it does not matter if another one was opened while
            // the answer was on its way. After a success nothing is needed here, as the watch sees
            // the new outfit.
            ShowWorn(); // as before
            TellRefusal(result, Wish::Save);
        };
        SendPacket_req_itemEquip(std::move(outfit), UnderOverlay{this, answer});
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<CustomSlot> _slot{this, "_slot"};
    Field<ToggleGroup> _toggleGroup{this, "_toggleGroup"};
    // One for each tab, in the order of eItemEquipSubType:
    FieldList<Toggle> _toggles{this, "_toggles"};
    FieldList<SceneObject> _titles{this, "_titles"}, _news{this, "_news"}, _equipSlots{this, "_equipSlots"};
    FieldList<Image> _equipSlotsImage{this, "_equipSlotsImage"};
    Field<SceneObject> _nothing{this, "_nothing"};
    Field<StandingFigure> _charPos{this, "_charPos"};
    Field<Button> _unequipButton{this, "_unequipButton"};
    CopyList<CustomSlot> _slots;
    std::size_t _count = 0; // of the pieces that are listed
    eItemEquipSubType curentType{};
    Ref<CharParts> _charPart;
    WatchGroup _worn;
};
}
static Registered<CustomUI> const registerCustomUI{"CustomUI"};

}
