/*
 * Derives an expedition's state and progress from its record, picks the heroes to offer and merges
 * results, keeping nothing between calls. The caller passes the time, so one reading can serve
 * several questions. Waiting awards outrank the end time, and an end time of 0 or less means a
 * pause.
 */
#include "village/expeditions/expeditionRules.h"

#include "engine/base/fraction.h"
#include "engine/base/saturated.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "tips/awards/awardRules.h"

#include <algorithm>
#include <map>

namespace expeditionRules {

namespace {

constexpr int firstDungeon = 1;

int openOrFirst(std::span<const SCMD5000Info> open, int id) {
    return std::ranges::count(open, Int16(id), &SCMD5000Info::a_id) > 0 ? id : firstDungeon;
}

} // namespace

ExpeditionState stateOf(const SCMD5000Info& expedition, double now) {
    // Has to come first: in a preview c_end_time is a town hall level and must not be read as a
    // time.
    if (expedition.b_start_time == SCMD5000Info::PREVIEW)
        return ExpeditionState::preview;
    if (expedition.f_award_num > 0)
        return ExpeditionState::awardsWaiting;
    if (expedition.c_end_time <= 0)
        return ExpeditionState::paused;
    return expedition.c_end_time < now ? ExpeditionState::ended : ExpeditionState::running;
}

bool hasTimer(const SCMD5000Info& expedition) {
    return expedition.f_award_num <= 0 && expedition.c_end_time > 0;
}

bool isOver(const SCMD5000Info& expedition, double now) {
    return expedition.f_award_num > 0 || (expedition.c_end_time > 0 && expedition.c_end_time <= now);
}

double progressOf(const SCMD5000Info& expedition, double now) {
    const double start = expedition.b_start_time, end = expedition.c_end_time;
    if (isOver(expedition, now))
        return 1;
    // A run from 1000 to 1600 stands at 0.25 when now is 1150. A paused one has no end, so its
    // stored percentage counts: 40 gives 0.4.
    return end > 0 ? fraction(now - start, end - start) : fraction(expedition.d_process, 100);
}

int heroesOut(std::span<const SCMD5000Info> expeditions) {
    int count = 0;
    for (const SCMD5000Info& expedition : expeditions)
        count += static_cast<int>(expedition.e_roles.size());
    return count;
}

Heroes candidates(const Heroes& owned, const Heroes& crew, const Heroes& out) {
    const auto isInCrew = [&](const MercInitCfgVo* hero) { return std::ranges::count(crew, hero) > 0; };
    std::map<int, const MercInitCfgVo*> bestOfFamily;
    for (const Heroes* offered : {&owned, &crew})
        for (const MercInitCfgVo* hero : *offered) {
            const bool isFree = std::ranges::count(out, hero->mainId, &MercInitCfgVo::mainId) == 0;
            // The crew passes both tests, since its heroes may be among those out and must stay
            // listed to be recalled. For others the whole family is barred, whatever the star of
            // the one that is out.
            if (!isInCrew(hero) && (!isFree || hero->isMaterialCard()))
                continue;
            // On equal stars the later offer wins, and the crew is offered after the owned heroes.
            // The map entry is made after the tests, so no family is left with a null hero.
            if (const MercInitCfgVo*& best = bestOfFamily[hero->mainId]; !best || best->star <= hero->star)
                best = hero;
        }

    Heroes listed;
    for (const auto& [family, hero] : bestOfFamily)
        listed.push_back(hero);
    // Descending: crew first, then star, state and id.
    std::ranges::sort(listed, std::greater(), [&](const MercInitCfgVo* hero) {
        return std::tuple(isInCrew(hero), hero->star, hero->state, hero->id);
    });
    return listed;
}

// With 1, 2 and 3 open, 1 leads to 3. That takes the last entry, so the dungeons must come in
// ascending order.
int previousDungeon(std::span<const SCMD5000Info> open, int id) {
    return id == firstDungeon && !open.empty() ? open.back().a_id.value : openOrFirst(open, id - 1);
}

// With 1, 2 and 3 open, 3 leads to 4, which is not open, and so back to 1.
int nextDungeon(std::span<const SCMD5000Info> open, int id) {
    return openOrFirst(open, id + 1);
}

void gatherResults(std::vector<SCMD5006Info>& held, const std::vector<SCMD5006Info>& arrived) {
    for (const SCMD5006Info& result : arrived) {
        auto row = std::ranges::find(held, result.a_id, &SCMD5006Info::a_id);
        if (row == held.end())
            row = held.insert(row, {.a_id = result.a_id, .b_turns = 0, .c_awards = {}});
        // Added in 64 bits and narrowed afterwards, so the sum cannot overflow before it is
        // capped.
        row->b_turns = saturated(std::int64_t{row->b_turns.value} + result.b_turns.value);
        gatherAwards(row->c_awards, result.c_awards);
    }
    std::ranges::sort(held, {}, [](const SCMD5006Info& row) { return row.a_id.value; });
}

} // namespace expeditionRules
