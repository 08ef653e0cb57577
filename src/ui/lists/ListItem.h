// One item of a list: any value, with the identity by which a provider finds it again. Copies share the value.
// A pointer or a `Ref` is found by its address, a number or a text by being equal, any other record only by its copies.
#pragma once

#include "engine/base/Payload.h"

#include <memory>
#include <variant>
#include <vector>

class ListItem {
public:
    // A number, an enumerator or a text.
    template <class T>
    static constexpr bool isPlain =
        std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_convertible_v<T, std::string_view>;

    ListItem() = default; // no item
    template <class T>
        requires(!std::is_same_v<T, std::vector<ListItem>>)
    ListItem(const T& value) : ListItem(record(value)) { identifyBy(value); }

    // Equal to its own copies only, whatever it holds.
    static ListItem record(Payload value);

    // Found by another number, text or pointer than its own: by a record's id, say.
    template <class T, class Key>
    static ListItem keyed(const T& value, const Key& key) {
        ListItem item = record(value);
        item.identifyBy(key);
        return item;
    }

    explicit operator bool() const { return box != nullptr; }
    bool operator==(const ListItem& other) const { return identity == other.identity; }

    const Payload& data() const;
    std::string label() const { return data().toText(); }
    template <class T>
    const T& get() const {
        return data().get<T>();
    }

private:
    template <class Key>
    void identifyBy(const Key& key) {
        if constexpr (std::is_convertible_v<const Key&, std::string_view>)
            identity = std::string(key);
        else if constexpr (isPlain<Key>)
            identity = static_cast<double>(key);
        else if constexpr (std::is_pointer_v<Key>)
            identity = static_cast<const void*>(key);
        else if constexpr (requires { typename Key::element_type; })
            identity = static_cast<const void*>(key.get());
    }

    std::shared_ptr<const Payload> box;
    std::variant<const void*, double, std::string> identity;
};

using ListItems = std::vector<ListItem>;

// Numbers and texts that come in a list become new records each time, so they may repeat and are never found again.
template <class T>
ListItems toListItems(const std::vector<T>& values) {
    ListItems items;
    for (const T& value : values)
        items.push_back(ListItem::isPlain<T> ? ListItem::record(value) : ListItem(value));
    return items;
}
