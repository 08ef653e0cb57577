/*
 * Converts a server record into actions and ticks sorted by time, and hands out what is due.
 * Actions stay for the whole playback and are addressed by index, while ticks and notices leave
 * their lists when they are fetched, so none is applied twice. The result of a query therefore
 * depends on the queries made before it.
 */
#include "battle/fight/BattleTimeline.h"

#include <algorithm>
#include <limits>
#include <utility>

namespace {

// The status is a set of bits, so one hit can carry several of these flags at once.
HitInfo parseHit(const SCMD2100Hit& hit) {
    const auto has = [&](int bit) { return (hit.c_status.value & bit) != 0; };
    return {.hitId = hit.a_battleId,
            .damageHp = hit.b_damageHp,
            .fullDamageHp = hit.d_dmg,
            .isBaoJi = has(SCMD2100Hit::CRITICAL),
            .isGeDang = has(SCMD2100Hit::BLOCKED),
            .isShanBi = has(SCMD2100Hit::DODGED),
            .isFenDan = has(SCMD2100Hit::SHARED),
            .isFanTan = has(SCMD2100Hit::REFLECTED),
            .isTiaoXin = has(SCMD2100Hit::TAUNT),
            .isWuDao = has(SCMD2100Hit::WU_DAO)};
}

BattleAction parseAction(const SCMD2100Action& record) {
    BattleAction action{record.a_timestamp.value, record.b_battleId, record.c_skillId.value, record.d_damageHp};
    for (const SCMD2100Hit& hit : record.e_hits)
        action.hits.push_back(parseHit(hit));
    for (const SCMD2100Buff& buff : record.f_buffs)
        action.buffs.push_back(
            {buff.a_owner, buff.b_buffId.value, buff.c1_buffUniqueId.value, buff.c_remainTime.value});
    return action;
}

// Both passes use the same test, so an entry is either returned or kept, and both groups keep
// their order. The test must give the same answer each time it is asked about an entry.
template <class Entry, class Test>
std::vector<Entry> takeOut(std::vector<Entry>& entries, Test isDue) {
    std::vector<Entry> due;
    std::ranges::copy_if(entries, std::back_inserter(due), isDue);
    std::erase_if(entries, isDue);
    return due;
}

} // namespace

BattleTimeline::BattleTimeline(const SCMD2100& record) : notices(record.g_otherNotice) {
    for (const SCMD2100Action& action : record.c_actions)
        sortedActions.push_back(parseAction(action));
    for (const SCMD2100BuffDamage& tick : record.d_buffDamages)
        ticks.push_back(
            {tick.a_timestamp.value, tick.b_battleId, tick.c_buffId.value, tick.d_damageHp, tick.e_maxHpChange});
    // Stable sorting matters for equal times: two actions at 300 play in the order in which the
    // server listed them.
    std::ranges::stable_sort(sortedActions, {}, &BattleAction::timestamp);
    std::ranges::stable_sort(ticks, {}, &BuffDamage::timestamp);
}

std::vector<BuffDamage> BattleTimeline::getLaterBuffDamage(std::size_t action) {
    // After the last action the window is open to the largest int. With actions at 100 and 250,
    // index 0 takes the ticks from 100 to 250, and index 1 takes what is left from 250 on. An
    // index beyond the list makes at() throw.
    const bool isLast = action + 1 >= sortedActions.size();
    return getBuffDamageByTimeGap(sortedActions.at(action).timestamp,
                                  isLast ? std::numeric_limits<int>::max() : sortedActions[action + 1].timestamp);
}

std::vector<BuffDamage> BattleTimeline::getBuffDamageByTimeGap(int start, int end) {
    return takeOut(ticks, [=](const BuffDamage& tick) { return start <= tick.timestamp && tick.timestamp <= end; });
}

std::vector<BuffDamage> BattleTimeline::getRemainBuffDamage() {
    // Returns the ticks that no window has taken and leaves the list empty, so a second call
    // yields nothing.
    return std::exchange(ticks, {});
}

std::vector<SCMD2100ON> BattleTimeline::getBattleNotifies(int time) {
    // There is no lower bound, so a notice that earlier calls passed over still comes out with the
    // next one. Notices aren't sorted and come in the record's order.
    return takeOut(notices, [=](const SCMD2100ON& notice) { return notice.a_timestamp.value <= time; });
}
