// The hero tables of the sample pack, as the rules read them. Rows last for the run; an unknown id gives null.
#pragma once

#include "heroes/roster/MercAttCfgVo.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "heroes/roster/MercTuPoCfgVo.h"
#include "heroes/roster/heroRows.h"

namespace heroTables {

const MercInitCfgVo* templateOf(int cfgId);
const MercAttCfgVo* growthOf(int cfgId);
const MercSkillCfgVo* skillsOf(int cfgId);
const MercExpCfgVo* experienceOf(int star, int level);
const MercTuPoCfgVo* breakthroughOf(int star);
const std::vector<MercComboVo>& combos();

int costCap(int accountLevel);
int mateSlots(int accountLevel); // how many are open

} // namespace heroTables
