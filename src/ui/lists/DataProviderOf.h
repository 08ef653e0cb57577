// A provider whose items are all of one type: what `SimpleList::data` gives. A pointer, a `Ref`, a number
// or a text is found by being equal; a record only by a key: `removeItem(letter, &Letter::id)`.
// The operations that take no item (`length`, `removeItemAt`, `removeAll`, `invalidate`...) are the base's own.
#pragma once

#include "ui/lists/DataProvider.h"

template <class Key>
concept ListKey = ListItem::isPlain<Key> || std::is_pointer_v<Key> || requires {
    typename Key::element_type;
};

template <class KeyOf, class Item>
concept FindsItem = ListKey<std::remove_cvref_t<std::invoke_result_t<KeyOf, const Item&>>>;

template <class Item>
class DataProviderOf : public DataProvider {
public:
    using Items = std::vector<Item>;

    // Pointers and `Ref`s that were held before keep their cells, and numbers and texts get new ones. Of records, the
    // places keep theirs.
    void update(const Items& wanted) {
        if constexpr (ListKey<Item>)
            return DataProvider::update(withoutRepeats(toListItems(wanted)));
        ListItems all;
        for (const Item& item : wanted)
            all.push_back(ListItem::keyed(item, static_cast<int>(all.size())));
        DataProvider::update(std::move(all));
    }

    // Items given by value keep their cells by a key: `update(letters, &Letter::id)`. Where it repeats, the first does.
    template <class KeyOf>
    void update(const Items& wanted, KeyOf keyOf) {
        ListItems all;
        for (const Item& item : wanted)
            all.push_back(keyed(item, keyOf));
        DataProvider::update(withoutRepeats(std::move(all)));
    }

    Item getItemAt(int index) const { return DataProvider::getItemAt(index).template get<Item>(); }

    // -1 when it is not held; the operations below that look for an item then do nothing.
    template <FindsItem<Item> KeyOf = std::identity>
    int getItemIndex(const Item& item, KeyOf keyOf = {}) const {
        for (int index = 0; index < length(); ++index)
            if (std::invoke(keyOf, DataProvider::getItemAt(index).template get<Item>()) == std::invoke(keyOf, item))
                return index;
        return -1;
    }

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
    void replaceItemAt(const Item& newItem, int index) { DataProvider::replaceItemAt(newItem, index); }

    template <FindsItem<Item> KeyOf = std::identity>
    void merge(const Items& offered, KeyOf keyOf = {}) {
        for (const Item& item : offered)
            if (getItemIndex(item, keyOf) < 0)
                DataProvider::addItem(keyed(item, keyOf));
    }
    template <FindsItem<Item> KeyOf = std::identity>
    void removeItem(const Item& item, KeyOf keyOf = {}) {
        if (const int index = getItemIndex(item, keyOf); index >= 0)
            removeItemAt(index);
    }
    template <FindsItem<Item> KeyOf = std::identity>
    void replaceItem(const Item& newItem, const Item& oldItem, KeyOf keyOf = {}) {
        if (const int index = getItemIndex(oldItem, keyOf); index >= 0)
            DataProvider::replaceItemAt(keyed(newItem, keyOf), index);
    }
    // Redraws its cell. A record takes the place of the copy that the list has.
    template <FindsItem<Item> KeyOf = std::identity>
    void invalidateItem(const Item& item, KeyOf keyOf = {}) {
        if constexpr (!std::is_same_v<KeyOf, std::identity>)
            replaceItem(item, item, keyOf);
        else if (const int index = getItemIndex(item); index >= 0)
            invalidateItemAt(index);
    }

    template <class Before>
    void sort(Before before) {
        DataProvider::sort([&](const ListItem& a, const ListItem& b) { return before(a.get<Item>(), b.get<Item>()); });
    }
    template <class Field, class Before = std::less<>>
    void sortOn(Field field, Before before = {}) {
        sort([&](const Item& a, const Item& b) { return before(std::invoke(field, a), std::invoke(field, b)); });
    }

private:
    template <class KeyOf>
    static ListItem keyed(const Item& item, KeyOf keyOf) {
        return ListItem::keyed(item, std::invoke(keyOf, item));
    }
};
