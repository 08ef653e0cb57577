// The rows of the ranking race: which a tab has, what the server's word changes, and what each offers.
#pragma once

#include "net/records/rankingRaces.h"
#include "pages/raceTabs.h"
#include "races/race/ChongBangVo.h"

namespace raceRules {

enum class Look { leader, toRanking, wonByAnother, outOfReach, claimable, claimed };

std::vector<ChongBangVo> rowsOf(const RaceTab& tab, const SCMD4603& configuration);
void merge(std::vector<ChongBangVo>& rows, const List<SCMD4602>& news);

Look lookOf(const ChongBangVo& row, const RaceTab& tab, bool isOpen);

} // namespace raceRules
