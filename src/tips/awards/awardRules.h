// The kinds of reward, how a reward looks, and how rewards add up.
// Plain functions; items and heroes are looked up in the `AwardSource`.
#pragma once

#include "core/color/Color.h"
#include "net/records/items.h"

#include <optional>

namespace AwardType {

enum : int {
    item = 1,
    hero,
    diamonds,
    crystals,
    gold,
    friendship,
    talent,
    fairyPoints,
    guildBattlePoints,
    emblemPoints,
    summonPoints,
    teamExperience,
    heroExperience,
    wood,
    contribution,
    arenaPoints,
};

} // namespace AwardType

struct AwardLook {
    std::string picture; // from "Assets/" on
    std::string name;
    std::uint32_t nameColor = Color::COLOR_WHITE;
    int grade = 1;                          // an item's quality, a hero's star
    int rank = 0;                           // of a hero, or of the hero that an item belongs to
    std::optional<std::string> description; // only a known item has one
};

// An unknown type, item or hero has neither a picture nor a name.
AwardLook awardLook(int type, int cfgId);

// Keeps one entry for each type and id, in the order of their first arrival.
void gatherAwards(std::vector<SCMD1299Info>& held, const std::vector<SCMD1299Info>& arrived);

std::string withLineBreaks(std::string description); // tables write them as a backslash and "n"
