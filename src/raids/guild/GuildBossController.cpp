/*
 * Passes the server's guild boss messages on to the raid code and opens the windows around the
 * page. The constructor registers the listeners. Boss, fight, score and cool-down messages are
 * unpacked into arguments for inherited handlers, while result, ranks and time slot have handlers
 * here. The time slot is stored in GuildBossManager and announced, and the page then reads it from
 * there.
 */
#include "raids/guild/GuildBossController.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "net/CustomSocket.h"
#include "raids/guild/GuildBossConfigView.h"
#include "raids/guild/GuildBossView.h"
#include "raids/timed/BossAwardView.h"
#include "raids/timed/BossRankView.h"
#include "tips/warn.h"

namespace {

constexpr int meritWonText = 1791, slotSetText = 1792, ranksText = 1796, awardsText = 1793;

} // namespace

class GuildBossRankView : public BossRankView {
public:
    GuildBossRankView()
        : BossRankView(GuildBossController::getInstance(),
                       {.layout = "guildBoss/guildboss_rank.ui", .titleText = ranksText}) {}
};

class GuildBossAwardView : public BossAwardView {
public:
    GuildBossAwardView()
        : BossAwardView(GuildBossManager::getInstance(),
                        {.layout = "guildBoss/guildboss_reward_boss.ui", .titleText = awardsText}) {}
};

GuildBossController::GuildBossController() : page(PopKey::GUILD_BOSS) {
    // The second field of the raid's boss record is set to 0 here rather than taken from the
    // message.
    _Socket.addCmdListener(1156, {this, [this](const SCMD1156& boss) {
                                      onBoss({boss.a_bossId.value, 0, boss.b_curBlood.value, boss.c_totalBlood.value});
                                  }});
    _Socket.addCmdListener(1157, {this, [this](const SCMD1157& fight) { enterFight(fight.a_copyId.value); }});
    _Socket.addCmdListener(1158, {this, &GuildBossController::onResult});
    _Socket.addCmdListener(1159, {this, [this](const SCMD1159& score) { onScore(score.a_gongxun, score.b_rank); }});
    _Socket.addCmdListener(1160, {this, &GuildBossController::onRanks});
    _Socket.addCmdListener(1161, {this, [this](const SCMD1161& coolDown) { onCoolDown(coolDown.a_cdtime); }});
    _Socket.addCmdListener(1163, {this, &GuildBossController::onSlot});
}

BossRaidPage* GuildBossController::heldPage() const {
    return page.get();
}

// Closes the three pop-ups and leaves the page itself alone, which the base class can reach
// through heldPage.
void GuildBossController::closeOtherView() {
    ranks.close();
    awards.close();
    levels.close();
}

void GuildBossController::onResult(const SCMD1158& result) {
    showResult(LanguageConfig::Get(meritWonText) + result.a_gongxun.toString());
}

// A null list is ignored, so the ranks set before stay in place.
void GuildBossController::onRanks(const SCMD1160* list) {
    if (list)
        raid.setRanks(list->a_ranks);
}

// An answer of type ASK carries the slot and is stored. A null report or one of another type just
// shows a message and leaves the stored slot as it was.
void GuildBossController::onSlot(const SCMD1163* report) {
    if (!report || report->a_type.value != CCMD1163::ASK)
        return warn(slotSetText);
    // Both values must be in place before the notification: showChosenSlot reads activityType back
    // from the manager, and window() depends on the two together.
    GuildBossManager& guildBoss = GuildBossManager::getInstance();
    guildBoss.activityType = report->b_index.value;
    guildBoss.isHasFight = report->c_hasFight.value;
    GameDispatcher::sendNotify(GuildBossManager::GUILDBOSS_SELECT_TIME_CHANGE);
}
