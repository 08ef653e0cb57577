#include "stages/map/flagRules.h"

#include "battle/run/SceneType.h"
#include "battle/run/stageRows.h"

bool flagRules::hasHiddenPartToSearch(const CopyVo& copy) {
    return copy.isHideOpen && copy.hideExplorationRate < CopyVo::FULL_RATE;
}

std::string_view flagRules::flagOf(const CopyVo& copy) {
    if (copy.quality == CopyVo::TOWER)
        return "ysmg_icon_ta01";
    if (hasHiddenPartToSearch(copy))
        return "copy_icon_qizi";
    return copy.isHideOpen || copy.searchRate >= CopyVo::FULL_RATE ? "copy_icon_qizi2" : "copy_icon_qizi3";
}

std::string_view flagRules::crownOf(const CopyVo& copy) {
    switch (copy.quality) {
    case CopyVo::CROWNED: return "copy_icon_yhg";
    case CopyVo::LIMITED: return "copy_icon_jhg";
    default: return {};
    }
}

std::string flagRules::rateText(const CopyVo& copy) {
    if (copy.searchRate == 0)
        return "NEW!!";
    return copy.type == SceneType::YAOSHI ? "" : std::to_string(copy.searchRate) + "%";
}
