/*
 * Shows one item with its name, text and owned number, and a button that closes the pop-up and
 * then acts. The base class does the filling and the wiring, while a subclass gives the layout,
 * the item id, the text and the action. One subclass finishes a hero's training with the item, the
 * other opens the page where it can be had.
 */
#include "skills/talents/popups/TalentItemView.h"

#include "core/assets/ColorImageMgr.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemEvent.h"
#include "items/bag/ItemManager.h"
#include "pages/ShowContentEvent.h"
#include "skills/talents/TalentController.h"
#include "tips/warn.h"

namespace {

constexpr int noHourglassText = 1717, hourglassText = 1718;

} // namespace

void TalentItemView::init() {
    PopWindow::init();
    setUp({.layout = layoutPath,
           .layer = PopLayer::tips,
           .veil = ColorImageMgr::ALPHA_BLACK_77,
           .closeButton = "_N_btn_traceclose"});
}

void TalentItemView::onInitView() {
    card = CardFrame(*this, {"_L_canvas_mcbg_1", "_L_bitmapex_goodicon", "_L_canvas_numbg", "_L_label_numtext"});
    bindTouchEvent("_N_btn_tracego", {this, [this] {
                                          // Closes first, so that a page or warning brought up by
                                          // `act` does not appear with this pop-up still open.
                                          close();
                                          act();
                                      }});
}

void TalentItemView::listen(Listening& on) {
    // Keeps the owned number current while the bag changes.
    on.notification(ItemEvent::ITEM_CHANGE, {this, &TalentItemView::refresh});
}

void TalentItemView::fill() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    // An item missing from the table leaves the labels and the card untouched.
    if (!item)
        return;
    setText("_N_label_tracename", item->name);
    t("_N_label_tracename")->setColor(Color::StarColor(item->quality));
    setText("_L_label_tracetext", describe(*item));
    setText("_N_label_num", std::to_string(owned()));
    card.showItem(*item);
    card.hideBadge();
}

int TalentItemView::owned() const {
    return ItemManager::getInstance().get_num_by_cfg_id(itemId);
}

TalentShowSpeedUpView::TalentShowSpeedUpView() : TalentItemView("skill/talent_acc.ui", talentRules::SPEED_UP_ITEM) {}

void TalentShowSpeedUpView::showInfo(int forMercId) {
    // Set before opening, since `act` sends the request for whichever hero is stored here.
    mercId = forMercId;
    open();
}

std::string TalentShowSpeedUpView::describe(const ItemCfg& item) const {
    return LanguageConfig::substitute(hourglassText, item.eat_exp);
}

void TalentShowSpeedUpView::act() {
    // The number is read at the tap, not taken from the label. The 1 passed on is `isUseSpeedUp`,
    // which is 0 by default.
    if (owned() > 0)
        TalentController::getInstance().toFinishNow(mercId, 1);
    else
        warn(noHourglassText);
}

TalentPropShowView::TalentPropShowView() : TalentItemView("skill/talent_itemtrace.ui", talentRules::SCROLL_ITEM) {}

std::string TalentPropShowView::describe(const ItemCfg& item) const {
    return item.describe;
}

void TalentPropShowView::act() {
    ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_CHANGE);
}
