// The long list or grid of the screens: only the items in and near its view have cells. Made by `make`.
//
//     using LetterList = QVList<int, LetterCell>; // the cell has `setInfo(item)` or is an `ItemCell`
//     list = make<LetterList>(QVLayout{.ItemWidth = 592, .ItemHeight = 84, .PageSize = 6, .RowSpace = 8});
//     replaceElement(list, q("_N_empty_list"));
//     list->onSelect({this, &MailPage::open});
//     list->setItems(model.letterIds());
//
// Cells are reused, so each draws its item completely. The end of a drag is no tap for anything in them.
#pragma once

#include "ui/lists/TypedList.h"
#include "ui/virtual/QVListBase.h"

#include <algorithm>
#include <functional>

template <class Item, class Cell>
class QVList : public TypedList<QVListBase, Item, Cell> {
    using Typed = TypedList<QVListBase, Item, Cell>;

public:
    using Provider = QVDataProvider<Item>;

    explicit QVList(const QVLayout& layout) : Typed(layout) {}

    Ref<Provider> DataProvider() const { return std::static_pointer_cast<Provider>(this->provider); }

    // Items equal to those on show are only drawn again: the cells and the scroll position stay. Null is ignored.
    // While something of what the player sees is among them, the list goes on where he is. Whoever shows another choice
    // of the same things, as after a filter, scrolls to the top himself.
    void setDataProvider(Ref<Provider> given) {
        if (!given)
            return;
        if constexpr (std::equality_comparable<Item>) {
            if (DataProvider() && DataProvider()->data == given->data)
                return this->showAgain();
            const bool goesOn = isStillSeen(given->data, std::identity());
            this->showProvider(std::move(given), goesOn);
        } else {
            this->showProvider(std::move(given));
        }
    }
    void setItems(std::vector<Item> given) { setDataProvider(make<Provider>(std::move(given))); }

    // Records given by value count as those on show while their keys are the same: `setItems(letters, &Letter::id)`.
    template <class KeyOf>
    void setItems(std::vector<Item> given, KeyOf keyOf) {
        if (!DataProvider() || !std::ranges::equal(DataProvider()->data, given, {}, keyOf, keyOf)) {
            const bool goesOn = isStillSeen(given, keyOf);
            return this->showProvider(make<Provider>(std::move(given)), goesOn);
        }
        DataProvider()->data = std::move(given);
        this->showAgain();
    }

    Ref<Cell> LastTouchedItem() const { return std::static_pointer_cast<Cell>(this->lastTouched.lock()); }
    std::vector<Ref<Cell>> GetVisibleItems(int Num) const { return Typed::typed(this->cellsInView(Num)); } // top first

private:
    template <class KeyOf>
    bool isStillSeen(const std::vector<Item>& given, KeyOf keyOf) const {
        return std::ranges::any_of(this->itemsInView(), [&](const Payload& seen) {
            return std::ranges::find(given, std::invoke(keyOf, seen.get<Item>()), keyOf) != given.end();
        });
    }
};
