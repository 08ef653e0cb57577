// What the summon pages decide without a screen.
#pragma once

#include <string>

struct MercZhaoHuanCfgVo;

namespace summonRules {

bool hasRoomOrWarns(int refusalText); // for another hero in the roster
bool isUsedUp(const MercZhaoHuanCfgVo& freeKind);
bool hasFirstTimeOffer(const MercZhaoHuanCfgVo& kind);
bool promisesFourStars(const MercZhaoHuanCfgVo& kind);

int luckPercent(int current, int max); // from 0 to 100; any luck at all is 1
std::string luckWords(int current, int max);
std::string rewardWords(); // of what a day's last free summon brings; empty for an unknown item

} // namespace summonRules
