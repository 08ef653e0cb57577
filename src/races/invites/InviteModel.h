// The state of the player's invitations, as the server last sent it. One for the run.
#pragma once

#include "net/records/invites.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class InviteModel : public Model<InviteModel> {
public:
    std::optional<SCMD107> awardData;
};
