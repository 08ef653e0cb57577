/*
 * Lists the advised pieces through the filters of `GearListPage`, with rows and level ranges of
 * its own.
 */
#include "guide/handbook/RaidersEquipView.h"

#include "guide/handbook/adviceRules.h"
#include "heroes/roster/YLStartManager.h"

namespace {

constexpr QVLayout rows{.ItemWidth = 595, .ItemHeight = 124, .PageSize = 4};

} // namespace

void RaidersEquipView::onInitView() {
    GearListPage::onInitView();
    list = make<RaidersEquipList>(rows);
    // Has to come before the shift below, which starts from the place the list takes over from the
    // layout's element.
    replaceElement(list, q("_N_empty_list"));
    list->setPosition(list->x() - 2, list->y() - 12); // four of these rows are higher than the forge's
    for (int number = 1; number <= adviceRules::rangeCount; ++number)
        filters.setLevelsEntry(number, adviceRules::rangeCaption(number));
}

void RaidersEquipView::updateList() {
    // Read at each update, so that the range is worked out from the team's present level.
    const int teamLevel = YLStartManager::getInstance().getTeamAvgLv(MercBaseInfo::BATTLE_TEAM);
    list->setItems(adviceRules::listed(adviceRules::kindNamed(filters.slot()),
                                       adviceRules::rangeNamed(filters.levels(), teamLevel)));
}
