/*
 * Plays the opening of a box, whose rewards fly one after another to their places in a grid. Take
 * keeps the data and fills the grid with rewards at scale 0, while Refresh and OnEnable show the
 * closed box shaking. The start button runs OpenBox, and only its last step brings the close
 * button. Close then calls back whoever opened the window.
 */
#include "account_view/InvenSlot.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameSoundTable.h"
#include "engine/animation/Figure.h"
#include "engine/controls/Grid.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/sound/UISoundManager.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
// A place in the grid, and the reward that flies there.
class RewardPlace final : public Component {
public:
    void Show(const AcNetData_ItemAcquireInfo& reward)
    {
        _slot->SetSlot(reward);
        // At scale 0 the reward is not seen until FlyFrom grows it to 1.
        _slot->Object().scale = {};
    }
    void FlyFrom(const SceneObject& box)
    {
        auto& slot = _slot->Object();
        // The place is read before the slot moves to the box, because it is where the flight has
        // to end. Read afterwards, it would be the box's own position.
        auto const place = slot.position;
        slot.SetWorldPosition(box.WorldPosition());
        Tween::Position(&slot, place, seconds);
        Tween::Scale(&slot, 1, seconds);
    }

private:
    // OpenBox waits 0.1 and then 0.4 seconds after the last reward has started, which makes up
    // this time. A longer flight needs a longer wait there.
    static constexpr float seconds = 0.5f;
    Field<InvenSlot> _slot{this, "_slot"};
};

// Only its own button closes it: the back key does not, and messages may lie over it.
class GachaResultUI final : public UIWindow, public Opens<OpenGachaResult> {
    void Start() override
    {
        _closeButton->OnClick(this, [this] { Close(); });
        _startButton->OnClick(this, [this] { StartRoutine(OpenBox()); });
    }

    void Take(const OpenGachaResult& data) override
    {
        _closed = data.closed;
        // Keeps what follows the last slash, so "a/b/Box" gives "Box". Without a slash rfind
        // returns npos, and adding 1 wraps to 0, which keeps the whole string.
        _boxName = data.box.substr(data.box.rfind('/') + 1);
        auto rewards = data.items;
        // Rewards without an item row go before the count is taken, so that _count matches the
        // places OpenBox walks through.
        std::erase_if(rewards, [](auto& item) { return !Table::ItemBaseTable::Instance().GetData(item._itemDataId); });
        _count = static_cast<int>(rewards.size());
        // Up to 5 rewards stand in one row. From 6 to 10 they fill two: 7 give (7 + 1) / 2 = 4
        // columns. From 11 on the width stays 5 and more rows follow.
        _slots->columns = _count <= wide ? wide : std::min(wide, (_count + 1) / 2);
        _places.Show(*_slotObject, rewards, [](RewardPlace& place, auto& reward) { place.Show(reward); });
    }

    void Refresh() override
    {
        _scrollRect->SetNormalisedPosition({0, 1});
        _box->Object().position.y = closedHeight;
        _startButton->Object().SetActive(true);
        _closeButton->Object().SetActive(false);
    }

    void OnEnable() override
    {
        // Needs the name from Take; OpenBox later plays the same name with "_open" added.
        _box->Loop(_boxName);
        if (auto const rattle = ResourcesManager::Instance().GetAudioClip("ShakeGacha"))
            _audioSource->PlayLoop(rattle);
    }

    Routine OpenBox()
    {
        // Hidden first, so that a second press cannot start a second routine.
        _startButton->Object().SetActive(false);
        _audioSource->Stop();
        PlayClip(*_audioSource, "Open_Box_2");
        _box->Play(_boxName + "_open");
        Tween::PositionY(&_box->Object(), openHeight, 0.5f); // makes room for what is in it
        co_await Seconds{0.8f};
        for (int i = 0; i < _count; ++i) {
            _places[i].FlyFrom(_box->Object());
            UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(popSound));
            // The next reward starts long before this one has landed, so about five are in flight
            // at once.
            co_await Seconds{0.1f};
        }
        co_await Seconds{0.4f}; // until the last one has arrived
        _closeButton->Object().SetActive(true);
    }

    void ClickCloseButton() override { }

    void Close()
    {
        UIManager::Instance().CloseUI(*this);
        // The callback leaves _closed before it runs. If it opens this window again, the new
        // callback is not wiped afterwards.
        std::exchange(_closed, {})();
    }

    static constexpr int wide = 5, popSound = 10019;
    static constexpr float closedHeight = 10, openHeight = -150;

    Field<Figure> _box{this, "_box"};
    Field<AudioSource> _audioSource{this, "_audioSource"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<Grid> _slots{this, "_slots"};
    Field<RewardPlace> _slotObject{this, "_slotObject"};
    Field<Button> _startButton{this, "_startButton"};
    CopyList<RewardPlace> _places;
    int _count = 0;
    std::string _boxName;
    Callback<> _closed;
};

}
static Registered<RewardPlace> const registerRewardPlace{"RewardPlace"};
static Registered<GachaResultUI> const registerGachaResultUI{"GachaResultUI"};

}
