/*
 * Switches the catalogue page between a list of all combos and the levels of one. Tapping a combo
 * opens its levels under a header that repeats it, and tapping the header goes back. `opened`
 * remembers the choice between updates.
 */
#include "village/combos/VillageComboView.h"

#include "ui/view/TouchEventCheck.h"
#include "village/VillageMgr.h"
#include "village/villageDisplay.h"

namespace {

constexpr double levelsBelowHeader = 100;

} // namespace

void VillageComboView::init() {
    ModuleBaseView::init();
    name = "comboPage";
    // The cells' layouts are loaded before the page's own, since onInitView creates a cell
    // directly for the header.
    loadClass({VillageComboBItem::LAYOUT, VillageComboSItem::LAYOUT},
              {this, [this] { setUiRPath("village/village_combo.ui"); }});
}

void VillageComboView::onInitView() {
    bitmap("_N_mainbg")->load(villageDisplay::pathOf(villageDisplay::Backdrop::list));
    const auto place = container("list_big");
    combos = place->add<VillageComboBList>(QVLayout{.ItemWidth = 568, .ItemHeight = 105, .PageSize = 6});
    combos->onSelect({this, &VillageComboView::showLevelsOf});
    header = place->add<VillageComboBItem>();
    header->addTouchListener({this, [this](TouchEvent& event) {
                                  if (TouchEventCheck::isRelease(event))
                                      showLevelsOf(nullptr);
                              }});
    levels = place->add<VillageComboSList>(QVLayout{.ItemWidth = 562, .ItemHeight = 80, .PageSize = 7});
    levels->setY(levelsBelowHeader);
    updateInfo();
}

void VillageComboView::updateInfo() {
    // The window may update this page before its layout is there; onInitView calls again once the
    // lists exist.
    if (!combos)
        return;
    std::vector<const VillageBuildComboVo*> highest;
    for (const auto& [id, group] : VillageMgr::getInstance().getComboArrArr())
        highest.push_back(&group.front());
    combos->setItems(std::move(highest));
    // Passing `opened` keeps the player's place when a refresh comes in.
    showLevelsOf(opened);
}

void VillageComboView::showLevelsOf(const VillageBuildComboVo* combo) {
    opened = combo;
    combos->setVisible(!combo);
    header->setVisible(combo);
    levels->setVisible(combo);
    setShown("listHint", !combo);
    setShown("levelHint", combo != nullptr);
    if (!combo)
        return;
    header->setData(combo);
    std::vector<const VillageBuildComboVo*> rows;
    // The dereference holds because `combo` comes from this same table, so its id has a group.
    for (const VillageBuildComboVo& row : *VillageMgr::getInstance().getComboArrByID(combo->id))
        rows.push_back(&row);
    levels->setItems(std::move(rows));
}
