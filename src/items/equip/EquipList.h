// A grid of items, four to a row, that keeps its scroll position when its items are replaced.
// Its screen holds it.
#pragma once

#include "items/cards/EquipItem.h"
#include "ui/virtual/QVList.h"

class EquipList : public QVList<ItemRef, EquipItem> {
public:
    EquipList()
        : QVList({.ItemWidth = EquipItem::WIDTH,
                  .ItemHeight = EquipItem::HEIGHT,
                  .PageSize = 12,
                  .Col = 4,
                  .RowSpace = 0,
                  .ColSpace = EquipItem::GAP}) {
        IsResetScrollPos = false;
    }
};
