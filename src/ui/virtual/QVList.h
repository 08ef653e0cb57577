// The long list or grid of the screens: only the items in and near its view have cells. Made by `make`.
//
//     using LetterList = QVList<int, LetterCell>; // the cell has `setInfo(item)`
//     list = make<LetterList>(QVLayout{.ItemWidth = 592, .ItemHeight = 84, .PageSize = 6, .RowSpace = 8});
//     replaceElement(list, q("_N_empty_list"));
//     list->onSelect({this, &MailPage::open});
//     list->setItems(model.letterIds());
//
// Cells are reused, so each draws its item completely. A button inside one asks `QVScroller::IsMoved()` before it acts.
#pragma once

#include "ui/virtual/QVListBase.h"

#include <concepts>
#include <stdexcept>

template <class Item, class Cell>
class QVList : public QVListBase {
public:
    using Provider = QVDataProvider<Item>;

    explicit QVList(const QVLayout& layout) : QVListBase(layout) {}

    Ref<Provider> DataProvider() const { return std::static_pointer_cast<Provider>(provider); }

    // Items equal to those on show are only drawn again: the cells and the scroll position stay.
    void setDataProvider(Ref<Provider> given) {
        if constexpr (std::equality_comparable<Item>)
            if (provider && DataProvider()->data == given->data)
                return redrawCells();
        showProvider(std::move(given));
    }
    void setItems(std::vector<Item> given) { setDataProvider(make<Provider>(std::move(given))); }

    // Listens to "select": a tap on a cell that doesn't end a drag.
    void onSelect(Handler<const Item&> handler) {
        addEventListener(SELECT, {this, [handler](Event& event) { handler(event.data.get<Item>()); }});
    }

protected:
    // A list whose cells need more than `make<Cell>()` and `setInfo(item)` overrides these.
    virtual Ref<Cell> fillCell([[maybe_unused]] const Item& item) {
        if constexpr (std::is_default_constructible_v<Cell>) {
            const Ref<Cell> cell = make<Cell>();
            updateCell(*cell, item);
            return cell;
        } else {
            throw std::logic_error("This list must override fillCell");
        }
    }
    virtual void updateCell([[maybe_unused]] Cell& cell, [[maybe_unused]] const Item& item) {
        if constexpr (requires { cell.setInfo(item); })
            cell.setInfo(item);
    }

private:
    Ref<DisplayObject> buildCell(const Payload& item) final { return fillCell(item.get<Item>()); }
    void redrawCell(DisplayObject& cell, const Payload& item) final {
        updateCell(static_cast<Cell&>(cell), item.get<Item>());
    }
};
