#include "welfare/invites/InviteModel.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/XMLParser.h"

#include <algorithm>

InviteModel::InviteModel() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &InviteModel::dispose});
}

List<SCMDAwardVo> InviteModel::getAwardList() const {
    return awardData ? awardData->k_awardList : List<SCMDAwardVo>();
}

const InviteConfigVo* InviteModel::getTypeCfg(int type) {
    if (!awardTable)
        awardTable = XMLParser::parseItemToArray<InviteConfigVo>({"welfare_invite_code.xml", "item"});
    const auto found = std::ranges::find(*awardTable, type, &InviteConfigVo::type);
    return found != awardTable->end() ? &*found : nullptr;
}

const std::vector<InviteMilestone>& InviteModel::milestones() {
    if (!milestoneTable) {
        milestoneTable = XMLParser::parseItemToArray<InviteMilestone>("fl_invitecode_new.xml");
        milestoneTable->resize(std::min(milestoneTable->size(), SCMD107::milestoneCount));
    }
    return *milestoneTable;
}
