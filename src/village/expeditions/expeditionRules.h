// How an expedition stands, who may join it, and how results add up. Plain functions; `now` is in server seconds.
#pragma once

#include "net/records/village.h"

#include <span>

struct MercInitCfgVo;

enum class ExpeditionState { preview, awardsWaiting, running, ended, paused }; // "ended" is not settled yet

namespace expeditionRules {

using Heroes = std::vector<const MercInitCfgVo*>;

ExpeditionState stateOf(const SCMD5000Info& expedition, double now);
bool hasTimer(const SCMD5000Info& expedition);                 // it runs, or has ended and is not settled
bool isOver(const SCMD5000Info& expedition, double now);       // there is something to claim
double progressOf(const SCMD5000Info& expedition, double now); // from 0 to 1
int heroesOut(std::span<const SCMD5000Info> expeditions);

// The best template of each family, the dungeon's own crew first; no family that is out elsewhere, and no
// material card, which has no speed.
Heroes candidates(const Heroes& owned, const Heroes& crew, const Heroes& out);

// Both go round, among the open dungeons.
int previousDungeon(std::span<const SCMD5000Info> open, int id);
int nextDungeon(std::span<const SCMD5000Info> open, int id);

// Keeps one row for each dungeon, by ascending number.
void gatherResults(std::vector<SCMD5006Info>& held, const std::vector<SCMD5006Info>& arrived);

} // namespace expeditionRules
