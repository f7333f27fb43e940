#pragma once
#include "account_view/PictureLoader.h"
#include "engine/controls/Text.h"
#include "net/PlayerRecords.h"

namespace Brenvik::Dalmora {

// A line of chat in its bubble. Own ones have neither name nor picture.
class ChatSlot final : public Component {
public:
    void SetSlot(const ChatInfo& line);

    std::int64_t lineNumber = 0;

private:
    OptionalField<PictureLoader> _picture{this, "_picture"};
    OptionalField<Text> _name{this, "_name"};
    Field<Text> _chat{this, "_chat"};
    Field<SceneObject> _back{this, "_back"}; // as wide as its text, up to the width of a line
};

}
