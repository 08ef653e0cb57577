// Unworn fairies in two columns, the best first. It takes the place of its placeholder, and its page holds it.
// `Cell` is a `FairyItem`, and is named "fairy" and the world id.
#pragma once

#include "items/equip/equipRules.h"
#include "treasures/cards/FairyItem.h"
#include "ui/lists/SimpleList.h"

template <class Cell>
class FairyGrid : public SimpleList<ItemRef, Cell> {
public:
    FairyGrid(Ref<DisplayObject> placeholder, int rowsInView, int mode)
        : SimpleList<ItemRef, Cell>(
              {.grid = {.row = rowsInView, .col = 2, .rowSide = Cell::HEIGHT, .colSide = Cell::WIDTH, .rowGap = -6},
               .pageSize = 12,
               .isTween = true,
               .barGap = 0},
              std::move(placeholder)),
          mode(mode) {}

    void setFairies(ItemList fairies) {
        this->data().update(equipRules::sorted(std::move(fairies)), &ItemBase::world_id);
    }

private:
    Ref<Cell> fillCell(const ItemRef& fairy) override {
        const auto cell = make<Cell>(nullptr, mode);
        updateCell(*cell, fairy);
        return cell;
    }
    void updateCell(Cell& cell, const ItemRef& fairy) override {
        cell.name = "fairy" + std::to_string(fairy->world_id);
        cell.setInfo(fairy);
    }

    int mode;
};

using FairyWearList = FairyGrid<FairyItem>;
