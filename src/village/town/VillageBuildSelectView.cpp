/*
 * Lists the kinds of building to choose from. The list gets its items on opening, while fill
 * renews only the figures around it: the wood, the building count and the main level.
 */
#include "village/town/VillageBuildSelectView.h"

#include "core/display/PopKey.h"
#include "items/economy/EconomyManager.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

using namespace villageDisplay;

void VillageBuildSelectView::init() {
    PopWindow::init();
    setUp({.key = PopKey::VILLAGE_CHOOSE_BUILD,
           .layout = "village/village_lv0.ui",
           .classes = {std::string(VillageBuildSelectItem::LAYOUT)},
           .veil = Veil::night,
           .closeButton = "_N_btn_close"});
}

void VillageBuildSelectView::onInitView() {
    bitmap("_N_canvas_listtab")->load(pathOf(Backdrop::list));
    list = make<VillageBuildSelectList>(QVLayout{.ItemWidth = 530, .ItemHeight = 121, .PageSize = 5});
    replaceElement(list, q("lv0_list"));
}

void VillageBuildSelectView::listen(Listening& on) {
    on.notification(VillageInstance::DUN_INFO_CHANGE, {this, &VillageBuildSelectView::refresh});
}

void VillageBuildSelectView::onOpen() {
    const VillageMgr& model = VillageMgr::getInstance();
    std::vector<const VillageBuildCfg*> kinds = model.getFirstBuilds();
    // false sorts before true, so kinds at their limit go last, with each group ordered by type:
    // types 1, 2 and 3 with 1 at its limit come as 2, 3, 1.
    std::ranges::sort(kinds, {},
                      [&](const VillageBuildCfg* kind) { return std::pair(model.isAtItsLimit(*kind), kind->type); });
    list->setItems(std::move(kinds));
}

void VillageBuildSelectView::fill() {
    setText("_N_label_info2", std::to_string(EconomyManager::getInstance().economy().build_wood));
    showBuildingCount(*t("_N_label_buildnum"));
    // The cells have a label of the same name, so the search is kept to the header.
    t("_N_label_govlv", q("header"))->setText(std::to_string(VillageMgr::getInstance().getMainLv()));
}
