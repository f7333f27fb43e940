#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "protocol/records/ItemRecords.h"
#include "ui/open/OpenTicketEntry.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// One item in a list.
class InvenSlot final : public Component {
public:
    // A ticket: a press asks whether to use it.
    void SetSlot(const std::shared_ptr<AcNetData_ItemInfo>& ticket, const TicketTable& table);

private:
    Field<Button> _button{this, "_button"};
    Field<Image> _image{this, "_image"};
    Field<LocalizationText> _name{this, "_name"};
};

}
