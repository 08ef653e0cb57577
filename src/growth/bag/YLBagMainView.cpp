/*
 * Shows the three tabs of the hero bag, one page at a time. The chosen number is kept in
 * `YLCailiaoMgr::_curTab` and not in the window, so `showTab` first writes it there and then calls
 * `fill`, which reads it back to colour the labels, swap the pictures and show the matching page.
 * A change of stock leads to `refresh`.
 */
#include "growth/bag/YLBagMainView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "growth/bag/YLBagChipView.h"
#include "growth/bag/YLBagDecomposeView.h"
#include "growth/bag/YLBagElseView.h"
#include "growth/materials/composing.h"
#include "growth/materials/stockChanges.h"
#include "items/materials/YLCailiaoMgr.h"

namespace {

constexpr std::uint32_t chosenColor = 0xFFFF00, otherColor = 0xAAAAAA;

} // namespace

void YLBagMainView::init() {
    PopWindow::init();
    setUp({.key = PopKey::YINGLING_BAG,
           .layout = "yingling/yingling_bag.ui",
           .classes = {std::string(BagCell::LAYOUT)},
           .closeButton = "_N_canvas_close"});
}

void YLBagMainView::onInitView() {
    bitmap("_N_canvas_top")->load("Assets/singleTexture/contentbg/23.png");
    bindTouchEvent("_N_canvas_tujian", {this, [] { GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_TUJIAN); }});
    // The picture of a tab also takes its touches. The pages are added to the skin here, and
    // `fill` decides which of them is visible.
    tabs = {{YLCailiaoMgr::FRAGMENT_TAB, "_N_label_fragile", "_N_bitmap_fragile", skin()->add<YLBagChipView>()},
            {YLCailiaoMgr::HERO_TAB, "_N_label_yl", "_N_bitmap_yl", skin()->add<YLBagDecomposeView>()},
            {YLCailiaoMgr::OTHER_TAB, "_N_label_else", "_N_bitmap_else", skin()->add<YLBagElseView>()}};
    for (const Tab& tab : tabs)
        bindTouchEvent(tab.picture, {this, [this, number = tab.number] { showTab(number); }});
}

void YLBagMainView::listen(Listening& on) {
    listenToStock(on, {this, &YLBagMainView::refresh});
    on.notification(YLCommonEvent::MERC_STUFF_CP_SUCCESS, {this, [] { composing::showResult(); }});
}

void YLBagMainView::fill() {
    for (const Tab& tab : tabs) {
        const bool isChosen = tab.number == YLCailiaoMgr::getInstance()._curTab;
        t(tab.label)->setColor(isChosen ? chosenColor : otherColor);
        setTextureByName(tab.picture, isChosen ? "tujian_bn_choose" : "tujian_bn_nochoose");
        tab.page->setVisible(isChosen);
        // A hidden page is not updated. It catches up when its tab is chosen, since `showTab`
        // comes through here too.
        if (isChosen)
            tab.page->updateInfo();
    }
}

void YLBagMainView::showTab(int number) {
    YLCailiaoMgr::getInstance()._curTab = number;
    fill();
}
