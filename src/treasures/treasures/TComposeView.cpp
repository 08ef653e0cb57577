/*
 * Lists the recipes that have at least one fragment and reports how many of them can be made now.
 * The page sets its own layout in the callback of loadClass, which names the layouts of the row
 * and its card. After that, fill rebuilds the whole list on each activation and on each change of
 * stock.
 */
#include "treasures/treasures/TComposeView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "growth/materials/composing.h"
#include "growth/materials/stockChanges.h"
#include "items/cards/EquipItem.h"
#include "items/treasures/TreasureMgr.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "treasures/treasures/treasureRules.h"

void TComposeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({TComposeItem::LAYOUT, EquipItem::layoutFile},
              {this, [this] { setUiRPath("yingling/yingling_cailiao.ui"); }});
}

void TComposeView::onInitView() {
    list = make<TComposeList>(
        QVLayout{.ItemWidth = 595, .ItemHeight = TComposeItem::rowHeight(), .PageSize = 4, .RowSpace = 10});
    replaceElement(list, q("_list"));
}

void TComposeView::listen(Listening& on) {
    listenToStock(on, {this, &TComposeView::fill});
    // Shows the award only; the rows change through listenToStock.
    on.notification(YLCommonEvent::MERC_STUFF_CP_SUCCESS, {this, [] { composing::showResult(AwardType::item); }});
}

void TComposeView::onActive() {
    ContentView::onActive();
    fill();
}

void TComposeView::fill() {
    const auto recipes = treasureRules::listedRecipes();
    setShown("nothing", recipes.empty());
    list->setItems(recipes);
    // The count covers complete recipes alone, so with five rows listed and two complete the tab
    // gets 2.
    GameDispatcher::sendNotify(
        MainStatusEvent::MAIN_TAB_MSG_CHANGE,
        TabCount{ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_COMPOSE, TreasureMgr::getInstance().countComposable()});
}
