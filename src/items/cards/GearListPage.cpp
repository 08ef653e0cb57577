#include "items/cards/GearListPage.h"

#include "items/bag/ItemEvent.h"

void GearListPage::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(rowLayout, {this, [this] { setUiRPath(GearFilters::LAYOUT); }});
}

void GearListPage::onInitView() {
    filters.attach(*this, {this, &GearListPage::updateList});
}

void GearListPage::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &GearListPage::updateList});
}

void GearListPage::onActive() {
    ContentView::onActive();
    updateList();
}

void GearListPage::onDeactive() {
    filters.close();
    ContentView::onDeactive();
}
