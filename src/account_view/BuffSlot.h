#pragma once
#include "data/tables/BuffBaseTable.h"
#include "engine/controls/Image.h"
#include "protocol/records/ItemRecords.h"
#include "ui/text/TextTimer.h"

namespace Brenvik::Dalmora {

// One boost: its picture, its rate, and how long it lasts.
class BuffSlot final : public Component {
public:
    void SetSlot(const std::shared_ptr<AcNetData_BuffInfo>& info, Callback<> ended);

private:
    Field<Image> _icon{this, "_icon"};
    Field<Text> _value{this, "_value"};
    Field<TextTimer> _textTimer{this, "_textTimer"};
    std::shared_ptr<AcNetData_BuffInfo> info;
};

}
