// A grid of emblems, three by three in view. It takes the place of its placeholder, and its screen holds it.
#pragma once

#include "emblems/cards/EmblemItem.h"
#include "ui/lists/SimpleList.h"

class EmblemList : public SimpleList<ItemRef, EmblemItem> {
public:
    explicit EmblemList(Ref<DisplayObject> placeholder = nullptr, int mode = 0)
        : SimpleList({.grid = {.row = 3, .col = 3, .rowSide = EmblemItem::HEIGHT, .colSide = EmblemItem::WIDTH},
                      .pageSize = 12,
                      .isTween = true,
                      .barGap = 0},
                     std::move(placeholder)),
          mode(mode) {}

    int mode; // the slot mode of the cells still to come

private:
    Ref<EmblemItem> fillCell(const ItemRef& item) override { return make<EmblemItem>(item, mode); }
};
