/*
 * Works out what a list of buildings amounts to: sums, the town hall, combos, teams at work and
 * prices. The sums, the town hall and the combos all go through one filter, standing, which drops
 * buildings that are not built or have no row; the other counts read the list directly. Tables and
 * the time come in as arguments and no state is kept. Only move changes the list that it is given.
 */
#include "village/villageRules.h"

#include "engine/base/numbers.h"
#include "engine/base/saturated.h"

#include <algorithm>

namespace villageRules {

namespace {

// A built building's plot and its row. The row is never null, but it belongs to the tables, which
// must outlive this.
struct Standing {
    int pos;
    const VillageBuildCfg* row;
};

std::vector<Standing> standing(const VillageTables& tables, Buildings buildings) {
    std::vector<Standing> built;
    for (const SCMD5020Info& building : buildings)
        if (const VillageBuildCfg* row = tables.getBuildCfg(building.b_cfg.value); row && isBuilt(building))
            built.push_back({building.c_pos.value, row});
    return built;
}

// The first row that fits wins, so the order of the group decides. With rows that need 5 and 5, 3
// and 3, 1 and 1, in that order, levels 4 and 3 reach the middle one.
const VillageBuildComboVo* levelReached(const VillageTables::ComboGroup& group, int firstLevel, int secondLevel) {
    const auto reached = std::ranges::find_if(group, [&](const VillageBuildComboVo& row) {
        return row.builds.size() == 2 && row.builds[0].lv <= firstLevel && row.builds[1].lv <= secondLevel;
    });
    return reached == group.end() ? nullptr : &*reached;
}

} // namespace

bool isPlot(int pos) {
    return pos >= 1 && pos <= plotCount;
}

bool areNeighbours(int pos, int other) {
    if (!isPlot(pos) || !isPlot(other))
        return false;
    // Plots count from 1, so 1 is taken off first: plots 1 to 3 are row 0, plots 4 to 6 row 1.
    const auto row = [](int plot) { return (plot - 1) / plotsPerRow; };
    const int distance = std::abs(pos - other);
    // Plots 2 and 5 are 3 apart and touch. Plots 3 and 4 are 1 apart but lie in different rows, so
    // they don't. A plot is not its own neighbour.
    return distance == plotsPerRow || (distance == 1 && row(pos) == row(other));
}

bool isBuilt(const SCMD5020Info& building) {
    return building.d_state.value > 0;
}

bool hasTimer(const SCMD5020Info& building) {
    return building.g_finish_time > 0;
}

bool hasRunOut(const SCMD5020Info& building, double now) {
    // The very second of the end counts as run out, and teamsAtWork frees the team at that same
    // second.
    return hasTimer(building) && building.g_finish_time <= now;
}

bool move(std::span<SCMD5020Info> buildings, int id, int pos) {
    const auto moved = std::ranges::find(buildings, id, &SCMD5020Info::a_id);
    if (moved == buildings.end())
        return false;
    // The other building must be found before the moved one takes the plot, or the search could
    // find the moved one itself. With building 7 on plot 2 and building 9 on plot 5, moving 7 to 5
    // puts 9 on 2.
    if (const auto other = std::ranges::find(buildings, Int8(pos), &SCMD5020Info::c_pos); other != buildings.end())
        other->c_pos = moved->c_pos;
    moved->c_pos = pos;
    return true;
}

int countOfKind(const VillageTables& tables, Buildings buildings, int type) {
    return static_cast<int>(std::ranges::count_if(buildings, [&](const SCMD5020Info& building) {
        const VillageBuildCfg* row = tables.getBuildCfg(building.b_cfg.value);
        return row && row->type == type;
    }));
}

int teamsAtWork(Buildings buildings, double now) {
    return static_cast<int>(
        std::ranges::count_if(buildings, [now](const SCMD5020Info& building) { return building.g_finish_time > now; }));
}

int sumOf(const VillageTables& tables, Buildings buildings, int VillageBuildCfg::*column) {
    // Added up in 64 bits, so that the sum can't overflow before it is brought into the range of
    // an int.
    std::int64_t sum = 0;
    for (const Standing& building : standing(tables, buildings))
        sum += building.row->*column;
    return saturated(sum);
}

// Null also while a town hall is in the list but not yet built.
const VillageBuildCfg* townHall(const VillageTables& tables, Buildings buildings) {
    for (const Standing& building : standing(tables, buildings))
        if (building.row->isTownHall())
            return building.row;
    return nullptr;
}

std::vector<VillageBuildComboInfo> activeCombos(const VillageTables& tables, Buildings buildings) {
    std::map<int, std::vector<Standing>> kinds;
    for (const Standing& building : standing(tables, buildings))
        kinds[building.row->type].push_back(building);

    std::vector<VillageBuildComboInfo> active;
    for (const auto& [id, group] : tables.getComboArrArr()) {
        // The first row's two types stand for the whole group, as levelReached compares only
        // levels. Each group must have at least one row.
        const auto& needs = group.front().builds;
        if (needs.size() != 2)
            continue;
        // A type without a standing building gives an empty list here, and so no combo. One
        // building can be part of several pairs.
        for (const Standing& first : kinds[needs[0].type])
            for (const Standing& second : kinds[needs[1].type])
                if (areNeighbours(first.pos, second.pos))
                    if (const auto* level = levelReached(group, first.row->level, second.row->level))
                        active.push_back({.combo_id = id, .comboCfg = level, .pos_1 = first.pos, .pos_2 = second.pos});
    }
    return active;
}

int reducedWood(int wood, int percentOff) {
    // Multiplied in 64 bits and cut down to whole wood: 155 with 10 percent off is 139.5 and gives
    // 139.
    return saturated(wood * (std::int64_t{100} - percentOff) / 100);
}

// Steps must come in rising order of time. With steps of 5 minutes and of 30 minutes, the latter
// with cost 10 and rate 1, 1200 seconds are 20 minutes: the second step applies, and the price is
// 10 + (20 - 5) * 1 = 25.
int speedCost(const VillageTables::PriceSteps& steps, double secondsLeft) {
    const double minutes = roundHalfUp(secondsLeft / 60);
    int previous = 0;
    for (const VillageBuildCdCfg& step : steps) {
        if (step.time() >= minutes)
            return toInt32(roundHalfUp(step.cost + (minutes - previous) * step.rate));
        previous = step.time();
    }
    return 0;
}

} // namespace villageRules
