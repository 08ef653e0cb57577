/*
 * Fills one picker row from a roster entry. The entry's template decides whether the row is
 * visible and gives the name, picture and stars; the fighting values are looked up by hero id, and
 * the tick depends on the manager's current mode. A tap on the portrait hands the hero to the
 * details manager, and `isPortraitTouched` lets the list keep that same tap from choosing the
 * hero.
 */
#include "heroes/picker/YLSelectItem.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"
#include "pages/sources/GuildSource.h"

#include <algorithm>

namespace {

constexpr int leaderText = 93, borrowerText = 1028, loanTimeText = 1593;

} // namespace

bool YLSelectItem::isPortraitTouched(const TouchEvent& event) const {
    // Without a skin there is no portrait to look up, so the test comes first. Just the end of a
    // touch counts.
    return skin() && event.getTouch(q("_mer").get(), TouchPhase::ended);
}

void YLSelectItem::onInitView() {
    portrait = GradeFrame(*this, {"_tab", "_head"});
    setText("_L_Label_help1", LanguageConfig::Get(borrowerText));
    setText("_L_Label_time", LanguageConfig::Get(loanTimeText));
    bindTouchEvent("_mer", {this, &YLSelectItem::openDetails});
    ItemCell::onInitView();
}

void YLSelectItem::showItem(const MercBaseInfo& hero) {
    name = "hero" + std::to_string(hero.mercId);
    const MercInitCfgVo* kind = templateOf(hero);
    // Set both ways, because a row once hidden for a hero without a template may later be given
    // one that has it.
    skin()->setVisible(kind != nullptr);
    if (!kind)
        return;
    showTemplate(*kind);
    showValues(YLStartManager::getInstance().getExInfoByMercId(hero.mercId));
    showStanding(hero);
    showLoan(hero.mercId);
}

void YLSelectItem::showTemplate(const MercInitCfgVo& kind) {
    setText("_name", kind.name);
    t("_name")->setColor(Color::StarColor(kind.star));
    portrait.showPicture(heroPictures::head(kind.resId), kind.star);
    c("_rank_tab")->setStyle(Color::StarHeadTab(kind.star));
    setText("_cost", std::to_string(kind.cost));
    heroMarks::showStars(*this, kind.star, heroMarks::Unlit::hidden);
    heroMarks::showElite(*c("_N_canvas_jy"), kind.rank);
    heroMarks::showClass(*c("_N_career"), kind.zhuanzhi);
}

void YLSelectItem::showValues(const SCMD1501Info* values) {
    // Missing values empty the texts instead of leaving them, so that the figures of the hero
    // shown before don't stay in the row. The skill below is treated likewise, and its colour
    // falls back to that of quality 1.
    setText("_atk", values ? std::to_string(values->h_att) : "");
    setText("_def", values ? std::to_string(values->i_def) : "");
    setText("_hp", values ? std::to_string(values->e_maxHp) : "");
    const LeaderSkillVo* skill =
        values ? SkillMgr::getInstance().getLeaderSkillVo(values->r_lead_skill.value) : nullptr;
    setText("_N_lead_skill", skill ? LanguageConfig::Get(leaderText) + skill->name : "");
    t("_N_lead_skill")->setColor(Color::StarColor(skill ? skill->quality : 1));
}

void YLSelectItem::showStanding(const MercBaseInfo& hero) {
    const int cap = YLStartManager::getInstance().getLvLimit(hero);
    setText("_lv", "Lv." + std::to_string(hero.mercLv) + "/" + std::to_string(cap));
    // Red means that the hero can't be levelled further for now: at a cap of 40, level 40 is red
    // and 39 green.
    t("_lv")->setColor(hero.mercLv >= cap ? Color::COLOR_RED : Color::COLOR_GREEN);

    heroMarks::showTeam(*this, hero.isChuZhan);

    const bool chosen = std::ranges::count(YLSelectManager::getInstance().getCurSelectArr(), hero.mercId) > 0;
    setShown("_gou", chosen);
    c("_row")->setStyle(chosen ? "RowGold" : "Row");
}

void YLSelectItem::showLoan(int mercId) {
    const std::optional<GuildSource::Loan> loan = GuildSource::loanOf(mercId);
    setShown("_flag", loan.has_value());
    if (!loan)
        return;
    // Looked up inside `_flag`, since the row's own `_name` holds the hero's name.
    t("_name", q("_flag"))->setText(loan->borrower);
    setText("_time", loan->timeLeft);
}

void YLSelectItem::openDetails() {
    YLZiLiaoManager::getInstance().setCurMecrId(data().value().mercId);
}
