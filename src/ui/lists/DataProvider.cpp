#include "ui/lists/DataProvider.h"

#include <pugixml.hpp>

#include <algorithm>
#include <map>
#include <stdexcept>

namespace {

void checkIndex(int index, int maximum) {
    if (index < 0 || index > maximum)
        throw std::out_of_range("DataProvider index (" + std::to_string(index) + ") is not in acceptable range (0 - " +
                                std::to_string(maximum) + ")");
}

bool holds(const ListItems& items, const ListItem& item) {
    return std::ranges::find(items, item) != items.end();
}

bool isElement(const pugi::xml_node& node) {
    return node.type() == pugi::node_element;
}

} // namespace

ListItems DataProvider::itemsOf(const pugi::xml_node& element) {
    ListItems records;
    for (const pugi::xml_node child : element.children()) {
        std::map<std::string, std::string> fields;
        for (const pugi::xml_attribute attribute : child.attributes())
            fields[attribute.name()] = attribute.value();
        for (const pugi::xml_node field : child.children())
            if (isElement(field) && !field.find_child(isElement))
                fields[field.name()] = field.text().get();
        records.push_back(ListItem::record(std::move(fields)));
    }
    return records;
}

ListItem DataProvider::getItemAt(int index) const {
    checkIndex(index, length() - 1);
    return items[index];
}

int DataProvider::getItemIndex(const ListItem& item) const {
    const auto found = std::ranges::find(items, item);
    return found == items.end() ? -1 : static_cast<int>(found - items.begin());
}

Ref<DataProvider> DataProvider::clone() const {
    return make<DataProvider>(items);
}

std::string DataProvider::toString() const {
    std::string text = "DataProvider [";
    for (int index = 0; index < length(); ++index)
        text += (index > 0 ? " , " : "") + items[index].label();
    return text + "]";
}

void DataProvider::update(ListItems wanted) {
    const auto held = share(this);
    for (int index = 0; index < length();) {
        if (holds(wanted, items[index]))
            ++index;
        else
            removeItemAt(index);
    }
    for (int index = 0; index < std::ssize(wanted); ++index)
        if (!holds(items, wanted[index]))
            addItemAt(wanted[index], index);
    if (items.size() != wanted.size())
        throw std::runtime_error("w t f ?");
    items = std::move(wanted);
    invalidate();
}

ListItems DataProvider::withoutRepeats(ListItems wanted) {
    for (auto item = wanted.begin(); item != wanted.end(); ++item)
        if (std::find(wanted.begin(), item, *item) != item)
            *item = ListItem::record(item->data());
    return wanted;
}

void DataProvider::addItemsAt(ListItems added, int index) {
    checkIndex(index, length());
    items.insert(items.begin() + index, added.begin(), added.end());
    announce(ListEvent::ItemAdd, std::move(added), index);
}

void DataProvider::merge(const ListItems& offered) {
    const int first = length();
    for (const ListItem& item : offered)
        if (!holds(items, item))
            items.push_back(item);
    announce(ListEvent::ItemAdd, ListItems(items.begin() + first, items.end()), length() > first ? first : -1);
}

ListItem DataProvider::removeItem(const ListItem& item) {
    const int index = getItemIndex(item);
    return index < 0 ? ListItem() : removeItemAt(index);
}

ListItem DataProvider::removeItemAt(int index) {
    ListItem removed = getItemAt(index);
    items.erase(items.begin() + index);
    announce(ListEvent::ItemRemove, {removed}, index);
    return removed;
}

ListItem DataProvider::replaceItem(ListItem newItem, const ListItem& oldItem) {
    const int index = getItemIndex(oldItem);
    return index < 0 ? ListItem() : replaceItemAt(std::move(newItem), index);
}

ListItem DataProvider::replaceItemAt(ListItem newItem, int index) {
    ListItem replaced = getItemAt(index);
    items[index] = newItem;
    announce(ListEvent::ItemDataChange, {std::move(newItem)}, index);
    return replaced;
}

void DataProvider::removeAll() {
    announce(ListEvent::ItemRemoveAll, std::exchange(items, ListItems()), 0);
}

void DataProvider::invalidate() {
    announce(ListEvent::ItemDataChange, items, 0);
}

void DataProvider::invalidateItem(const ListItem& item) {
    if (const int index = getItemIndex(item); index >= 0)
        invalidateItemAt(index);
}

void DataProvider::invalidateItemAt(int index) {
    announce(ListEvent::ItemInvalidata, {getItemAt(index)}, index);
}

void DataProvider::sort(const std::function<bool(const ListItem&, const ListItem&)>& before) {
    ListItems sorted = items; // a comparison that throws must not lose any
    std::ranges::stable_sort(sorted, before);
    items = std::move(sorted);
    announce(ListEvent::ItemSort, items, 0);
}

void DataProvider::announce(std::string_view type, ListItems concerned, int index) {
    dispatchEventWith(type, ListEvent{.items = std::move(concerned), .index = index});
}
