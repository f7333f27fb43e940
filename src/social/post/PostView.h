#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "protocol/records/SocialRecords.h"

namespace Brenvik::Dalmora {

using Post = std::shared_ptr<AcNetData_PostInfo>;

// What a post says and holds, in its row and in its own window. What the tables do not know of it is left out.
class PostView final : public Component {
public:
    void Show(const Post& post, std::function<void()> taken = {}); // once there is nothing left to take

    void Start() override;

private:
    void ShowKind();
    void ShowTexts();
    void ShowItem();

    Field<Graphic> _titleBack{this, "_titleBack"};
    Field<Image> _baseImage{this, "_baseImage"}, _itemIcon{this, "_itemIcon"};
    Field<Text> _title{this, "_title"}, _dec{this, "_dec"}, _itemCount{this, "_itemCount"};
    Field<SceneObject> _item{this, "_item"};
    OptionalField<SceneObject> _post{this, "_post"}; // in the place of the item, without one
    Field<Button> _getButton{this, "_getButton"};
    Post info;
    std::function<void()> _taken;
};

}
