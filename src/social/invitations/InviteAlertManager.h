#pragma once
#include "foundation/SceneSingleton.h"
#include "net/TableRequests.h"
#include "social/invitations/InviteMessageBox.h"

namespace Brenvik::Dalmora {

// Shows the invitations of friends, one at a time, and takes the player to their tables.
class InviteAlertManager final : public Orvo::SceneSingleton<InviteAlertManager> {
public:
    bool IsGlobal() const override { return false; }
    void Awake() override;

private:
    void OnAlert(const InviteMessageBox::Invitation& invitation);
    void Accept(std::int64_t roomIndex);
    void LeaveTables(const KnownRoom& next);
    void Enter(const KnownRoom& room);

    Field<InviteMessageBox> _slot{this, "_slot"};
};

}
