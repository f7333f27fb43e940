#include "account_view/PictureLoader.h"
#include "data/tables/GamePictureTable.h"
#include "engine/controls/ToggleGroup.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/ProfileRequests.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
// One of the pictures to choose from; 0 is the player's own from the social network.
class PictureSlot final : public Component {
public:
    void SetSlot(int pictureDataId, std::function<void()> chosen)
    {
        auto const& user = AcUserInfo::User();
        _toggle->RemoveAll();
        _toggle->SetIsOn(user._pictureDataId == pictureDataId);
        _pictureLoader->SetPicture(pictureDataId, user._userId);
        _toggle->OnChange(this, [chosen = std::move(chosen)](bool on) {
            if (on)
                chosen();
        });
    }

private:
    Field<Toggle> _toggle{this, "_toggle"};
    Field<PictureLoader> _pictureLoader{this, "_pictureLoader"};
};

// Lets the player choose a picture.
class ChoicePictureUI final : public UIWindow {
    void Start() override
    {
        UIWindow::Start();
        _okButton->OnClick(this, [this] {
            if (choicePicture == AcUserInfo::User()._pictureDataId)
                return UIManager::Instance().CloseUI(true);
            auto const answer = [this](eGameResult result) {
                if (result != eGameResult::RESULT_OK)
                    return TellRefusal(result, Wish::Save);
                UIManager::Instance().CloseUI(*this);
            };
            SendPacket_req_pictureChange(choicePicture, {this, answer});
        });
    }

    void Show() override
    {
        UIWindow::Show();
        std::vector<int> pictures;
        if (AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_FACEBOOK)
            pictures.push_back(0);
        for (auto row : Table::GamePictureTable::Instance().GetData())
            pictures.push_back(row->Id);
        choicePicture = AcUserInfo::User()._pictureDataId;
        _slots.Show(*_slot, pictures,
            [this](PictureSlot& slot, int id) { slot.SetSlot(id, [this, id] { choicePicture = id; }); });
    }

    Field<PictureSlot> _slot{this, "_slot"};
    Field<Button> _okButton{this, "_okButton"};
    CopyList<PictureSlot> _slots;
    int choicePicture = 0;
};
}
static Registered<PictureSlot> const registerPictureSlot{"PictureSlot"};
static Registered<ChoicePictureUI> const registerChoicePictureUI{"ChoicePictureUI"};

}
