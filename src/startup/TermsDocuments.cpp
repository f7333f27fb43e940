#include "startup/TermsDocuments.h"
#include "engine/device/Device.h"
#include "net/AcNetFacade.h"

namespace Brenvik::Dalmora {

void OpenDocument(eOptionType document)
{
    if (auto const row = Table::GameOptionTable::Instance().GetData(document))
        Device::Instance().OpenAddress(row->OptionString);
}

void LogConsent(eTermsOfServiceLogType type)
{
    AcNetFacade::Instance().SendPacket_req_logTermsOfService(Device::Instance().UniqueId(), type);
}

}
