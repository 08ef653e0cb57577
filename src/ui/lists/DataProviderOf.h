// A provider whose items are all of one type: what `SimpleList::data` gives. See `ListItem` for how they are found.
// The operations that take no item (`length`, `removeItemAt`, `removeAll`, `invalidate`...) are the base's own.
#pragma once

#include "ui/lists/DataProvider.h"

template <class Item>
class DataProviderOf : public DataProvider {
public:
    using Items = std::vector<Item>;

    // Pointers and `Ref`s that were held before keep their cells. Items given by value are all new.
    void update(const Items& wanted) { DataProvider::update(toListItems(wanted)); }

    // Items given by value keep their cells by a key that doesn't repeat: `update(letters, &Letter::id)`.
    template <class KeyOf>
    void update(const Items& wanted, KeyOf keyOf) {
        ListItems keyed;
        for (const Item& item : wanted)
            keyed.push_back(ListItem::keyed(item, std::invoke(keyOf, item)));
        DataProvider::update(std::move(keyed));
    }

    Item getItemAt(int index) const { return DataProvider::getItemAt(index).template get<Item>(); }
    int getItemIndex(const Item& item) const { return DataProvider::getItemIndex(item); }
    Items toArray() const {
        Items all;
        for (int index = 0; index < length(); ++index)
            all.push_back(getItemAt(index));
        return all;
    }

    void addItem(const Item& item) { DataProvider::addItem(item); }
    void addItemAt(const Item& item, int index) { DataProvider::addItemAt(item, index); }
    void addItems(const Items& added) { DataProvider::addItems(toListItems(added)); }
    void addItemsAt(const Items& added, int index) { DataProvider::addItemsAt(toListItems(added), index); }
    void concat(const Items& added) { addItems(added); }
    void merge(const Items& offered) { DataProvider::merge(toListItems(offered)); }
    void removeItem(const Item& item) { DataProvider::removeItem(item); }
    void replaceItem(const Item& newItem, const Item& oldItem) { DataProvider::replaceItem(newItem, oldItem); }
    void replaceItemAt(const Item& newItem, int index) { DataProvider::replaceItemAt(newItem, index); }
    void invalidateItem(const Item& item) { DataProvider::invalidateItem(item); }

    template <class Before>
    void sort(Before before) {
        DataProvider::sort([&](const ListItem& a, const ListItem& b) { return before(a.get<Item>(), b.get<Item>()); });
    }
    template <class Field, class Before = std::less<>>
    void sortOn(Field field, Before before = {}) {
        sort([&](const Item& a, const Item& b) { return before(std::invoke(field, a), std::invoke(field, b)); });
    }
};
