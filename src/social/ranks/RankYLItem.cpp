/*
 * Fills a hero's row from two sources: the record gives the levels, the owner and the fighting
 * values, while the template found by e_cfg gives the portrait, star, class and cost. The row and
 * the details opened by a tap both use templateOf and nameOf, so they name the hero alike. Without
 * a template the tap does nothing.
 */
#include "social/ranks/RankYLItem.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "ui/view/placeMedal.h"

namespace {

const MercInitCfgVo* templateOf(const SCMD1304Node& hero) {
    return YLStartManager::getInstance().getMercInitCfgVo(hero.e_cfg.value);
}

// A main hero's name is formed from the c_name in the record; another hero bears the name in its
// template.
std::string nameOf(const MercInitCfgVo& kind, const SCMD1304Node& hero) {
    return YLStartManager::getInstance().isMainHero(kind) ? kind.nameFor(hero.c_name) : kind.name;
}

void openDetails(const SCMD1304Node& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    if (!kind)
        return;
    SCMD1501Info values;
    // The record has one value for hit points, so it serves as both the current and the highest.
    values.d_hp = values.e_maxHp = hero.i_hp;
    values.h_att = hero.g_att;
    values.i_def = hero.h_def;
    values.j_str = hero.m_str;
    values.k_int = hero.n_int;
    values.l_aig = hero.o_aig;
    values.o_skill = hero.q_skill;
    values.p_skills_level = hero.r_skills_level;
    values.r_lead_skill = hero.k_lead_skill;
    values.s_aoyi_skill = hero.l_aoyi_skill;
    YLZiLiaoManager::getInstance().show_cfg(kind->id, hero.f_role_lv.value, values,
                                            MercInitCfgVo{.name = nameOf(*kind, hero)});
}

} // namespace

void RankYLItem::onInitView() {
    bindTouchEvent("_L_head", {this, [this] { openDetails(*data()); }});
    ItemCell::onInitView();
}

void RankYLItem::showItem(const SCMD1304Node& hero) {
    name = "place" + hero.a_rank.toString();
    showPlace(*this, hero.a_rank.value, "_L_label_rank");
    const MercInitCfgVo* kind = templateOf(hero);
    // The place is drawn before this, so it shows even without a template. The labels below then
    // keep their old texts, which is why the part must be hidden before the return.
    setShown("hero", kind != nullptr);
    if (!kind)
        return;
    bitmap("_L_head")->load(heroPictures::head(kind->resId));
    c("_L_frame")->setStyle(Color::StarHeadTab(kind->star));
    c("_L_costFrame")->setStyle(Color::StarHeadTab(kind->star));
    c("_down")->setStyle(Color::getAdvanDown(hero.p_advan_lv.value));
    heroMarks::showClass(*c("_L_career"), kind->zhuanzhi);
    heroMarks::showElite(*c("_L_jy"), kind->rank);
    t("_L_label_name")->setColor(Color::StarColor(kind->star));
    // Two levels are in play: hero A at 50, owned by B at 60, gives "A Lv50" here and "B(60)" in
    // the next label.
    setText("_L_label_name", LanguageConfig::phrase("{0} Lv{1}", nameOf(*kind, hero), hero.f_role_lv.toString()));
    setText("_L_label_owner", LanguageConfig::phrase("{0}({1})", hero.c_name, hero.d_lv.toString()));
    setText("_L_label_cost", std::to_string(kind->cost));
    setText("_L_label_point", std::to_string(hero.j_point));
    setText("_L_label_att", std::to_string(hero.g_att));
    setText("_L_label_def", std::to_string(hero.h_def));
    setText("_L_label_hp", std::to_string(hero.i_hp));
}
