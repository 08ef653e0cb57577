#include "items/compose/EquipComposeView.h"

#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemEvent.h"
#include "items/compose/composeRules.h"

namespace {

constexpr QVLayout rows{.ItemWidth = 690, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5};

} // namespace

void EquipComposeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(EquipComposeItem::layoutFile, {this, [this] { setUiRPath(GearFilters::LAYOUT); }});
}

void EquipComposeView::onInitView() {
    list = make<EquipComposeList>(rows);
    replaceElement(list, q("_N_empty_list"));
    filters.attach(*this, {this, &EquipComposeView::updateList});
}

void EquipComposeView::updateList() {
    if (!list)
        return;
    const int teamLevel = YLStartManager::getInstance().getTeamAvgLv(MercBaseInfo::BATTLE_TEAM);
    list->setItems(composeRules::listed(composeRules::slotNamed(filters.slot()),
                                        composeRules::bandNamed(filters.levels(), teamLevel)));
}

void EquipComposeView::listen(Listening& on) {
    on.notification(ItemEvent::ITEM_CHANGE, {this, &EquipComposeView::updateList});
}

void EquipComposeView::onActive() {
    ContentView::onActive();
    updateList();
}

void EquipComposeView::onDeactive() {
    filters.close();
    ContentView::onDeactive();
}
