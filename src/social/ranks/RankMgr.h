// The last pages of the hero ranking and of the fight-point ranking. The guild's model keeps the other three.
#pragma once

#include "net/records/ranks.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

namespace RankEvent {

constexpr std::string_view RANK_YL_CHANGE = "RANK_YL_CHANGE";
constexpr std::string_view RANK_FP_CHANGE = "RANK_FP_CHANGE";

} // namespace RankEvent

class RankMgr : public Model<RankMgr> {
public:
    ForRole<std::optional<SCMD1304>> rank_yl_info;
    ForRole<std::optional<SCMD1305>> rank_fp_info;
};
