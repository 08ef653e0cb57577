// A record, or one value inside it, reached through its description: `FieldRef::of(row).find("price")->setNumber(5)`.
// It only points at the value. An operation that does not fit the value's kind throws.
#pragma once

#include "core/fields/ValueType.h"

#include <optional>

class FieldView {
public:
    FieldView(const void* address, const ValueType& type) : address_(address), type_(&type) {}

    template <class T>
    static FieldView of(const T& value) {
        return {&value, valueType<T>};
    }

    const void* address() const { return address_; }
    const ValueType& type() const { return *type_; }
    FieldKind kind() const { return type_->kind; }

    bool isNumber() const { return kind() < FieldKind::Bool; }
    bool isText() const { return kind() == FieldKind::String || kind() == FieldKind::Text; }
    bool isSet() const; // false only for an unset Text or List

    double number() const; // a flag is 0 or 1
    std::string_view text() const;

    std::size_t size() const; // of a list
    FieldView at(std::size_t index) const;

    const std::vector<Field>& fields() const { return type_->record().fields; }
    FieldView at(const Field& field) const { return {static_cast<const char*>(address_) + field.offset, *field.type}; }
    std::optional<FieldView> find(std::string_view name) const;

private:
    const void* address_;
    const ValueType* type_;
};

class FieldRef : public FieldView {
public:
    FieldRef(void* address, const ValueType& type) : FieldView(address, type) {}

    template <class T>
    static FieldRef of(T& value) {
        return {&value, valueType<T>};
    }

    void* address() const { return const_cast<void*>(FieldView::address()); }

    // Whole numbers are cut toward zero and wrapped into 32 bits; a flag is true unless given 0 or not-a-number.
    void setNumber(double number) const;
    void setText(std::string_view text) const;
    void reset(std::size_t count) const; // makes a list hold that many fresh elements

    FieldRef at(std::size_t index) const { return FieldRef(FieldView::at(index)); }
    FieldRef at(const Field& field) const { return FieldRef(FieldView::at(field)); }
    std::optional<FieldRef> find(std::string_view name) const;

private:
    explicit FieldRef(FieldView part) : FieldView(part) {}
};
