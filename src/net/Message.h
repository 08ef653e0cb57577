// What a command carries: a record, a bare value (a whole number, a wire integer, a text) or nothing.
// Copies share the value. Pass a record by shared pointer where a later change should travel with a resend.
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/base/Bytes.h"

template <class T>
concept RecordOrNumber =
    DescribedRecord<T> || std::is_base_of_v<BaseInt, T> || std::is_same_v<T, int> || std::is_same_v<T, unsigned>;

class Message {
public:
    Message() = default;

    template <RecordOrNumber T>
    Message(T given) : Message(new T(std::move(given)), valueType<T>) {}

    template <DescribedRecord T>
    Message(std::shared_ptr<T> record) : value(std::move(record)), type(&valueType<T>) {}

    Message(std::string text);
    Message(std::string_view text) : Message(std::string(text)) {}
    Message(const char* text) : Message(std::string(text)) {}

    Message(std::shared_ptr<const void> value, const ValueType& type) : value(std::move(value)), type(&type) {}

    explicit operator bool() const { return value != nullptr; }
    FieldView view() const; // throws when there is nothing

    // Null when there is nothing, or something of another type.
    template <class T>
    const T* find() const {
        return static_cast<const T*>(addressAs(valueType<T>));
    }
    const void* addressAs(const ValueType& wanted) const { return value && *type == wanted ? value.get() : nullptr; }

private:
    template <class T>
    Message(T* made, const ValueType& type) : Message(made, type, [](void* owned) { delete static_cast<T*>(owned); }) {}
    Message(void* made, const ValueType& type, void (*destroy)(void*));

    std::shared_ptr<const void> value;
    const ValueType* type = nullptr;
};

struct Command {
    int cmd;
    Message value;
};

// The command as it travels. Throws when the value cannot be encoded.
Bytes frameOf(int cmd, const Message& value);
