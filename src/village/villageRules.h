// What follows from a village's buildings, and what things cost there. Plain functions, which the practice server
// calls too. A building without a row counts for nothing.
#pragma once

#include "net/records/village.h"
#include "village/VillageTables.h"

// A combo that two neighbours form.
struct VillageBuildComboInfo {
    int combo_id = 0;
    const VillageBuildComboVo* comboCfg = nullptr; // the level that they reach
    int pos_1 = 0, pos_2 = 0;                      // the plots of its first and its second kind
};

namespace villageRules {

constexpr int plotCount = 12, plotsPerRow = 3; // numbered from 1, row by row
constexpr int baseLandValue = 167;             // the system value of the allowance that no building has raised
constexpr int crewSize = 5;                    // the most heroes in one dungeon

using Buildings = std::span<const SCMD5020Info>;

bool isPlot(int pos);
bool areNeighbours(int pos, int other);
bool isBuilt(const SCMD5020Info& building);
bool hasTimer(const SCMD5020Info& building);
bool hasRunOut(const SCMD5020Info& building, double now); // it has a timer, whose end has come

// The building takes the plot, and one that stands there takes the building's. False for an unknown building.
bool move(std::span<SCMD5020Info> buildings, int id, int pos);

int countOfKind(const VillageTables& tables, Buildings buildings, int type); // in any state
int teamsAtWork(Buildings buildings, double now);

// Of the buildings that are built.
int sumOf(const VillageTables& tables, Buildings buildings, int VillageBuildCfg::*column);
const VillageBuildCfg* townHall(const VillageTables& tables, Buildings buildings);
std::vector<VillageBuildComboInfo> activeCombos(const VillageTables& tables, Buildings buildings);

int reducedWood(int wood, int percentOff);
int speedCost(const VillageTables::PriceSteps& steps, double secondsLeft); // 0 beyond the last step

} // namespace villageRules
