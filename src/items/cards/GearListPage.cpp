/*
 * Loads the row layout, then the page's own, and redraws the list on activation, on an item change
 * and on a new filter choice. What the list holds is left to updateList of the derived page.
 */
#include "items/cards/GearListPage.h"

#include "items/bag/ItemEvent.h"
#include "ui/virtual/QVListBase.h"

void GearListPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(rowLayout, {this, [this] { setUiRPath(GearFilters::LAYOUT); }});
}

void GearListPage::onInitView() {
    filters.attach(*this, {this, [this] {
                               // Only a new choice rewinds the lists.
                               for (const Ref<QVListBase>& list : getClassChildren<QVListBase>())
                                   list->scroller().ScrollToTop();
                               updateList();
                           }});
}

void GearListPage::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &GearListPage::updateList});
}

void GearListPage::onActive() {
    ContentView::onActive();
    updateList();
}

void GearListPage::onDeactive() {
    // Otherwise a menu left open would still be open when the page returns.
    filters.close();
    ContentView::onDeactive();
}
