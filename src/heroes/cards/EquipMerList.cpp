#include "heroes/cards/EquipMerList.h"

EquipMerList::EquipMerList(Ref<DisplayObject> placeholder)
    : SimpleList({.grid = {.row = 1, .col = 5, .rowSide = 111, .colSide = 101, .rowGap = 8, .colGap = 8},
                  .pageSize = 5,
                  .direction = ScrollDirection::horizontal,
                  .isTween = true,
                  .isShowScrollBar = false,
                  .barGap = 10},
                 std::move(placeholder)) {}

void EquipMerList::setHeroes(const std::vector<MercBaseInfo>& heroes) {
    data().update(heroes, &MercBaseInfo::mercId);
}
