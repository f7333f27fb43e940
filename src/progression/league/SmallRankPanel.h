#pragma once
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "progression/league/LeagueCountdown.h"
#include "progression/league/SmallLeagueSlots.h"

namespace Brenvik::Dalmora {

// A small ranking in the lobby. While it is shown it asks for news again and again.
class SmallRankPanel : public Component {
public:
    void OnEnable() override;
    void OnDisable() override { disposalbles.Clear(); }
    void Update() override;
    void SetLightBar(bool flag) { _lightBar->SetActive(flag); }

protected:
    struct Place {
        int rank;
        std::string name;
        std::int64_t points, userUid;
    };
    virtual void RefreshSlot() = 0;
    void ShowPlaces(std::vector<Place> places);

    Field<LeagueCountdown> _remainTime{this, "_remainTime"};
    Field<SmallLeagueMySlot> _mySlot{this, "_mySlot"};
    Field<SceneObject> _ready{this, "_ready"}; // covers the list while the leagues are settled

private:
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _places{this, "_places"};
    Field<SceneObject> _lightBar{this, "_lightBar"};
    WatchGroup disposalbles;
};

}
