/*
 * Shows the player's league rank, asks for it anew every thirty seconds and animates a change.
 * Each good answer goes through Take to OnEffect, which compares the rank in the client state with
 * currentRank, the number on the label. A difference starts the animation and a count towards the
 * new rank, and a better rank also makes the icons pulse.
 */
#include "engine/animation/Figure.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "net/AcUserInfo.h"
#include "net/RankRequests.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

namespace {
// The player's grade and rank in the league. It keeps itself up to date, and shows when the rank gets better or worse.
class LeagueStatePanel final : public Component {
public:
    void OnEnable() override
    {
        _effect->Object().SetActive(false);
        // OnDisable may have stopped a pulse halfway, with the icons still enlarged.
        _leagueIcons->scale = {1, 1, 1};
        // A change that came while the panel was off is taken over without an effect. This also
        // replaces a number left halfway by a stopped count.
        currentRank = Rank();
        ShowRank();
        _watches.Watch([] { return AcUserInfo::User()._leagueGradeType; },
            [this](auto grade) { ShowOnly(_leagueIcons->Children(), grade); });
        StartRoutine(AutoRefreshSlot());
    }

    void OnDisable() override
    {
        _watches.Clear();
        _count.Kill();
        _pulse.Kill();
    }

private:
    static int Rank() // 0 for none
    {
        if (auto const& group = AcUserInfo::Instance()._simpleLeagueGroupInfo)
            for (auto& user : group->_leagueUserList)
                if (user._userUId == AcUserInfo::User()._uId)
                    return user._rankNumber;
        return 0;
    }

    void ShowRank() { _rank->SetText(currentRank ? std::to_string(currentRank) : "-"); }

    Routine AutoRefreshSlot()
    {
        static constexpr float refreshTime = 30;
        // The wait stands in the loop's last part, so the first request goes out at once.
        for (;; co_await Seconds{refreshTime})
            SendPacket_req_simpleLeagueGroupInfo({this, [this](auto& answer) { Take(answer._result); }});
    }

    void Take(eGameResult result)
    {
        // If the player is missing from the group, the last known rank stays on the label.
        if (result == eGameResult::RESULT_OK && Rank())
            OnEffect(Rank());
    }

    void OnEffect(int rank)
    {
        if (rank == currentRank)
            return;
        // A count still running would go on writing its own numbers into currentRank.
        _count.Kill();
        // Counting up from 0 would look as if the rank had got worse.
        if (currentRank == 0) { // the first that is known
            currentRank = rank;
            return ShowRank();
        }
        bool const isBetter = rank < currentRank;
        _effect->Object().SetActive(true);
        _effect->Play(isBetter ? "h_league_rank_up" : "i_league_rank_down").Then(this, [this] {
            _effect->Object().SetActive(false);
        });
        auto const set = [this](std::int64_t shown) {
            currentRank = static_cast<int>(shown);
            ShowRank();
        };
        // The count moves currentRank itself. From 8 to 3 the label runs down through the ranks
        // between, and at the end currentRank equals rank, so the next answer with 3 starts
        // nothing.
        _count = Tween::To<std::int64_t>(
            this, [this] { return std::int64_t{currentRank}; }, set, rank, 1)
                     .Ease(Easing::Linear);
        if (isBetter)
            Pulse();
    }

    void Pulse()
    {
        _pulse.Kill();
        _leagueIcons->scale = {1, 1, 1};
        // The wait of 1.7 outlasts the count of 1, so the icons jump after the new rank is
        // reached. The whole takes 2.1.
        _pulse = Tween::Sequence()
                     .Wait(1.7f)
                     .Append(Tween::Scale(_leagueIcons, 2.5f, 0.2f).Ease(Easing::Linear))
                     .Append(Tween::Scale(_leagueIcons, 1, 0.2f));
    }

    Field<Figure> _effect{this, "_effect"};
    Field<SceneObject> _leagueIcons{this, "_leagueIcons"};
    Field<Text> _rank{this, "_rank"};
    Tween _count, _pulse;
    WatchGroup _watches;
    int currentRank = 0; // as it is shown
};
}
static Registered<LeagueStatePanel> const registerLeagueStatePanel{"LeagueStatePanel"};

}
