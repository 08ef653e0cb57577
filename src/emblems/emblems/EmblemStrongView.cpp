/*
 * Shows the chosen emblem beside itself one level higher, with the price and the level limit, and
 * asks for the strengthening. EmblemGrowthPage supplies the chosen emblem to showDetails, and a
 * bag change to successText. The button only sends a request through EmblemCtrl; the new level is
 * seen when the bag changes.
 */
#include "emblems/emblems/EmblemStrongView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "emblems/emblems/EmblemCtrl.h"
#include "emblems/emblems/emblemRules.h"
#include "heroes/picker/YLSelectInstance.h"
#include "pages/rechargeQuestion.h"
#include "welfare/WelfareEvent.h"

namespace {

constexpr int priceText = 1512, strengthenText = 1513, strengthenedText = 1205;
constexpr int limitText = 759, starUpFirstText = 760, topLevelText = 761;

} // namespace

EmblemStrongView::EmblemStrongView()
    : EmblemGrowthPage({"emblem/emblem_qh.ui", EmblemInstance::EMBLEM_ITEM_STRONG,
                        YLSelectInstance::MERC_SELECT_EMBLEM_STRONG, &EmblemMgr::STRONG_ITEM, "_N_label_lvnum_"}) {}

void EmblemStrongView::onInitView() {
    EmblemGrowthPage::onInitView();
    pageControls::setCaptions(*this, {{"_N_label_need_money", priceText}, {"_N_btn_qh_1", strengthenText}});
    bindTouchEvent("_N_btn_qh_1", {this, &EmblemStrongView::strengthen});
    // update uses the panel unchecked, so it has to be made here, before the first update.
    setBonus.emplace(*this, SetBonusKind::emblems);
}

void EmblemStrongView::listen(Listening& on) {
    EmblemGrowthPage::listen(on);
    // Rereads the price and the discount mark, which would otherwise wait for the next change of
    // the bag or the roster.
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &EmblemStrongView::update});
}

void EmblemStrongView::update() {
    EmblemGrowthPage::update();
    // The bonus belongs to the whole team, so it is refreshed even when no emblem is chosen and
    // showDetails has nothing to show.
    setBonus->update();
}

void EmblemStrongView::showDetails(const ItemBase& emblem, const ItemCfg& row) {
    const auto columnOf = [&](const ItemBase& item) {
        return Column{&row, std::to_string(item.strong), std::to_string(valueOf(item))};
    };
    // A raised copy fills the second column, level 9 standing beside 10, while the bag's own item
    // stays untouched.
    ItemBase next = emblem;
    ++next.strong;
    // A value of 0 means that the tables have nothing for the next level, and the column stays
    // empty. The cap isn't asked here; showLimit tells of it.
    showColumns(columnOf(emblem), valueOf(next) > 0 ? columnOf(next) : Column{});
    setText("_N_label_expense_1", std::to_string(emblemRules::strengthenPrice(emblem)));
    setShown("_N_bitmap_discount", emblemRules::isDiscounted());
    showLimit(emblem);
}

void EmblemStrongView::showLimit(const ItemBase& emblem) {
    EmblemMgr& model = EmblemMgr::getInstance();
    const EmblemUpstarCfg* star = model.get_upstar_cfg(emblem.cfg_id);
    // Clears the line, or the limit of the emblem shown before would remain.
    if (!star)
        return setText("_N_label_need_lv", "");
    const bool mayGrow = emblem.strong < star->max_lv;
    // With a max_lv of 20, level 19 still gets the limit in green. Level 20 gets red words: to
    // star up first if next_id has a row, else that this is the top.
    const std::string words =
        mayGrow ? LanguageConfig::Get(limitText) + std::to_string(star->max_lv)
                : LanguageConfig::Get(model.get_upstar_cfg(star->next_id) ? starUpFirstText : topLevelText);
    pageControls::setColoured(*this, "_N_label_need_lv", words, mayGrow ? Color::COLOR_GREEN : Color::COLOR_RED);
}

// Only a higher level counts; a change of rank or star alone floats nothing here.
int EmblemStrongView::successText(const ItemBase& before, const ItemBase& after) const {
    return after.strong > before.strong ? strengthenedText : 0;
}

void EmblemStrongView::strengthen() {
    const ItemRef emblem = chosen();
    // The order matters. strengthenRefusal is handed null when nothing is chosen and must refuse
    // it, because the price and the request dereference the emblem. The gold comes last, so the
    // player isn't asked about it for an emblem that can't grow anyway.
    if (!refuses(emblemRules::strengthenRefusal(emblem.get())) && hasGoldOrAsks(emblemRules::strengthenPrice(*emblem)))
        EmblemCtrl::getInstance().do_qh(emblem->world_id);
}
