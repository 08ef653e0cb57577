// The scrolling list or grid of the screens: fill its `data`, and it builds one cell a frame. Made by `make`; it holds
// its items and cells, and takes the place of its placeholder. Its scroll bar stands beside it, in its parent.
//
//     using LetterList = SimpleList<Ref<Letter>, LetterCell>; // the cell has `setData(item)`: see ItemCell.h
//     const GridArgs grid{.row = 6, .rowSide = 84, .colSide = 592, .rowGap = 8};
//     list = make<LetterList>(ListSetup{.grid = grid, .isTween = true}, q("_N_empty_list"));
//     list->onSelect({this, &MailPage::open});
//     list->data().update(model.letters());
//
// Cells are positional: after `update` a cell may be given another item, so it draws each one completely. The release
// that ends a drag is no tap for anything in a cell. Items that are `Ref`s to cells are their own
// cells, and keep the order in which they came.
#pragma once

#include "ui/lists/DataProviderOf.h"
#include "ui/lists/SimpleListBase.h"
#include "ui/lists/TypedList.h"

template <class Item, class Cell = DisplayObject>
class SimpleList : public TypedList<SimpleListBase, Item, Cell> {
    using Typed = TypedList<SimpleListBase, Item, Cell>;

public:
    explicit SimpleList(const ListSetup& setup = {}, Ref<DisplayObject> placeholder = nullptr)
        : Typed(make<DataProviderOf<Item>>(), setup, std::move(placeholder)) {}

    DataProviderOf<Item>& data() const { return static_cast<DataProviderOf<Item>&>(*this->provider); }

    // The cells that are built so far, in order.
    std::vector<Ref<Cell>> getCells() const { return Typed::typed(this->builtCells()); }
    Ref<Cell> getCellAt(int index) const { // null when there is none
        return index >= 0 && index < this->cellCount() ? getCells()[index] : nullptr;
    }

    // The cells of the items with that value: `getCells(&Letter::id, 7)`. One that is next in line is built at once.
    template <class Field, class Value>
    std::vector<Ref<Cell>> getCells(Field field, const Value& value) {
        std::vector<Ref<Cell>> cells;
        for (int index = 0; index < data().length(); ++index)
            if (std::invoke(field, data().getItemAt(index)) == value)
                if (const Ref<DisplayObject> cell = this->cellOfItemAt(index))
                    cells.push_back(std::static_pointer_cast<Cell>(cell));
        return cells;
    }

protected:
    Ref<Cell> fillCell(const Item& item) override {
        if constexpr (std::is_convertible_v<Item, Ref<Cell>>)
            return item;
        else
            return Typed::fillCell(item);
    }
    virtual void unfillCell(Cell& cell) { cell.dispose(); }

private:
    void releaseCell(DisplayObject& cell) final { unfillCell(static_cast<Cell&>(cell)); }
};
