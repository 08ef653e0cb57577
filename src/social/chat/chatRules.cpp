/*
 * Takes an invitation by its type to the controller that can join it, after the checks which that
 * type needs. A failed check tells the player and ends the attempt.
 */
#include "social/chat/chatRules.h"

#include "battle/run/fightChecks.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartController.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "raids/hunt/MysCtrl.h"
#include "tips/warn.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/YingLingDianMgr.h"

namespace {

constexpr int treasureHuntGate = 30, teamBattlePowerValue = 217;

void joinTeamBattle(int room) {
    const int needed = EntryMgr::getInstance().getSysInt(teamBattlePowerValue);
    if (YLStartController::getInstance()._point < needed)
        warn(LanguageConfig::phrase("战力{0}方能参加！", needed));
    else
        PvpTeamOverServerCtr::getInstance().toJoin(room);
}

} // namespace

void chatRules::join(const ChatVo& invitation) {
    const bool isTeamBattle = invitation.type == ChatVo::TYPE_TEAM_PVP_YAOQING;
    // Only a team battle from the world chat goes without the team check; the same invitation on
    // the guild's board needs a team, as do all other types.
    const bool needsTeam = !(isTeamBattle && invitation.isWorldLine);
    if (needsTeam && !hasTeamOrWarns(emptyTeamInRoomsText))
        return;
    if (isTeamBattle) {
        joinTeamBattle(invitation.param);
    } else if (invitation.type == ChatVo::TYPE_YLD_YAOQING) {
        // Set before `toJoin`, so that the flag already stands while the join runs.
        YingLingDianMgr::getInstance().isComeFromChat = true;
        HZCopyCtrl::getInstance().toJoin(invitation.param);
    } else if (EntryMgr::getInstance().checkOpenAndShowTip(treasureHuntGate)) {
        // Every remaining type ends here, and is joined by the sender's account id instead of
        // `param`.
        MysCtrl::getInstance().join(invitation.accountId);
    }
}
