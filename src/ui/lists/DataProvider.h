// The ordered items behind a list. Each change is announced as a `ListEvent` before the call returns.
// Made by `make` and shared with its list. An index out of range is an error that changes nothing.
#pragma once

#include "engine/base/EventDispatcher.h"
#include "ui/lists/ListEvent.h"

#include <functional>

namespace pugi {
class xml_node;
}

class DataProvider : public EventDispatcher {
public:
    explicit DataProvider(ListItems items = {}) : items(std::move(items)) {}

    // One `std::map<std::string, std::string>` for each child: its attributes, and its children that hold only text.
    static ListItems itemsOf(const pugi::xml_node& element);

    int length() const { return static_cast<int>(items.size()); }
    ListItem getItemAt(int index) const;
    int getItemIndex(const ListItem& item) const; // -1 when it is not held
    ListItems toArray() const { return items; }
    Ref<DataProvider> clone() const;
    std::string toString() const;

    // Makes the items equal to these, which must not repeat: removes, adds, then has everything redrawn.
    void update(ListItems wanted);

    void addItem(ListItem item) { addItemAt(std::move(item), length()); }
    void addItemAt(ListItem item, int index) { addItemsAt({std::move(item)}, index); }
    void addItems(ListItems added) { addItemsAt(std::move(added), length()); }
    void addItemsAt(ListItems added, int index);
    void concat(ListItems added) { addItems(std::move(added)); }
    void merge(const ListItems& offered); // appends those that are not held

    // These give the item that has gone: none, and no event, for one that was not held.
    ListItem removeItem(const ListItem& item);
    ListItem removeItemAt(int index);
    ListItem replaceItem(ListItem newItem, const ListItem& oldItem);
    ListItem replaceItemAt(ListItem newItem, int index);
    void removeAll();

    // Have cells redrawn.
    void invalidate();
    void invalidateItem(const ListItem& item);
    void invalidateItemAt(int index);

    // Equal items keep their order. A `SimpleList` shows the new order only after `invalidate`.
    void sort(const std::function<bool(const ListItem&, const ListItem&)>& before);

protected:
    static ListItems withoutRepeats(ListItems wanted); // an item that comes again becomes a record of its own

private:
    void announce(std::string_view type, ListItems concerned, int index);

    ListItems items;
};
