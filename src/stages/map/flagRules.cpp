/*
 * Chooses the pictures and the text of a flag from a copy's row and the player's progress.
 */
#include "stages/map/flagRules.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"

bool flagRules::hasHiddenPartToSearch(const CopyProgress& made) {
    return made.isHideOpen && made.hideExplorationRate < CopyVo::FULL_RATE;
}

std::string_view flagRules::flagOf(const CopyVo& copy, const CopyProgress& made) {
    if (copy.quality == CopyVo::TOWER)
        return "ysmg_icon_ta01";
    // Tested before the search rate: an open hidden part that is not fully explored decides the
    // flag, even when the ordinary search is complete.
    if (hasHiddenPartToSearch(made))
        return "copy_icon_qizi";
    return made.isHideOpen || made.searchRate >= CopyVo::FULL_RATE ? "copy_icon_qizi2" : "copy_icon_qizi3";
}

std::string_view flagRules::crownOf(const CopyVo& copy) {
    switch (copy.quality) {
    case CopyVo::CROWNED: return "copy_icon_yhg";
    case CopyVo::LIMITED: return "copy_icon_jhg";
    default: return {};
    }
}

std::string flagRules::rateText(const CopyVo& copy, const CopyProgress& made) {
    // This comes before the type, so a key-maze also starts with the NEW text. Later its text is
    // empty, where another copy at 45 shows "45%".
    if (made.searchRate == 0)
        return "NEW!!";
    return copy.type == SceneType::YAOSHI ? "" : std::to_string(made.searchRate) + "%";
}
