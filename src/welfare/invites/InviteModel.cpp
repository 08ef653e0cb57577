/*
 * Loads the two invitation tables and answers lookups on them and on the last record.
 */
#include "welfare/invites/InviteModel.h"

#include "core/tables/XMLParser.h"

#include <algorithm>

namespace {

std::vector<InviteMilestone> readMilestones() {
    auto milestones = XMLParser::parseItemToArray<InviteMilestone>("fl_invitecode_new.xml");
    // The page uses a milestone's index to read the record's states, so the table must not be
    // longer. The minimum keeps a shorter table from being padded with empty rows.
    milestones.resize(std::min(milestones.size(), SCMD107::milestoneCount));
    return milestones;
}

} // namespace

InviteModel::InviteModel()
    : awardTable([] {
          return XMLParser::parseItemToArray<InviteConfigVo>({"welfare_invite_code.xml", "item"});
      }),
      milestoneTable(&readMilestones) {}

List<SCMDAwardVo> InviteModel::getAwardList() const {
    return awardData ? awardData->k_awardList : List<SCMDAwardVo>();
}

const InviteConfigVo* InviteModel::getTypeCfg(int type) const {
    const auto found = std::ranges::find(*awardTable, type, &InviteConfigVo::type);
    return found != awardTable->end() ? &*found : nullptr;
}
