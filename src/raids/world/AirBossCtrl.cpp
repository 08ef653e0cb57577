/*
 * Takes the server's messages about the world boss and passes them to the shared raid code, the
 * model and the open page. The constructor ties each command to a handler; most unpack the record
 * and call a method of the base class. The two pop-up classes are defined here because the header
 * only declares them, and they differ from their bases just in the singleton, key and title they
 * pass on.
 */
#include "raids/world/AirBossCtrl.h"

#include "core/display/PopKey.h"
#include "net/CustomSocket.h"
#include "raids/timed/BossAwardView.h"
#include "raids/timed/BossRankView.h"
#include "raids/world/AirBossEnter.h"

namespace {

constexpr int worldMeritText = 828, goldWonText = 829, worldRanksText = 1482, worldAwardsText = 822;
constexpr const char* listLayout = "worldboss/worldboss_paiming.ui";

} // namespace

class AirBossRankView : public BossRankView {
public:
    AirBossRankView() : BossRankView(AirBossCtrl::getInstance(), {PopKey::AIR_BOSS_RANK, listLayout, worldRanksText}) {}
};

class AirBossAwardView : public BossAwardView {
public:
    AirBossAwardView()
        : BossAwardView(AirBossManager::getInstance(), {PopKey::AIR_BOSS_AWARD, listLayout, worldAwardsText}) {}
};

// The command numbers repeat those in `worldBoss` in AirBossManager.cpp, so a change has to be
// made in both places.
AirBossCtrl::AirBossCtrl() : page(PopKey::AIR_BOSS) {
    _Socket.addCmdListener(2401, {this, [this](const SCMD2401& boss) {
                                      onBoss({boss.a_bossId, boss.b_mongId, boss.c_curBlood, boss.d_totalBlood});
                                  }});
    _Socket.addCmdListener(2402, {this, [this](const SCMD2402& fight) { enterFight(fight.a_copyId); }});
    _Socket.addCmdListener(2403, {this, &AirBossCtrl::onResult});
    _Socket.addCmdListener(2404, {this, &AirBossCtrl::onStanding});
    _Socket.addCmdListener(
        2405, {this, [this](const SCMD2405* list) { raid.setRanks(list ? list->a_ranks : List<SCMD2405Rank>()); }});
    _Socket.addCmdListener(2406, {this, [this](const SCMD2406& coolDown) { onCoolDown(coolDown.a_cdtime); }});
}

BossRaidPage* AirBossCtrl::heldPage() const {
    return page.get();
}

void AirBossCtrl::closeOtherView() {
    ranks.close();
    awards.close();
}

void AirBossCtrl::onStanding(const SCMD2404& standing) {
    // The score is passed on whether or not the page exists; only the previews below need the
    // page.
    onScore(standing.a_gongxun, standing.b_rank);
    // Both lists are tested because `front` on an empty one is undefined. If either is empty, both
    // previews stay as they were.
    if (AirBossEnter* open = page.get(); open && !standing.c_rankGets.empty() && !standing.d_killGets.empty())
        open->updateGets(standing.c_rankGets.front().a_id, standing.d_killGets.front().a_id);
}

void AirBossCtrl::onResult(const SCMD2403& result) {
    showResult(LanguageConfig::Get(worldMeritText) + std::to_string(result.a_gongxun) +
               LanguageConfig::Get(goldWonText) + std::to_string(result.b_gold));
}
