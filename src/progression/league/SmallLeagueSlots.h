#pragma once
#include "account_view/PictureLoader.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/Watch.h"

namespace Brenvik::Dalmora {

// A player in one of the lobby's small rankings. A press opens the player's page.
class SmallLeagueSlot final : public Component {
public:
    void Start() override;
    void SetSlot(int rankNumber, const std::string& nickName, std::int64_t points, std::int64_t userUId);

private:
    Field<SceneObject> _bottom{this, "_bottom"}, _top3{this, "_top3"}, _me{this, "_me"}, _effect{this, "_effect"},
        _top1Deco{this, "_top1Deco"}, _top2Deco{this, "_top2Deco"}, _me1Deco{this, "_me1Deco"},
        _me2Deco{this, "_me2Deco"}, _rank1{this, "_rank1"}, _rank2{this, "_rank2"}, _rank3{this, "_rank3"};
    Field<Text> _bottomName{this, "_bottomName"}, _bottomPoint{this, "_bottomPoint"}, _top3Name{this, "_top3Name"},
        _top3Point{this, "_top3Point"}, _mePoint{this, "_mePoint"}, _rank{this, "_rank"};
    Field<Button> _button{this, "_button"};
    std::int64_t userUId = 0;
};

// The player's own row below the list.
class SmallLeagueMySlot final : public Component {
public:
    void Awake() override { SetSlot(0, 0); }
    void Start() override;
    void SetSlot(int rankNumber, std::int64_t point); // 0 and 0 for somebody who is not in the ranking

private:
    Field<Text> _point{this, "_point"}, _name{this, "_name"}, _rank{this, "_rank"};
    Field<PictureLoader> _picture{this, "_picture"};
    Field<SceneObject> _leagueIcons{this, "_leagueIcons"};
    Field<Button> _button{this, "_button"};
    WatchGroup _watches;
};

}
