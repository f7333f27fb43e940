/*
 * Shows the number of posts on a button that opens the post box, provided that content is open to
 * the player. The button hides itself when there is no such window.
 */
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "ui/UIManager.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

namespace {
// Leads to the post box, and tells how much is in it.
class PostButton final : public NotiButton {
public:
    void Start() override
    {
        Object().SetActive(UIManager::HasWindow(eGameUI::Post_UI));
        _button->OnClick(this, [this] {
            IfOpen(eContentMainLockType::TYPE_POST, this, [] { UIManager::Instance().OpenUI(eGameUI::Post_UI); });
        });
    }

    void OnEnable() override
    {
        disposalbles.Watch(
            [] {
                // The post box can be null, which counts as no posts. Only the number is watched,
                // since nothing else of the posts is shown here.
                auto const& postBox = AcUserInfo::Instance()._netData_postbox;
                return postBox ? postBox->_postList.size() : 0;
            },
            [this](std::size_t count) { ShowCount(*_count, *_countValue, static_cast<std::int64_t>(count)); });
    }

private:
    Field<SceneObject> _count{this, "_count"};
    Field<Text> _countValue{this, "_countValue"};
};
}
static Registered<PostButton> const registerPostButton{"PostButton"};

}
