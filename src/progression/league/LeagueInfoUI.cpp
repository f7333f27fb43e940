#include "account_view/PictureLoader.h"
#include "data/tables/LeagueBaseTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "progression/league/OpenLeagueReward.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

namespace {
// All grades, with the player's own among them. Each leads to its rewards.
class LeagueInfoUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        for (std::size_t grade = 0; grade < _buttons.size(); ++grade) {
            auto const type = static_cast<eLeagueGradeType>(grade);
            auto const league = Table::LeagueBaseTable::Instance().GetData(type);
            _locking[grade].SetActive(!league || !league->LeagueUse);
            _buttons[grade].OnClick(this, [type] { UIManager::Instance().OpenUI(OpenLeagueReward{type}); });
        }
    }

    void Refresh() override
    {
        auto const& user = AcUserInfo::User();
        int const grade = static_cast<int>(user._leagueGradeType);
        if (auto const league = Table::LeagueBaseTable::Instance().GetData(user._leagueGradeType))
            _localTitle->SetIndex(league->LeagueNameId);
        ShowOnly(_selections, grade);
        ShowOnly(_pictureFrame, grade);
        if (grade < std::ssize(_pictures))
            _pictures[static_cast<std::size_t>(grade)].SetPicture(user._pictureDataId, user._userId);
    }

private:
    Field<LocalizationText> _localTitle{this, "_localTitle"};
    FieldList<SceneObject> _selections{this, "_selections"}, _pictureFrame{this, "_pictureFrame"},
        _locking{this, "_locking"};
    FieldList<PictureLoader> _pictures{this, "_pictures"};
    FieldList<Button> _buttons{this, "_buttons"};
};
}
static Registered<LeagueInfoUI> const registerLeagueInfoUI{"LeagueInfoUI"};

// Only its layout explains.
static Registered<UIWindow> const registerLeagueGuideUI{"LeagueGuideUI"};

}
