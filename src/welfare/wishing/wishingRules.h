// What a wish costs, and what it has won. Items and heroes are looked up in their tables.
#pragma once

#include "net/records/items.h"
#include "net/records/welfare.h"

#include <optional>

struct QFCfg;

namespace wishingRules {

constexpr int poolType = 1, cellCount = 16;
constexpr int oneDraw = 1, tenDraws = 10;
constexpr int ticketValue = 90; // the system value that names the ticket's item

enum CellKind { item = 1, hero, diamonds, crystals, gold, experience };

// In diamonds. Each free draw and each ticket covers one draw.
int priceOf(int times, const SCMD4015& pool, int tickets);
std::string priceLine(int times, const SCMD4015& pool, int tickets);

struct CellLook {
    std::string picture;
    int grade = 0;
};
std::optional<CellLook> lookOf(const QFCfg& cell); // nothing for an unknown kind, item or hero

std::vector<SCMD1299Info> rewardsOf(const SCMD4016& result, const std::vector<QFCfg>& board);

} // namespace wishingRules
