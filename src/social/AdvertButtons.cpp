/*
 * Two buttons that follow the player's place on the advert ladder. The first offers a film while
 * AdvertLadder is open and a film is ready; the second shows the reward after the last one claimed
 * and opens the whole list. Both bind their click in Start and begin their watch in OnEnable, so
 * the looks follow the state without anybody telling them. The claim itself runs through
 * AdvertLadder::ShowAd.
 */
#include "data/tables/GameConfigTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/AdvertisementManager.h"
#include "social/AdvertLadder.h"
#include "ui/AppEvent.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

namespace {
// Shows the next film of the day, if there is one left, as soon as it is loaded.
class AdvertiseButton final : public NotiButton {
    void Start() override
    {
        auto const& config = Table::GameConfigTable::Instance();
        // The mark is optional, so a layout may do without it. The setting is read once, in Start;
        // a later change of it does not reach this button.
        if (_advertiseEvent)
            _advertiseEvent->SetActive(config.GetConfigValue(eConfigType::TYPE_ADX2ONOFF) == 1);
        _button->OnClick(this, [] {
            // The click asks again instead of relying on what the watch showed last, so a ladder
            // that has ended in the meantime gives a sentence and no film.
            if (!AdvertLadder::IsOpen())
                return TellPlayer(110074);
            Announce(AppEvent{"Adreward_Touch_WatchAD"});
            AdvertLadder::ShowAd();
        });
    }

    void OnEnable() override
    {
        auto const state = [] { return std::pair{AdvertLadder::IsOpen(), AdvertisementManager::Instance().IsReady()}; };
        // The two values are watched as a pair, so a change of either sets all three objects. Just
        // one of them is on: the button if open and ready, _readySprite if open but not ready,
        // _doneSprite if not open, whether or not a film is ready.
        disposalbles.Watch(state, [this](auto& state) {
            auto const [isOpen, isReady] = state;
            _button->Object().SetActive(isOpen && isReady);
            _readySprite->SetActive(isOpen && !isReady);
            _doneSprite->SetActive(!isOpen);
        });
    }

    OptionalField<SceneObject> _advertiseEvent{this, "_advertiseEvent"};
    Field<SceneObject> _readySprite{this, "_readySprite"}, _doneSprite{this, "_doneSprite"};
};
Registered<AdvertiseButton> const registerAdvertiseButton{"AdvertiseButton"};

// Tells the next reward, and leads to all of them.
class AdvertiseInfoButton final : public NotiButton {
    void Start() override
    {
        _button->OnClick(this, [] {
            Announce(AppEvent{"Lobby_Menu_Touch_Adreward"});
            UIManager::Instance().OpenUI(eGameUI::ADAchieve_UI);
        });
    }

    void OnEnable() override
    {
        disposalbles.Watch([] { return AcUserInfo::ADRewardLastRewardLevel(); },
            [this](int level) {
                auto const& table = Table::GameAdRewardTable::Instance();
                // With a maxLevel of 5, level 4 leads to row 5, and level 5 to no row. Without a
                // row the whole box is hidden and the texts are left alone, since there is nothing
                // to read them from.
                auto const next = level == table.maxLevel ? nullptr : table.GetData(level + 1);
                _advertiseLevelObj->SetActive(next);
                if (!next)
                    return;
                _value->SetText(AdvertLadder::RewardText(*next, *_value));
                _level->SetText("Level " + std::to_string(next->AdLevel));
            });
    }

    Field<SceneObject> _advertiseLevelObj{this, "_advertiseLevelObj"};
    Field<Text> _value{this, "_value"}, _level{this, "_level"};
};
Registered<AdvertiseInfoButton> const registerAdvertiseInfoButton{"AdvertiseInfoButton"};
}

}
