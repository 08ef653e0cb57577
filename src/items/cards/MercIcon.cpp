/*
 * Draws a hero template from the id of a stored entry. setMerc draws at once if the layout is
 * there, otherwise onInitView does. An unknown id resets the same controls, so a reused icon keeps
 * nothing of its former hero.
 */
#include "items/cards/MercIcon.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/cards/CardFrame.h"

void MercIcon::init() {
    ModuleBaseView::init();
    setUiRPath("common/commonMerc.ui");
}

void MercIcon::onInitView() {
    // Reads the id at the time of the tap, so one binding serves later heroes too.
    bindTouchEvent("_N_canvas_playerframe", {this, [this] { YLZiLiaoManager::getInstance().show_cfg(entry.id); }});
    showHero();
}

void MercIcon::setMerc(const IconEntry& hero) {
    entry = hero;
    if (skin())
        showHero();
}

void MercIcon::showHero() {
    const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(entry.id);
    bitmap("_N_bitmapex_head")->load(hero ? heroPictures::head(hero->resId) : "");
    c("_N_canvas_playerframe")->setStyle(Color::StarHeadTab(hero ? hero->star : CardFrame::plainGrade));
    setShown("_N_canvas_cost", hero != nullptr);
    setText("_N_label_costnumber", hero ? std::to_string(hero->cost) : "");
    heroMarks::showElite(*c("_N_canvas_jingying"), hero ? hero->rank : 0);
    heroMarks::showClass(*c("_N_car"), hero ? hero->zhuanzhi : 0);
}
