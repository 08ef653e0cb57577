/*
 * Adds name, attributes, level and experience bar to the common hero card. The controls are
 * fetched before `HeroCard::onInitView`, because that call already draws and reaches the overrides
 * here.
 */
#include "heroes/cards/YLMercView.h"

#include "core/color/Color.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

double shareOfLevel(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    const MercExpCfgVo* row =
        kind ? YLStartManager::getInstance().getExpCfgByMercIdAndLv(kind->star, hero.mercLv) : nullptr;
    // 50 of 200 points give 0.25, and a surplus stops at 1. A missing row or a need of 0 gives 0,
    // so nothing is divided by zero.
    return row && row->needExp > 0 ? std::clamp(static_cast<double>(hero.mercExp) / row->needExp, 0.0, 1.0) : 0;
}

} // namespace

void YLMercView::onInitView() {
    _atk = t("_atk");
    _def = t("_def");
    _hp = t("_hp");
    _atkAdd = t("_atkAdd");
    _defAdd = t("_defAdd");
    _hpAdd = t("_hpAdd");
    _txtLv = t("_lv");
    _bar = c("_bar");
    HeroCard::onInitView();
    // Carries out a `hideLv` that came before the layout.
    if (hidesLevel)
        hideLv();
}

void YLMercView::setExInfo(const SCMD1501Info* values) {
    if (!values || !skin())
        return;
    _atk->setText(std::to_string(values->h_att));
    _def->setText(std::to_string(values->i_def));
    _hp->setText(std::to_string(values->e_maxHp));
}

void YLMercView::hideLv() {
    hidesLevel = true;
    if (skin())
        hide("_lv", "_bar", "_bar_bg");
}

void YLMercView::showLook(const MercInitCfgVo* kind) {
    HeroCard::showLook(kind);
    setText("_name", kind ? kind->name : "");
    t("_name")->setColor(Color::StarColor(kind ? kind->star : 1));
}

void YLMercView::showValues(const MercBaseInfo* hero) {
    // Cleared first, because `setExInfo` leaves the texts alone when it gets null, and the last
    // hero's numbers would remain.
    clearTxt(_atk, _def, _hp);
    if (hero)
        setExInfo(YLStartManager::getInstance().getExInfoByMercId(hero->mercId));
    _txtLv->setText("Lv." + std::to_string(hero ? hero->mercLv : 0));
    _bar->setScaleX(hero ? shareOfLevel(*hero) : 0);
}
