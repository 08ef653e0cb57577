// Which pieces the equipment advice lists, and in which order. Plain functions over the tables.
#pragma once

#include "items/compose/composeRules.h"

#include <string>

struct ItemCfg;

namespace adviceRules {

constexpr int rangeCount = 6;
std::string rangeCaption(int number); // from 1: "1~50"

// The filters are told by the words on their buttons. Other words mean any kind, and the levels around the team's.
int kindNamed(std::string_view face);
composeRules::Band rangeNamed(std::string_view face, int teamLevel);

// Artifacts first; then by falling level, by career, by kind and by falling main value.
std::vector<const ItemCfg*> listed(int kind, composeRules::Band levels);

bool isOfAShownActivity(const ItemCfg& piece); // an artifact whose activity stands on one of the boards

} // namespace adviceRules
