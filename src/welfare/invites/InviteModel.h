// The state of the player's invitations as the server last sent it, and their two tables.
// One for the run; it forgets the state when another role logs in.
#pragma once

#include "net/records/invites.h"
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
    void dispose() override { awardData.reset(); }

    List<SCMDAwardVo> getAwardList() const; // the rebates that wait

    const InviteConfigVo* getTypeCfg(int type);       // the first row of that type; else null
    const std::vector<InviteMilestone>& milestones(); // four at most

    std::optional<SCMD107> awardData;

private:
    std::optional<std::vector<InviteConfigVo>> awardTable;
    std::optional<std::vector<InviteMilestone>> milestoneTable;
};
