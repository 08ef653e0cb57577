/*
 * Shows the tower's floors, today's entries and the player's stars from what the models hold.
 * Becoming active draws all three at once; `askServer` requests the list and the count anew. The
 * replies change the model, and its notifications lead back to the same drawing methods through
 * `listen`. Those methods must therefore also cope with a model that has no answer yet.
 */
#include "races/tower/SignTowerView.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "pages/ShowContentEvent.h"
#include "races/tower/SignTowerController.h"
#include "races/tower/SignTowerManager.h"
#include "treasures/fairies/FairyMgr.h"

using namespace SignTowerEventDefine;

namespace {

constexpr int priceText = 1913, freeEntriesText = 1914;

} // namespace

void SignTowerView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's own skin is set only in the callback, after the cells' layout has been asked for,
    // since `onInitView` makes the list that uses it.
    loadClass({SignTowerItem::LAYOUT}, {this, [this] { setUiRPath("signTower/rune.ui"); }});
}

void SignTowerView::onInitView() {
    list = make<SignTowerList>(QVLayout{.ItemWidth = 595, .ItemHeight = 115, .PageSize = 4, .RowSpace = 0});
    replaceElement(list, q("_N_bitmap_list"));
    bindTouchEvent("_N_btn_tips", {this, [] { GameDispatcher::sendNotify(SHOW_TIPS_VIEW); }});
    bindTouchEvent("_N_btn_dh", {this, [] { ShowContentEvent::send(ContentType::TYPE_RUNE_STAR, PopKey::RUNE_STAR); }});
}

void SignTowerView::listen(Listening& on) {
    // The floors are drawn again for the entries too, because each cell's button depends on
    // whether today's count is known.
    for (const std::string_view change : {SIGNTOWER_LIST_CHANGE, SHOW_HASENTERTIMES_CHANGE})
        on.notification(change, {this, &SignTowerView::showFloors});
    on.notification(SHOW_HASENTERTIMES_CHANGE, {this, &SignTowerView::showEntries});
    on.notification(EconomyEvent::ECONOMY_CHANGE, {this, &SignTowerView::showStars});
}

void SignTowerView::onActive() {
    ContentView::onActive();
    showFloors();
    showEntries();
    showStars();
}

void SignTowerView::askServer() {
    SignTowerController::getInstance().toSignTowerList();
    SignTowerManager::getInstance().hasEnterTimes.askAnew(); // a fight may have used one
}

void SignTowerView::showFloors() {
    list->setItems(SignTowerManager::getInstance().signTowerList(),
                   [](const SCMD5300Info& floor) { return floor.a_passId.value; });
}

// Two labels serve both cases. With 2 free entries they show the free text and "2"; with none left
// and a price of 50, the price text and "50".
void SignTowerView::showEntries() {
    const int free = SignTowerManager::getInstance().freeEntriesLeft();
    const std::optional<int> price = SignTowerManager::getInstance().priceOfNextEntry();
    // `free` is also 0 while the count is unknown, so the price has to be tested as well. Both
    // come from the same count: once there is a price, 0 really means that none is left.
    setShown("_N_canvas_zs", price && free == 0);
    if (!price)
        return clearTxt(t("_N_label_jrhf"), t("_N_lbl_cost"));
    setText("_N_label_jrhf", LanguageConfig::Get(free > 0 ? freeEntriesText : priceText));
    setText("_N_lbl_cost", std::to_string(free > 0 ? free : *price));
}

void SignTowerView::showStars() {
    setText("_N_lbl_star_value", std::to_string(FairyMgr::getTypePoint(FairyInstance::FAIRY_CHANGE_TYPE_RUNE)));
}
