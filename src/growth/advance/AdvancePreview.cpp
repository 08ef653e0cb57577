/*
 * Fills two columns from one hero: the first as he is, the second a tier higher. show() looks up
 * his values and his tier, writes what is known and empties the rest; showGoal() then adds the
 * count of tokens and the values to come, but only below the top tier. A lookup may give null,
 * which the writers turn into empty text.
 */
#include "growth/advance/AdvancePreview.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "growth/advance/YLAdvanceMgr.h"
#include "heroes/cards/YLAMercView.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

using namespace Color;

namespace {

constexpr int nowColumn = 1, afterColumn = 2;

} // namespace

AdvancePreview::AdvancePreview(BaseView& view)
    : view(&view), now(make<YLAMercView>()), after(make<YLAMercView>()), need(*view.t("_N_label_miaoshu")) {
    // Both cards are given the same hero, so this is what sets the second apart.
    after->_exAdvance = 1;
    BaseView::replaceElement(now, view.q("_N_bitmap_jinjie_head_1"));
    BaseView::replaceElement(after, view.q("_N_bitmap_jinjie_head_2"));
}

void AdvancePreview::show(const MercBaseInfo* hero) {
    const YLAdvanceMgr& model = YLAdvanceMgr::getInstance();
    const SCMD1501Info* values = hero ? YLStartManager::getInstance().getExInfoByMercId(hero->mercId) : nullptr;
    const YLAdvanceCfg* level = hero ? model.getCfg(hero->advanLv) : nullptr;
    // The next tier is the following id: from 3 it is 4. At the top it stays null, and the second
    // column repeats the present title.
    const YLAdvanceCfg* next = level && !level->isTop() ? model.getCfg(level->id + 1) : nullptr;

    now->setInfo(hero);
    after->setInfo(hero);
    showTier(nowColumn, level);
    showTier(afterColumn, next ? next : level);
    showValues(nowColumn, values);
    // Emptied first, or the last hero's values would stay when showGoal() isn't reached or finds
    // no template.
    showValues(afterColumn, nullptr);
    need.show({});
    if (level && level->isTop())
        need.show({{LanguageConfig::phrase(AT_THE_TOP), COLOR_RED}});
    else if (level && values)
        showGoal(*hero, *values, *level);
}

void AdvancePreview::playEffect() {
    now->PlayEffect();
}

void AdvancePreview::showTier(int column, const YLAdvanceCfg* level) {
    TextField& title = *view->t("_N_label_chenghao" + std::to_string(column));
    title.setText(level ? level->name : "");
    title.setColor(StarColor(level ? level->quality : 1));
}

void AdvancePreview::showValues(int column, const SCMD1501Info* values) {
    // Pairs a part of the control's name with a field: "zl" in column 2 is _N_label_zl_value2.
    for (const auto& [name, field] : {std::pair("ll", &SCMD1501Info::j_str), std::pair("zl", &SCMD1501Info::k_int),
                                      std::pair("mj", &SCMD1501Info::l_aig)})
        view->setText(std::string("_N_label_") + name + "_value" + std::to_string(column),
                      values ? std::to_string((values->*field).value) : "");
}

void AdvancePreview::showGoal(const MercBaseInfo& hero, const SCMD1501Info& values, const YLAdvanceCfg& level) {
    const YLAdvanceMgr& model = YLAdvanceMgr::getInstance();
    // Counts the slots whose value is the needed type: with 7, 7 and 3, a need_type of 7 and a
    // need_num of 5, the text shows 2/5.
    const auto nowNum = static_cast<int>(std::ranges::count(
        values.w_advan_list, level.need_type, [](const SCMD1501Advan& slot) { return slot.a_value.value; }));
    const YLAdvanceTypeCfg* token = model.getTypeCfg(level.need_type);
    need.show(colorPhrase("获得{0}个{1}可进阶", COLOR_WHITE,
                          {{std::to_string(nowNum) + "/" + std::to_string(level.need_num), COLOR_GREEN},
                           {token ? token->name : "", COLOR_GREEN}}));

    if (const MercInitCfgVo* kind = templateOf(hero)) {
        const SCMD1501Info goal = YLAdvanceMgr::calMax(values, nowNum, level, model.getFixCfg(level.id), kind->career);
        showValues(afterColumn, &goal);
    }
}
