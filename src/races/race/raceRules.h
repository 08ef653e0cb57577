// The rows of the ranking race: which a tab has, how far each is, and what it offers.
#pragma once

#include "net/records/rankingRaces.h"
#include "pages/raceTabs.h"
#include "races/race/ChongBangVo.h"

#include <map>

namespace raceRules {

enum class Look { leader, toRanking, wonByAnother, outOfReach, claimable, claimed };

using Progress = std::map<int, SCMD4602>; // by the row's id

std::vector<ChongBangVo> rowsOf(const RaceTab& tab, const SCMD4603& configuration, const Progress& progress);

Look lookOf(const ChongBangVo& row, const RaceTab& tab, bool isOpen);

} // namespace raceRules
