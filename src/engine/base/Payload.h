// The one value that an event carries: nothing, a flag, a number, a text or any copyable record. The event owns it.
// Types stay apart: `true` is not 1, and an unsigned number is not an int, except to `toInt`.
#pragma once

#include <any>
#include <string>
#include <string_view>
#include <type_traits>

class Payload {
public:
    Payload() = default;
    Payload(std::nullptr_t) {}

    // Every kind of text is kept as a std::string.
    template <class T>
        requires(!std::is_same_v<std::decay_t<T>, Payload>)
    Payload(T&& given) {
        if constexpr (std::is_convertible_v<T, std::string_view>)
            value = std::string(std::string_view(given));
        else
            value = std::forward<T>(given);
    }

    bool empty() const { return !value.has_value(); }

    // Null when the payload is of another type.
    template <class T>
    const T* find() const {
        return std::any_cast<T>(&value);
    }

    // Throws when the payload is of another type: sender and handler disagree.
    template <class T>
    const T& get() const {
        return std::any_cast<const T&>(value);
    }

    int toInt(int otherwise = 0) const; // of an int or an unsigned
    std::string toText() const;         // of a text, a flag or a number; else empty

private:
    std::any value;
};
