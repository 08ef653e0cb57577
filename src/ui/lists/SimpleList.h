// The scrolling list or grid of the screens: fill its `data`, and it builds one cell a frame. Made by `make`; it holds
// its items and cells, and takes the place of its placeholder. Its scroll bar stands beside it, in its parent.
//
//     using LetterList = SimpleList<Ref<Letter>, LetterCell>; // the cell has `setData(item)`: see ItemCell.h
//     list = make<LetterList>(ListSetup{.grid = {.row = 6, .rowSide = 84, .colSide = 592, .rowGap = 8}, .isTween =
//     true},
//                             q("_N_empty_list"));
//     list->onSelect({this, &MailPage::open});
//     list->data().update(model.letters());
//
// Cells are positional: after `update` a cell may be given another item, so it draws each one completely. A button
// inside a cell asks `ScrollPanelHelp::onDrag(cell)` before it acts. Items that are `Ref`s to cells are their own
// cells.
#pragma once

#include "ui/lists/DataProviderOf.h"
#include "ui/lists/SimpleListBase.h"

#include <stdexcept>

template <class Item, class Cell = DisplayObject>
class SimpleList : public SimpleListBase {
public:
    explicit SimpleList(const ListSetup& setup = {}, Ref<DisplayObject> placeholder = nullptr)
        : SimpleListBase(make<DataProviderOf<Item>>(), setup, std::move(placeholder)) {}

    DataProviderOf<Item>& data() const { return static_cast<DataProviderOf<Item>&>(*provider); }

    // Listens to "select": a tap on a cell that doesn't end a drag.
    void onSelect(Handler<const Item&> handler) {
        addEventListener(SELECT, {this, [handler](Event& event) { handler(event.data.get<Item>()); }});
    }

    // The cells that are built so far, in order.
    std::vector<Ref<Cell>> getCells() const {
        std::vector<Ref<Cell>> cells;
        for (const Ref<DisplayObject>& cell : builtCells())
            cells.push_back(std::static_pointer_cast<Cell>(cell));
        return cells;
    }
    Ref<Cell> getCellAt(int index) const { // null when there is none
        return index >= 0 && index < cellCount() ? getCells()[index] : nullptr;
    }

    // The cells of the items with that value: `getCells(&Letter::id, 7)`. One that is next in line is built at once.
    template <class Field, class Value>
    std::vector<Ref<Cell>> getCells(Field field, const Value& value) {
        std::vector<Ref<Cell>> cells;
        for (int index = 0; index < length(); ++index)
            if (std::invoke(field, data().getItemAt(index)) == value)
                if (const Ref<DisplayObject> cell = cellOfItemAt(index))
                    cells.push_back(std::static_pointer_cast<Cell>(cell));
        return cells;
    }

protected:
    // A list whose cells need more than `make<Cell>()` and `setData(item)` overrides these.
    virtual Ref<Cell> fillCell([[maybe_unused]] const Item& item) {
        if constexpr (std::is_convertible_v<Item, Ref<Cell>>) {
            return item;
        } else if constexpr (std::is_default_constructible_v<Cell>) {
            const Ref<Cell> cell = make<Cell>();
            updateCell(*cell, item);
            return cell;
        } else {
            throw std::logic_error("This list must override fillCell");
        }
    }
    virtual void updateCell([[maybe_unused]] Cell& cell, [[maybe_unused]] const Item& item) {
        if constexpr (requires { cell.setData(item); })
            cell.setData(item);
    }
    virtual void unfillCell(Cell& cell) { cell.dispose(); }

private:
    Ref<DisplayObject> buildCell(const ListItem& item) final { return fillCell(item.get<Item>()); }
    void redrawCell(DisplayObject& cell, const ListItem& item) final {
        updateCell(static_cast<Cell&>(cell), item.get<Item>());
    }
    void releaseCell(DisplayObject& cell) final { unfillCell(static_cast<Cell&>(cell)); }
};
