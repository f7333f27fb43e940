/*
 * Lists the posts in the post box, lets the player open or delete one, and shows a single post in
 * a window of its own. PostUI watches the client state and hands each row its post; the row asks
 * the servers and does not change the list itself. A row's press leads through the read request to
 * PostDetailUI, which gets the post through OpenPostDetail.
 */
#include "data/tables/ItemBaseTable.h"
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/PostRequests.h"
#include "social/post/OpenPostDetail.h"
#include "social/post/Posts.h"
#include "social/post/PostView.h"
#include "ui/TellPlayer.h"
#include "ui/text/TextTimer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// A post in the list: a press opens it.
class PostSlot final : public Component {
public:
    void Start() override
    {
        _button->OnClick(this, [this] { Read(); });
        _deleteButton->OnClick(this, [this] { Delete(); });
    }

    void SetSlot(const Post& post)
    {
        // Compares pointers, so filling the row again with the same post does not hold up its
        // delete button.
        if (info && info != post)
            _deleteButton->Rest(); // a doubled tap would delete this one too
        info = post;
        Object().Get<PostView>()->Show(post);
        // The watch of the post shown before has to go first, or it would go on switching this
        // row's icons.
        disposalbles.Clear();
        // The post is captured as a shared pointer, so it stays alive as long as it is watched,
        // even if it leaves the box.
        disposalbles.Watch([post] { return post->_postRead; },
            [this](bool isRead) {
                _onIcon->SetActive(isRead);
                _offIcon->SetActive(!isRead);
            });
        ShowTimeLeft();
    }

private:
    // Shows either the time left or the mark for expired, and neither for a post without a limit.
    // The timer calls this again when it runs out, which swaps the one for the other.
    void ShowTimeLeft()
    {
        bool const isLimited = info->_periodType == ePostPeriodType::TYPE_LIMITED;
        // The dates are in milliseconds: an end 90000 ahead gives 90 seconds. They are subtracted
        // before the cast, because a float would lose whole seconds of such large numbers.
        auto const left = static_cast<float>(info->_endDate - AcUserInfo::ServerDateTime()) / 1000;
        _textTimer->Object().SetActive(isLimited && left > 0);
        _expired->SetActive(isLimited && left <= 0);
        if (isLimited && left > 0)
            _textTimer->SetTimer(left, {this, [this] { ShowTimeLeft(); }});
    }

    void Read()
    {
        // The post is copied at the press, as the row may hold another one when the answer comes.
        SendPacket_req_postRead(info->_uId, UnderOverlay{this, [post = info](eGameResult result) {
                                                             if (result == eGameResult::RESULT_OK)
                                                                 UIManager::Instance().OpenUI(OpenPostDetail{post});
                                                             else
                                                                 TellRefusal(result, Wish::See);
                                                         }});
    }

    void Delete()
    {
        // Holds the id and not the row's post, for the question and the answer may outlast what
        // the row shows. RESULT_NOTEXIST is no refusal to tell, since the post is gone as wished.
        auto const remove = [this, postUId = info->_uId] {
            SendPacket_req_postRemove(postUId,
                UnderOverlay{this, [](eGameResult result) {
                                 if (result != eGameResult::RESULT_OK && result != eGameResult::RESULT_NOTEXIST)
                                     TellRefusal(result, Wish::Remove);
                             }});
        };
        // Without an item nothing is lost, so the post goes without a question.
        if (info->_itemDataId == 0)
            return remove();
        AskPlayer(110064, this, [remove] {
            UIManager::Instance().CloseUI(true);
            remove();
        });
    }

    Field<SceneObject> _expired{this, "_expired"}, _onIcon{this, "_onIcon"}, _offIcon{this, "_offIcon"};
    Field<TextTimer> _textTimer{this, "_textTimer"};
    Field<Button> _button{this, "_button"}, _deleteButton{this, "_deleteButton"};
    Post info;
    WatchGroup disposalbles;
};

// The post box, the newest first. It follows the client state: what was taken or deleted is gone from both.
class PostUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        _getAllButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::PostGetAll_UI); });
    }
    void OnEnable() override
    {
        // Vectors of shared pointers are equal while they hold the same posts, so a post that is
        // marked as read does not count as a change here. That is why each row watches its own
        // post.
        disposalbles.Watch(Posts, [this](auto& posts) { RefreshSlot(posts); });
        _scrollRect->SetNormalisedPosition({0, 1});
    }
    void OnDisable() override { disposalbles.Clear(); }

private:
    // Taken by value, because it is sorted here and then kept by the row callback.
    void RefreshSlot(std::vector<Post> posts)
    {
        _getAllButton->SetInteractable(std::ranges::any_of(posts, IsForAll));
        _noMessage->SetActive(posts.empty());
        // Stable, so posts of the same date keep the order of the servers. Dates 10, 30, 30 for A,
        // B, C give B, C, A.
        std::ranges::stable_sort(posts, std::ranges::greater{}, [](auto& post) { return post->_regDate; });
        _list->Show(static_cast<int>(posts.size()), [posts](SceneObject& row, int index) {
            row.Get<PostSlot>()->SetSlot(posts[static_cast<std::size_t>(index)]);
        });
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
    Field<SceneObject> _noMessage{this, "_noMessage"};
    Field<Button> _getAllButton{this, "_getAllButton"};
    WatchGroup disposalbles;
};

// Gives the view a callback that closes this window once there is nothing left to take. The rows
// pass none, so taking a post there closes nothing.
class PostDetailUI final : public UIWindow, public Opens<OpenPostDetail> {
    void Take(const OpenPostDetail& data) override
    {
        _panel->Get<PostView>()->Show(data.post, [this] { UIManager::Instance().CloseUI(*this); });
    }
};
}
static Registered<PostSlot> const registerPostSlot{"PostSlot"};
static Registered<PostUI> const registerPostUI{"PostUI"};
static Registered<PostDetailUI> const registerPostDetailUI{"PostDetailUI"};

}
