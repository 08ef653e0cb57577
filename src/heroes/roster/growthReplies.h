// What `YLStartController` does with the server's word on a hero's growth: it tells the models and screens concerned.
// The heroes themselves arrive apart, as roster pushes.
#pragma once

#include "net/records/heroes.h"

struct SCMD1215;

namespace growthReplies {

void onFed(const SCMD1511& record, const std::vector<int>& food);
void onBreakthrough(const SCMD1517& record);
void onStarUp(const SCMD1520& record);
void onComposed(const SCMD1215& record);
void onDecomposed(const SCMD1523& record);

} // namespace growthReplies
