/*
 * Opens the documents whose addresses stand in the option table, and logs consent under the
 * device's id. Without a row nothing opens.
 */
#include "startup/TermsDocuments.h"
#include "engine/device/Device.h"
#include "net/AcNetFacade.h"
#include "net/LogRequests.h"

namespace Brenvik::Dalmora {

void OpenDocument(eOptionType document)
{
    if (auto const row = Table::GameOptionTable::Instance().GetData(document))
        Device::Instance().OpenAddress(row->OptionString);
}

void LogConsent(eTermsOfServiceLogType type) { SendPacket_req_logTermsOfService(Device::Instance().UniqueId(), type); }

}
