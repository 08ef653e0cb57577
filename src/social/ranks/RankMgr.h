// The last pages of the hero ranking and of the fight-point ranking. The guild's model keeps the other three.
// They name the player's own place, so another role finds none.
#pragma once

#include "net/records/ranks.h"
#include "ui/mvc/MGManager.h"

#include <optional>

namespace RankEvent {

constexpr std::string_view RANK_YL_CHANGE = "RANK_YL_CHANGE";
constexpr std::string_view RANK_FP_CHANGE = "RANK_FP_CHANGE";

} // namespace RankEvent

class RankMgr : public Model<RankMgr> {
public:
    RankMgr();
    void dispose() override;

    std::optional<SCMD1304> rank_yl_info;
    std::optional<SCMD1305> rank_fp_info;
};
