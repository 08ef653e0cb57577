// What the stamina gift and the gift codes say and ask. Plain functions.
#pragma once

#include "net/records/welfare.h"
#include "welfare/gifts/TLCfg.h"

namespace giftRules {

std::vector<TLCfg> ownLevelFirst(std::vector<TLCfg> rows, int vipLevel); // the others by level
int timeText(bool giftIsWaiting, int localHour);                         // the number of the text
bool passesTheCap(int stamina, int gift, int cap);

std::string rewardLine(const List<SCMD4011Info>& rewards); // an item without a row is left out
std::string descriptionOf(std::string systemValue);

} // namespace giftRules
