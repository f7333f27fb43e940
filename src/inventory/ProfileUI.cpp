/*
 * Shows a player's profile: name, picture, chips, results and leagues, with buttons for friendship
 * and blocking. Take notes who is asked for, and Open fills _shown from the local user record or
 * from a request; what is drawn afterwards comes from _shown. On the own page a watch copies the
 * user record again when the avatar, picture or name changes. The page has two sides, the info box
 * and the avatar box, which ShowInfo and ShowFigure swap.
 */
#include "account_view/PictureLoader.h"
#include "data/tables/GameSoundTable.h"
#include "engine/After.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "inventory/StandingFigure.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"
#include "net/FriendRequests.h"
#include "net/ProfileRequests.h"
#include "net/RequestManager.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenPicture.h"
#include "ui/open/OpenProfile.h"
#include "ui/sound/UISoundManager.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/ShowOnly.h"
#include <cmath>

namespace Brenvik::Dalmora {

namespace {
// A player's page. The own one is there at once and follows the user record; others come with the servers' answer.
class ProfileUI final : public UIWindow, public Opens<OpenProfile> {
public:
    void Take(const OpenProfile& data) override
    {
        _asked = data;
        UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(10001));
        Announce(CountedPress{eButtonType::TYPE_PROFILE});
    }

    void Start() override
    {
        UIWindow::Start();
        _avatarButton->OnClick(this, [this] { ShowFigure(); });
        _avatarBackButton->OnClick(this, [this] { ShowInfo(); });
        _addButton->OnClick(this, [this] { AskToBeFriends(); });
        _blockButton->OnChange(this, [this](bool on) { Block(on); });
        _pictureButton->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenPicture{_shown._userId}); });
        _settingButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::ChoicePicture_UI); });
        _characterSelectButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::SelectCharacter_UI); });
    }

    void Open() override
    {
        // The own page needs no request, so it opens within this call; any other waits for the
        // answer.
        if (_asked.userUid == AcUserInfo::User()._uId) {
            _shown = OwnProfile();
            return UIWindow::Open();
        }
        auto const answer = [this](eGameResult result, const AcNetData_UserProfileInfo& profile) {
            if (result != eGameResult::RESULT_OK) {
                TellRefusal(result, Wish::See);
                // The window was asked for but will not come, and the manager has to be told so.
                return UIManager::Instance().StaysClosed();
            }
            // Filled before the window opens, since Show and Refresh read it.
            _shown = profile;
            UIWindow::Open();
        };
        // The session key goes along only for a player at the table; for others the request
        // carries none.
        SendPacket_req_userProfileInfo(_asked.userUid,
            _asked.isAtTable ? std::optional{_asked.sessionKey} : std::nullopt, UnderOverlay{this, answer});
    }

    void Show() override
    {
        UIWindow::Show();
        ShowInfo();
        // A watch left from the own page would overwrite another player's _shown with the own
        // profile, so it goes before the owner is checked.
        _own.Clear();
        if (IsOwn())
            _own.Watch(
                [] {
                    auto const& user = AcUserInfo::User();
                    return std::tuple{user._avatarDataId, user._pictureDataId, user._nickName};
                },
                [this](auto&) {
                    // The whole copy is renewed, but only what RefreshAvatar covers is drawn
                    // again; chips and results wait for the next Refresh.
                    _shown = OwnProfile();
                    RefreshAvatar();
                });
    }

    void Refresh() override
    {
        bool const isOwn = IsOwn();
        RefreshAvatar();
        _totalChip->SetText(ConvertNumber::GetChipNumber(_shown._chip));
        _quovaPoint->SetText(
            ConvertNumber::GetQPNumber(_shown._quovaPoint, static_cast<int>(_quovaPoint->fontSize), true));
        _totalWonValue->SetText(std::to_string(_shown._winCount));
        _totalWinRateValue->SetText(WinRate());
        ShowOnly(_currentLeagueIcons->Children(), _shown._leagueGradeType);
        ShowOnly(_bestLeagueIcons->Children(), _shown._bestLeagueGradeType);
        _settingButton->Object().SetActive(isOwn);
        _addButton->Object().SetActive(!isOwn && CanBeAsked());
        _blockButton->Object().SetActive(!isOwn);
        // Set silently, so that showing the stored state does not run Block and write it back.
        // ShowBlock has to follow, as it reads the toggle and not the list.
        _blockButton->SetSilently(PlayerDataManager::Instance().IsBlockChatList(_shown._uId));
        ShowBlock();
    }

private:
    void Hide() override
    {
        // Without this, changes to the user record would go on being copied and drawn while the
        // page is closed.
        _own.Clear();
        ShowInfo();
    }

    // Puts the user record into the form of a server answer, so that the drawing code has one
    // source. The link type and the equipment are not filled in: CanBeAsked is not reached for the
    // own page, and ShowFigure takes the own outfit from OwnOutfit.
    static AcNetData_UserProfileInfo OwnProfile()
    {
        auto const& user = AcUserInfo::User();
        AcNetData_UserProfileInfo own;
        own._uId = user._uId;
        own._userId = user._userId;
        own._nickName = user._nickName;
        own._avatarDataId = user._avatarDataId;
        own._pictureDataId = user._pictureDataId;
        own._chip = user.Chip();
        own._quovaPoint = user.QuovaPoint();
        own._winCount = user._winCount;
        own._loseCount = user._loseCount;
        own._leagueGradeType = user._leagueGradeType;
        own._bestLeagueGradeType = user._bestLeagueGradeType;
        return own;
    }

    // Goes by _shown and not by _asked, so it holds only once Open has filled the profile.
    bool IsOwn() const { return _shown._uId == AcUserInfo::User()._uId; }

    void RefreshAvatar()
    {
        FontManager::Instance().ForceConvert(*_name, _shown._nickName);
        _pictureLoader->SetPicture(_shown._pictureDataId, _shown._userId);
        // Only picture id 0 can be opened larger; OpenPicture is given the user id and no picture
        // id.
        _pictureButton->SetInteractable(_shown._pictureDataId == 0);
        // Choosing a character is offered only on the own page, while the avatar is still -1 and
        // the window for it exists.
        _characterSelectButton->Object().SetActive(
            IsOwn() && _shown._avatarDataId == -1 && UIManager::HasWindow(eGameUI::SelectCharacter_UI));
    }

    std::string WinRate() const
    {
        // No games gives a dash and avoids dividing by zero. 3 wins and 5 losses give 37.5, which
        // rounds to 38%; the 100.0 keeps the division from being cut to whole numbers.
        int const games = _shown._winCount + _shown._loseCount;
        return games == 0 ? "-" : std::to_string(std::lround(100.0 * _shown._winCount / games)) + "%";
    }

    // Only linked accounts can be friends. Before the list has come nobody knows who is one already.
    bool CanBeAsked() const
    {
        using enum RequestPacket::State;
        // The instance is tested first, since the state can only be asked of an existing manager.
        // Until the list has arrived the answer is no, so the add button stays hidden.
        if (!RequestManager::HasInstance()
            || RequestManager::Instance().GetCurrentState(RequestManager::TYPE::FriendList) != SUCCESS)
            return false;
        // Beyond the linked account, the player must have no request noted already and must not be
        // in the friend list.
        auto const& friends = AcUserInfo::Instance()._friendList;
        return _shown._accountLinkType == eAccountLinkType::TYPE_FACEBOOK
            && !PlayerDataManager::Instance().IsFriendRequestList(_shown._uId)
            && std::ranges::none_of(friends, [this](auto& one) { return one->_friendUserUId == _shown._uId; });
    }

    void AskToBeFriends()
    {
        // The id is copied when sending, because the page may show someone else by the time the
        // answer comes.
        auto const answer = [this, userUid = _shown._uId](eGameResult result) {
            using enum eGameResult;
            if (result == RESULT_OK)
                Announce(AppEvent{"invite"});
            else
                TellRefusal(result, Wish::Send);
            // A request that was already made is still told as a refusal, but then noted like a
            // new one, so that the button goes away.
            if (result != RESULT_OK && result != RESULT_FRIEND_ALREADYREQUEST) // before this client was started
                return;
            PlayerDataManager::Instance().AddFriendRequestList(userUid);
            // The note is kept either way; the button is hidden only if the same player is still
            // on the page.
            if (_shown._uId == userUid)
                _addButton->Object().SetActive(false);
        };
        SendPacket_req_friendRequest(_shown._uId, UnderOverlay{this, answer});
    }

    void Block(bool on)
    {
        if (on)
            PlayerDataManager::Instance().AddBlockChatList(_shown._uId);
        else
            PlayerDataManager::Instance().RemoveBlockChatList(_shown._uId);
        ShowBlock();
    }

    void ShowBlock()
    {
        _blockOn->SetActive(_blockButton->IsOn());
        _blockOff->SetActive(!_blockButton->IsOn());
    }

    void ShowFigure()
    {
        _infoBox->SetActive(false);
        _avatarBox->SetActive(true);
        auto const figure = _charPos->OnCharacterPrefab(_shown._avatarDataId);
        // The stage can come back empty, and then there is nobody to dress. The own figure wears
        // what OwnOutfit gives, others what came with their profile.
        if (figure && IsOwn())
            figure->SetAllEquipment(OwnOutfit());
        else if (figure)
            figure->SetAllEquipment(_shown._itemEquipSimpleInfo._itemEquipDic);
    }

    void ShowInfo()
    {
        // Show and Hide come through here too, often with no figure standing; Clear allows for
        // that.
        _charPos->Clear();
        _avatarBox->SetActive(false);
        _infoBox->SetActive(true);
    }

    Field<Button> _avatarButton{this, "_avatarButton"}, _addButton{this, "_addButton"},
        _settingButton{this, "_settingButton"}, _avatarBackButton{this, "_avatarBackButton"},
        _characterSelectButton{this, "_characterSelectButton"}, _pictureButton{this, "_pictureButton"};
    Field<Toggle> _blockButton{this, "_blockButton"};
    Field<SceneObject> _blockOn{this, "_blockOn"}, _blockOff{this, "_blockOff"};
    Field<Text> _name{this, "_name"}, _totalChip{this, "_totalChip"}, _quovaPoint{this, "_quovaPoint"},
        _totalWonValue{this, "_totalWonValue"}, _totalWinRateValue{this, "_totalWinRateValue"};
    Field<SceneObject> _currentLeagueIcons{this, "_currentLeagueIcons"}, _bestLeagueIcons{this, "_bestLeagueIcons"};
    Field<SceneObject> _infoBox{this, "_infoBox"}, _avatarBox{this, "_avatarBox"};
    Field<PictureLoader> _pictureLoader{this, "_picture"};
    Field<StandingFigure> _charPos{this, "_charPos"};
    OpenProfile _asked;
    AcNetData_UserProfileInfo _shown;
    WatchGroup _own;
};
}
static Registered<ProfileUI> const registerProfileUI{"ProfileUI"};

}
