// The items of a virtual list, shared between the list and whoever fills it. Made by `make`.
// The list takes a new length only when it is given a provider.
#pragma once

#include "engine/base/EventDispatcher.h"

#include <vector>

class QVDataProviderBase : public EventDispatcher {
public:
    static constexpr std::string_view EVENT_ADD_ITEM = "add_item", EVENT_CLEAR = "evt_clr";

    virtual int length() const = 0;
    virtual Payload itemAt(int index) const = 0;

    void removeAll() { dispatchEventWith(EVENT_CLEAR); } // the list lets its cells go; the items stay
};

template <class Item>
class QVDataProvider : public QVDataProviderBase {
public:
    explicit QVDataProvider(std::vector<Item> data) : data(std::move(data)) {}

    void AddItem(Item item) {
        data.push_back(std::move(item));
        dispatchEventWith(EVENT_ADD_ITEM);
    }

    int length() const override { return static_cast<int>(data.size()); }
    Payload itemAt(int index) const override { return data.at(index); }

    std::vector<Item> data;
};
