/*
 * Fills the rows of both lending pages. showHero draws the part they share; after it the player's
 * own hero gets his battle values, tick and loan state, and a mate's hero gets the lender's name
 * and the two answer buttons. Whatever showItem switches on for one hero it switches off for
 * another, so nothing of an earlier hero stays in the cell.
 */
#include "guild/lending/lendingCells.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/YLStartManager.h"

namespace {

constexpr int helpsText = 1028, timeLeftText = 1370, fromText = 1373;

// Into the fragment "guild-hero". The pages list no hero without a template.
void showHero(BaseView& cell, const GuildMercVo& hero, bool underLendersName) {
    const MercInitCfgVo& kind = *hero.kind();
    cell.name = "hero" + std::to_string(hero.mercId);
    cell.c("_L_canvas_tab_1")->setStyle(Color::StarHeadTab(kind.star));
    cell.c("_L_car_bg")->setStyle(Color::StarRankTab(kind.star));
    cell.bitmap("_L_bitmapex_head")->load(heroPictures::head(kind.resId));
    cell.t("_L_label_name")->setColor(Color::StarColor(kind.star));
    cell.setText("_L_label_name", underLendersName ? hero.name : kind.name);
    cell.setText("_L_label_level", "Lv." + std::to_string(hero.lev));
    cell.setText("_L_label_cost_3", std::to_string(kind.cost));
    heroMarks::showStars(cell, kind.star, heroMarks::Unlit::hidden, {}, "_L_canvas_star");
    heroMarks::showClass(*cell.c("_L_caricon"), kind.zhuanzhi);
}

} // namespace

void GuildPCYBItem::onInitView() {
    setText("send_flag1", LanguageConfig::Get(helpsText));
    setText("send_flag2", LanguageConfig::Get(timeLeftText));
    ItemCell::onInitView();
}

void GuildPCYBItem::showItem(const HeroToLend& row) {
    const GuildMercVo& hero = row.hero;
    showHero(*this, hero, false);
    c("_row")->setStyle(row.selected ? "RowGold" : "Row");
    // There may be no values for the hero; the three fields are then blanked rather than left as
    // they were.
    const SCMD1501Info* values = YLStartManager::getInstance().getExInfoByMercId(hero.mercId);
    setText("_L_labe_atk", values ? std::to_string(values->h_att) : "");
    setText("_L_labe_def", values ? std::to_string(values->i_def) : "");
    setText("_L_labe_hp", values ? std::to_string(values->e_maxHp) : "");

    setShown("_gou", row.selected);
    setShown("_tickSlot", !hero.isHelp);
    setShown("send_flag", hero.isHelp);
    setText("send_flagname", hero.name);
    // The countdown must be stopped for a hero who is at home, or one started for an earlier hero
    // would go on in this cell.
    if (hero.isHelp)
        loanTime.start(t("send_flagtime"), hero.time);
    else
        loanTime.stop();
}

void GuildCKYBItem::onInitView() {
    setText("_L_label_bg_1", LanguageConfig::Get(fromText));
    setText("_L_label_bg_2", LanguageConfig::Get(timeLeftText));
    bindTouchEvent("_N_btn_accept", {this, [this] { answer(CCMD1164::ACCEPT); }});
    bindTouchEvent("_N_btn_reject", {this, [this] { answer(CCMD1164::REFUSE); }});
    ItemCell::onInitView();
}

void GuildCKYBItem::showItem(const GuildMercVo& hero) {
    // Whatever is not accepted counts as an offer: it gets the gold row and both buttons.
    const bool isOffer = hero.hasAcceptHelp != CCMD1164::ACCEPT;
    // A main hero goes under hero.name, the same name that the player label shows; others go under
    // their template's name.
    showHero(*this, hero, YLStartManager::getInstance().isMainHero(*hero.kind()));
    c("_row")->setStyle(isOffer ? "RowGold" : "Row");
    setText("_L_label_player", hero.name);
    setShown("_N_btn_accept", isOffer);
    setShown("_N_btn_reject", isOffer);
    setShown("_accepted", !isOffer);
    loanTime.start(t("_L_label_time"), hero.time);
}

// The answer carries the entry's id, not the mercId by which the page keys its list. The row
// itself stays as it is until the page is updated.
void GuildCKYBItem::answer(int acceptOrRefuse) {
    GuildController::getInstance().toAcceptOrRejectHelp(acceptOrRefuse, data()->id);
}
