// The words and numbers of the VIP screens. Plain functions.
#pragma once

#include "net/records/vip.h"

#include <vector>

namespace vipRules {

int firstPage(int vipLevel); // the pages run from there to the highest level
double progress(int charged, int missing);
std::string progressText(int vipLevel, int charged, int missing);
std::string privilegeLine(const SCMDVIPPrivilege& privilege, int used);

std::string priceText(int price, double factor); // with two decimals at most
bool mayBuy(const SCMDVIPAWARD& pack, int vipLevel);
std::vector<SCMD501PageGoods> sortedContents(const SCMDVIPAWARD& pack);

} // namespace vipRules
