#pragma once
#include "data/tables/GameOptionTable.h"
#include "protocol/logs/ClientLogs.h"

namespace Brenvik::Dalmora {

void OpenDocument(eOptionType document); // in the browser
void LogConsent(eTermsOfServiceLogType type); // that it was asked for, or given

}
