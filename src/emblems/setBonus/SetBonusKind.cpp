/*
 * Binds each kind of set bonus to its model, icon, pop-up key and layout, so that the panel and
 * the pop-up need no case for either. The tables are reached through functions, so setting up
 * these constants doesn't touch the models.
 */
#include "emblems/setBonus/SetBonusKind.h"

#include "core/display/PopKey.h"
#include "emblems/emblems/EmblemMgr.h"
#include "emblems/gems/GemMgr.h"

const SetBonusKind SetBonusKind::emblems{
    .table = []() -> const SetBonusTable& { return EmblemMgr::getInstance().setBonuses(); },
    .ofTeam = [] { return EmblemMgr::getInstance().getYLEmblemInfo(); },
    .icon = &EmblemMgr::getEmblemIconNameByLevel,
    .popupKey = PopKey::UI_EMBLEM_STRONG_POP,
    .popupLayout = "emblem/emblem_popup.ui"};

const SetBonusKind SetBonusKind::gems{
    .table = []() -> const SetBonusTable& { return GemMgr::getInstance().setBonuses(); },
    .ofTeam = [] { return GemMgr::getInstance().getYLGemsInfo(); },
    .icon = &GemMgr::getGemIconNameByLevel,
    .popupKey = PopKey::UI_GEM_POPUP,
    .popupLayout = "gem/gem_popup.ui"};
