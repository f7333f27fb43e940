/*
 * Shows the player and the friends as a ranking by chips. When the panel is enabled, it takes the
 * ranking once and gives each row its friend and place. It doesn't watch the list, so places and
 * chips stay as they are until it is enabled again, while the colours for presence go on following
 * the client state.
 */
#include "engine/controls/Button.h"
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "social/friends/FriendRanking.h"
#include "ui/open/OpenProfile.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

namespace {
// A row of the ranking, which can be given another friend later. SetSlot has to run before the
// first tap, as the click handler dereferences friendInfo without asking.
class FriendRankSlot final : public Component {
public:
    void Start() override
    {
        // The friend is read at the time of the tap, so one handler serves whomever the row shows
        // by then.
        _button->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenProfile{friendInfo->_friendUserUId}); });
    }

    void SetSlot(const FriendInfo& info, int rank)
    {
        friendInfo = info;
        ShowRank(rank);
        _facebookMark->SetActive(info->_friendType == eFriendType::TYPE_FACEBOOK);
        ShowOnly(_leagueIcons->Children(), info->_leagueGradeType);
        ShowFace(*_picture, *info);
        FontManager::Instance().ForceConvert(*_name, info->_friendNickName);
        _chip->SetText(ConvertNumber::GetChipNumber(info->_totalChip));
        _point->SetText(ConvertNumber::GetChipNumber(info->_leaguePoint));
        // The watch of the friend shown before would otherwise go on colouring this row.
        disposalbles.Clear();
        // StateOf gives offline for anybody who isn't found as a friend, which would grey out the
        // player's own row. That row is therefore coloured as present, without a watch.
        if (info->_friendUserUId != AcUserInfo::User()._uId)
            return WatchPresence(disposalbles, info->_friendUserUId, _onSetColorGraphics);
        for (auto& graphic : _onSetColorGraphics)
            graphic->SetColor(true);
    }

private:
    // The first three places have a mark of their own instead of the number: rank 2 shows _top2
    // alone, rank 4 shows no mark but the text "4".
    void ShowRank(int rank)
    {
        _top1->SetActive(rank == 1);
        _top2->SetActive(rank == 2);
        _top3->SetActive(rank == 3);
        _rank->Object().SetActive(rank > 3);
        _rank->SetText(std::to_string(rank));
        for (auto& graphic : _topSetColorGraphics)
            graphic->SetColor(rank <= 3);
    }

    Field<PictureLoader> _picture{this, "_picture"};
    Field<Text> _name{this, "_name"}, _chip{this, "_chip"}, _point{this, "_point"}, _rank{this, "_rank"};
    Field<Button> _button{this, "_button"};
    Field<SceneObject> _leagueIcons{this, "_leagueIcons"}, _facebookMark{this, "_facebookMark"};
    Field<SceneObject> _top1{this, "_top1"}, _top2{this, "_top2"}, _top3{this, "_top3"};
    FieldList<SetColorGraphic> _onSetColorGraphics{this, "_onSetColorGraphics"},
        _topSetColorGraphics{this, "_topSetColorGraphics"};
    FriendInfo friendInfo;
    WatchGroup disposalbles;
};

class FriendRankPanel final : public Component {
public:
    void OnEnable() override
    {
        auto const ranking = FriendRanking();
        _list->Show(static_cast<int>(ranking.size()), [ranking](SceneObject& row, int index) {
            // Rows count from 0 and places from 1, so index 0 is rank 1. Friends with equal chips
            // still get different places.
            row.Get<FriendRankSlot>()->SetSlot(ranking[static_cast<std::size_t>(index)], index + 1);
        });
        _scrollRect->SetNormalisedPosition({0, 1});
    }

private:
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
};
}
static Registered<FriendRankSlot> const registerFriendRankSlot{"FriendRankSlot"};
static Registered<FriendRankPanel> const registerFriendRankPanel{"FriendRankPanel"};

}
