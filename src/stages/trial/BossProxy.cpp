/*
 * Keeps the boss trial's state: the table's rows, the open bosses, the beaten ones and the
 * counters of tries. Updates are stored first and announced last, so listeners read the new state.
 * The counters come by two messages, with the list of bosses or alone, and both overwrite `tries_`
 * as a whole.
 */
#include "stages/trial/BossProxy.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "races/tower/SignTowerManager.h"

namespace {

std::map<int, BossConstVo> readRows() {
    std::map<int, BossConstVo> rows;
    for (const BossConstVo& row : readOptionalTable<BossConstVo>({"boss_test.xml", "item"}))
        rows[row.id] = row;
    return rows;
}

} // namespace

BossProxy::BossProxy() : rows(&readRows) {}

// Goes through `open` backwards and passes over ids that have no row in the table. The pointers
// lead into `rows`, so they own nothing.
std::vector<const BossConstVo*> BossProxy::openBosses() const {
    std::vector<const BossConstVo*> bosses;
    for (auto id = open.rbegin(); id != open.rend(); ++id)
        if (const BossConstVo* row = findIn(*rows, *id))
            bosses.push_back(row);
    return bosses;
}

void BossProxy::checkNewLabel() const {
    GameDispatcher::sendNotify(
        MainStatusEvent::NEW_TIP_STATUS_CHANGE,
        ButtonMark{ContentType::TYPE_2, badge() > 0 || SignTowerManager::getInstance().badge() > 0});
}

void BossProxy::updateList(const SCMD2005& state) {
    tries_ = {state.a_times.value, state.b_totalTimes.value, state.c_freeTimes.value, state.d_consume.value,
              state.f_tiLi.value};
    // Ids are only added here: a boss absent from a later list stays open. 0 is not kept as a
    // boss; `addBoss` does not store it either, though it still notifies.
    for (const SCMD2006& boss : state.e_bossList)
        open.insert(boss.a_bossId.value);
    open.erase(0);
    GameDispatcher::sendNotify(BossTestMessage::bossTestUpdateList);
}

void BossProxy::addBoss(int bossId) {
    if (bossId != 0)
        open.insert(bossId);
    GameDispatcher::sendNotify(BossTestMessage::addBossTest, bossId);
}

void BossProxy::updateWarInfo(const SCMD2007& counters) {
    tries_ = {counters.a_times.value, counters.b_total_times.value, counters.c_free_times.value,
              counters.d_consume.value, counters.e_tiLi.value};
    GameDispatcher::sendNotify(BossTestMessage::bossTestWarInfoUpdate, tries());
}

void BossProxy::setHasPassBossTest(const SCMD2018& passed) {
    // An empty answer leaves the beaten bosses as they were; one with entries replaces them all.
    if (passed.a_hasPassTest.empty())
        return;
    beaten.clear();
    for (const SCMD2018Info& boss : passed.a_hasPassTest)
        beaten.insert(boss.a_bossId.value);
    GameDispatcher::sendNotify(BossTestMessage::bossTestUpdateList);
}
