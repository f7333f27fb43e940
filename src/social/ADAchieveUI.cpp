/*
 * Fills the window of advert rewards with a slot for each row of the table; the slot then switches
 * on the one step whose index is the row's RewardLevel. Window, slot and step all read the last
 * rewarded level from AcUserInfo, so their marks agree within one Refresh. Nothing here watches
 * that level: a new reward shows only after another Refresh, which AdvertLadder asks for when a
 * claim succeeds.
 */
#include "data/ResourcesManager.h"
#include "engine/After.h"
#include "engine/controls/Image.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "social/AdvertLadder.h"
#include "ui/AppEvent.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
using Level = Table::GameAdRewardTableData;
constexpr int beforeTheFirst = 22104; // a sentence

// One of the looks that a level can have.
class ADAchieveSlotStep final : public Component {
public:
    void SetStep(const Level& level)
    {
        int const reached = AcUserInfo::ADRewardLastRewardLevel();
        _icon->sprite = ResourcesManager::Instance().GetSprite(level.RewardIcon);
        _value->SetText(AdvertLadder::RewardText(level, *_value));
        _level->SetText("Level " + std::to_string(level.AdLevel));
        // With 3 as the level reached, levels 1 to 3 are complete, 4 is the current one, and 5 has
        // neither mark. Each mark is set either way, because a later Refresh may fill the same
        // step again.
        _complete->SetActive(level.AdLevel <= reached);
        _current->SetActive(level.AdLevel == reached + 1);
        _next->SetActive(false);
        Object().SetActive(true);
    }

private:
    Field<Image> _icon{this, "_icon"};
    Field<Text> _value{this, "_value"}, _level{this, "_level"};
    Field<SceneObject> _current{this, "_current"}, _next{this, "_next"}, _complete{this, "_complete"};
};
Registered<ADAchieveSlotStep> const registerADAchieveSlotStep{"ADAchieveSlotStep"};

class ADAchieveSlot final : public Component {
public:
    void SetSlot(const Level& level)
    {
        // RewardLevel is an index into _steps, counted from 0. A value outside the list matches
        // none, and the slot then shows no step at all.
        for (int i = 0; i < std::ssize(_steps); ++i)
            if (i == level.RewardLevel)
                _steps[i].SetStep(level);
            else
                _steps[i].Object().SetActive(false);
        // The same test as for the step's current mark, so only the level that comes next offers a
        // film. Once the last level is reached, no slot has the button.
        _button->SetActive(level.AdLevel == AcUserInfo::ADRewardLastRewardLevel() + 1);
    }

private:
    FieldList<ADAchieveSlotStep> _steps{this, "_steps"};
    Field<SceneObject> _button{this, "_button"}; // shows the next film
};
Registered<ADAchieveSlot> const registerADAchieveSlot{"ADAchieveSlot"};

// All that the day's adverts earn.
class ADAchieveUI final : public UIWindow {
    void Refresh() override
    {
        int const reached = AcUserInfo::ADRewardLastRewardLevel();
        auto const levels = Table::GameAdRewardTable::Instance().GetDataList();
        // The entries are pointers, and the projection reads AdLevel through them. A reached level
        // without a row of its own, as before the first reward, gives end, which must not be
        // dereferenced; beforeTheFirst stands in for it.
        auto const last = std::ranges::find(levels, reached, &Level::AdLevel);
        _dec->SetIndex(last == levels.end() ? beforeTheFirst : (*last)->RewardDescId);
        _slots.Show(*_slot, levels, [](ADAchieveSlot& slot, auto& level) { slot.SetSlot(*level); });
    }

    void Hide() override { Announce(AppEvent{"Adreward_Touch_Exit"}); }

    Field<LocalizationText> _dec{this, "_dec"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<ADAchieveSlot> _slot{this, "_slot"};
    CopyList<ADAchieveSlot> _slots;
};
Registered<ADAchieveUI> const registerADAchieveUI{"ADAchieveUI"};
}

}
