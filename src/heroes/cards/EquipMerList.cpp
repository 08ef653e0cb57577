/*
 * Fills a scrolling row with heroes matched by their ids, and links its taps to the choice that
 * `YLSelectManager` keeps for the row's mode. A cell reads that choice only when it is drawn, so a
 * tap moves the tick no sooner than the next `setHeroes` or `showCandidates`.
 */
#include "heroes/cards/EquipMerList.h"

#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/pickerRules.h"

EquipMerList::EquipMerList(Ref<DisplayObject> placeholder, int mode)
    : EquipMerList(std::move(placeholder), mode,
                   {.row = 1, .col = 5, .rowSide = 111, .colSide = 101, .rowGap = 8, .colGap = 8}) {}

EquipMerList::EquipMerList(Ref<DisplayObject> placeholder, int mode, const GridArgs& grid)
    : SimpleList({.grid = grid,
                  .pageSize = 5,
                  .direction = ScrollDirection::horizontal,
                  .isTween = true,
                  .isShowScrollBar = false,
                  .barGap = 10},
                 std::move(placeholder)),
      selection(mode) {}

void EquipMerList::setHeroes(const std::vector<MercBaseInfo>& heroes) {
    data().update(heroes, &MercBaseInfo::mercId);
}

Ref<EquipMer> EquipMerList::cellOf(int mercId) {
    const std::vector<Ref<EquipMer>> cells = getCells(&MercBaseInfo::mercId, mercId);
    return cells.empty() ? nullptr : cells.front();
}

void EquipMerList::onChoice(const Handler<>& chosen) {
    onSelect({this, [this, chosen](const MercBaseInfo& hero) {
                  // The new choice replaces the old one before `chosen` runs, so the screen's
                  // handler already finds the tapped hero there. `selection` is read at the tap,
                  // not when the handler is bound.
                  YLSelectManager::getInstance().setSelectArr(selection, {hero.mercId});
                  chosen();
              }});
}

void EquipMerList::showCandidates() {
    setHeroes(pickerRules::rowWithCurrentHero(selection));
}
