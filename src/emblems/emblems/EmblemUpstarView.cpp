/*
 * Shows the chosen emblem beside the next of its chain, with both level caps, the material and the
 * level needed, and asks for the star. showDetails finds the successor through next_id in the star
 * table and values a copy that carries its id. The tick for buying missing material lives in
 * MaterialLine and is read when the button is touched. The outcome comes back as a bag change,
 * which successText recognises by the new table id.
 */
#include "emblems/emblems/EmblemUpstarView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "emblems/emblems/EmblemCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "pages/ShowContentEvent.h"

namespace {

constexpr int gradeText = 748, nextGradeText = 752, levelNeededText = 751, starredText = 1206;
constexpr int capText = 749, nextCapText = 753; // each has its ending under the next number

// For capText the line is text 749, the max_lv and text 750. Without a row it is empty, which
// clears the label.
std::string capLine(const EmblemUpstarCfg* star, int text) {
    return star ? LanguageConfig::Get(text) + std::to_string(star->max_lv) + LanguageConfig::Get(text + 1) : "";
}

} // namespace

EmblemUpstarView::EmblemUpstarView()
    : EmblemGrowthPage({"emblem/emblem_jinjie.ui", EmblemInstance::EMBLEM_ITEM_UPSTAR,
                        YLSelectInstance::MERC_SELECT_EMBLEM_UPSTAR, &EmblemMgr::UPSTAR_ITEM, "_N_label_jjnum_"}) {}

void EmblemUpstarView::onInitView() {
    EmblemGrowthPage::onInitView();
    pageControls::setCaptions(*this, {{"_N_label_jj_1", 1499},
                                      {"_N_label_jj_2", 1499},
                                      {"_N_label_expense_1", 1500},
                                      {"_N_label_autobuy_2", 1501},
                                      {"_N_label_autobuy_3", 1502},
                                      {"_N_btn_jj_1", 1503},
                                      {"_N_btn_jj_2", 1504}});
    // showDetails and starUp use it unchecked, so it must exist before either can run.
    material.emplace(*this, "_N_canvas_choose_bg3");
    bindTouchEvent("_N_btn_jj_1", {this, &EmblemUpstarView::starUp});
    bindTouchEvent("_N_btn_jj_2", {this, [] { ShowContentEvent::sendForKey(PopKey::HZ_COPY); }});
}

void EmblemUpstarView::showDetails(const ItemBase& emblem, const ItemCfg& row) {
    EmblemMgr& model = EmblemMgr::getInstance();
    const EmblemUpstarCfg* star = model.get_upstar_cfg(emblem.cfg_id);
    // Level and rank stay as they are, so the columns differ by the star alone. At level 20
    // without a rank, a row value of 10 followed by one of 15 shows 200 beside 300.
    ItemBase next = emblem;
    // An emblem without a star row gets 0, the same as the last of a chain, so both take one path
    // below.
    next.cfg_id = star ? star->next_id : 0;
    const ItemCfg* nextRow = ItemManager::getInstance().get_cfg(next.cfg_id);
    // Name and grade come from the item table, the value from the emblem table. Each is tested by
    // itself and left empty if its row is missing.
    showColumns({&row, std::to_string(row.quality) + LanguageConfig::Get(gradeText), std::to_string(valueOf(emblem))},
                {nextRow, nextRow ? std::to_string(nextRow->quality) + LanguageConfig::Get(nextGradeText) : "",
                 valueOf(next) > 0 ? std::to_string(valueOf(next)) : ""});
    setText("_N_label_qhlv_1", capLine(star, capText));
    setText("_N_label_qhlv_2", capLine(model.get_upstar_cfg(next.cfg_id), nextCapText));

    setShown("_terms", star != nullptr);
    // The terms are hidden by now and the caps already cleared, so nothing of the previous emblem
    // is left.
    if (!star)
        return;
    material->show(emblemRules::materialFor(*star));
    // The needed level itself is enough: 20/20 is green, 19/20 red.
    pageControls::setColoured(*this, "_N_label_qhlv_3",
                              LanguageConfig::Get(levelNeededText) + std::to_string(emblem.strong) + "/" +
                                  std::to_string(star->need_lv),
                              emblem.strong < star->need_lv ? Color::COLOR_RED : Color::COLOR_GREEN);
}

int EmblemUpstarView::successText(const ItemBase& before, const ItemBase& after) const {
    return after.cfg_id != before.cfg_id ? starredText : 0;
}

void EmblemUpstarView::starUp() {
    const ItemRef emblem = chosen();
    // The same tick goes to the check and to the request, so that both judge missing material
    // alike. The check gets null when nothing is chosen and has to refuse it before the emblem is
    // dereferenced.
    if (!refuses(emblemRules::upstarRefusal(emblem.get(), material->buysMissing())))
        EmblemCtrl::getInstance().do_upstar(emblem->world_id, material->buysMissing());
}
