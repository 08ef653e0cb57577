// The state of the player's invitations as the server last sent it, and their two tables.
#pragma once

#include "core/tables/Table.h"
#include "net/records/invites.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/invites/inviteRows.h"

#include <optional>

namespace InviteMessage {

constexpr std::string_view inviteDataUpdate = "inviteDataUpdate";
constexpr std::string_view showLingQuWin = "showLingQuWin"; // opens the window of the rebates

} // namespace InviteMessage

class InviteModel : public Model<InviteModel> {
public:
    InviteModel();

    List<SCMDAwardVo> getAwardList() const; // the rebates that wait

    const InviteConfigVo* getTypeCfg(int type) const; // the first row of that type; else null
    const std::vector<InviteMilestone>& milestones() const { return *milestoneTable; } // four at most

    ForRole<std::optional<SCMD107>> awardData;

private:
    Table<std::vector<InviteConfigVo>> awardTable;
    Table<std::vector<InviteMilestone>> milestoneTable;
};
