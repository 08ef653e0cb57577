/*
 * Fills a hero panel from three places: the template found by `mercCfgId`, the team flag in the
 * hero's own record, and the extended record found by `mercId`. Either lookup may find nothing by
 * itself, and then only its labels are blanked. A null hero empties them all and hides the badge.
 */
#include "heroes/cards/heroSummary.h"

#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/YLStartManager.h"

namespace {

void showIdentity(BaseView& page, const SummaryControls& controls, const MercInitCfgVo* kind) {
    page.setText(controls.name, kind ? kind->name : "");
    // Without a template the name is empty, so its old colour may stay.
    if (kind)
        page.t(controls.name)->setColor(Color::StarColor(kind->star));
    heroMarks::showClass(*page.c(controls.career), kind ? kind->zhuanzhi : 0);
}

void showValues(BaseView& page, const SummaryControls& controls, const SCMD1501Info* values, ShownHealth health) {
    page.setText(controls.attack, values ? std::to_string(values->h_att) : "");
    page.setText(controls.defence, values ? std::to_string(values->i_def) : "");
    page.setText(controls.health,
                 values ? std::to_string(health == ShownHealth::full ? values->e_maxHp : values->d_hp) : "");
}

} // namespace

void showHeroSummary(BaseView& page, const MercBaseInfo* hero, ShownHealth health) {
    showHeroSummary(page, hero, SummaryControls{}, health);
}

void showHeroSummary(BaseView& page, const MercBaseInfo* hero, const SummaryControls& controls, ShownHealth health) {
    YLStartManager& roster = YLStartManager::getInstance();
    showIdentity(page, controls, hero ? roster.getMercInitCfgVo(hero->mercCfgId) : nullptr);
    // The badge has a fixed name, which `SummaryControls` can't replace; a panel with other names
    // still needs it.
    heroMarks::showTeam(page, hero ? hero->isChuZhan : MercBaseInfo::BENCH);
    showValues(page, controls, hero ? roster.getExInfoByMercId(hero->mercId) : nullptr, health);
}
