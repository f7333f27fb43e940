#pragma once
#include "engine/animation/Figure.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/sound/AudioSource.h"
#include "protocol/records/ItemRecords.h"
#include "protocol/records/LeagueRecords.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// How the player's league ended: first what became of the grade, then the rank and the prize. It claims the prize
// before it shows anything, and stays until the player accepts.
class LeagueResultUI final : public UIWindow {
public:
    void Start() override;
    void Open() override;
    void ClickCloseButton() override; // leaves the player's way out to the accept button

    void Show() override;

private:
    enum class Change { Down, None, Up };
    void Play(const std::string& first, const std::string& second, Change change);
    void OnPanel();
    void ShowItem(const AcNetData_LeagueRewardInfo& reward);
    void Accept();

    Field<AudioSource> _audioSource{this, "_audioSource"};
    Field<LocalizationText> _subTitle{this, "_subTitle"};
    FieldList<SceneObject> _leagueIcons{this, "_leagueIcons"};
    Field<Text> _rank{this, "_rank"}, _prizeChip{this, "_prizeChip"}, _itemCount{this, "_itemCount"};
    Field<SceneObject> _chipBack{this, "_chipBack"}; // without an item
    FieldList<SceneObject> _item{this, "_item"}; // with one, which leaves less room for the chips
    Field<Image> _itemIcon{this, "_itemIcon"};
    Field<Button> _acceptButton{this, "_acceptButton"};
    Field<Figure> _leagueEffect{this, "_leagueEffect"};
    std::vector<AcNetData_ItemAcquireInfo> rewardItemList;
    std::string boxImage; // of the box that the prize is; empty for any other
};

}
