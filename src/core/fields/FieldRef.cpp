/*
 * Reads and writes values known only by an address and a ValueType. The kind decides which C++
 * type the address is cast to. find and at step from a record or list to one part of it and give a
 * new view of the same memory, so a write through a FieldRef changes the record itself, which must
 * outlive the reference.
 */
#include "core/fields/FieldRef.h"

#include "engine/base/numbers.h"

#include <cmath>
#include <limits>
#include <stdexcept>

namespace {

// Nothing is checked here: a caller must have made sure that the kind matches T.
template <class T>
const T& as(const FieldView& value) {
    return *static_cast<const T*>(value.address());
}

template <class T>
T& as(const FieldRef& value) {
    return *static_cast<T*>(value.address());
}

[[noreturn]] void failAsNo(const std::string& wanted) {
    throw std::invalid_argument("the field is no " + wanted);
}

const ListType& listTypeOf(const FieldView& value) {
    if (value.kind() != FieldKind::List)
        failAsNo("list");
    return *value.type().list;
}

// Casting a double beyond float's range is undefined, so such numbers become infinity of the same
// sign. Not-a-number fails the comparison and passes through.
float toFloat(double number) {
    if (std::abs(number) > std::numeric_limits<float>::max())
        return std::numeric_limits<float>::infinity() * (number < 0 ? -1.0f : 1.0f);
    return static_cast<float>(number);
}

} // namespace

bool FieldView::isSet() const {
    if (kind() == FieldKind::List)
        return type_->list->contents(address_).isSet;
    return kind() != FieldKind::Text || as<Text>(*this).isSet();
}

double FieldView::number() const {
    switch (kind()) {
    case FieldKind::Int: return as<int>(*this);
    case FieldKind::Unsigned: return as<unsigned>(*this);
    case FieldKind::Float: return as<float>(*this);
    case FieldKind::Double: return as<double>(*this);
    case FieldKind::Bool: return as<bool>(*this);
    default:
        if (!isNumber())
            failAsNo("number");
        // The kinds without a case of their own are read through BaseInt, which must therefore lie
        // at the very start of each of them.
        return as<BaseInt>(*this).value;
    }
}

// The view looks into the record's own string and holds only until that changes.
std::string_view FieldView::text() const {
    if (!isText())
        failAsNo("text");
    return kind() == FieldKind::Text ? as<Text>(*this) : as<std::string>(*this);
}

std::size_t FieldView::size() const {
    return listTypeOf(*this).contents(address_).count;
}

FieldView FieldView::at(std::size_t index) const {
    const ListType& list = listTypeOf(*this);
    const ListType::Contents contents = list.contents(address_);
    if (index >= contents.count)
        throw std::out_of_range("the list has no element " + std::to_string(index));
    // The element type is unknown here, so the step is counted in bytes: index 2 with elements of
    // 4 bytes lies 8 bytes on.
    return {static_cast<const char*>(contents.first) + index * list.element->size, *list.element};
}

std::optional<FieldView> FieldView::find(std::string_view name) const {
    const Field* field = type_->record().find(name);
    return field ? std::optional(at(*field)) : std::nullopt;
}

// 4294967301.7 given to an int is cut and wrapped to 5.
void FieldRef::setNumber(double number) const {
    switch (kind()) {
    case FieldKind::Int: as<int>(*this) = toInt32(number); break;
    case FieldKind::Unsigned: as<unsigned>(*this) = toUint32(number); break;
    case FieldKind::Float: as<float>(*this) = toFloat(number); break;
    case FieldKind::Double: as<double>(*this) = number; break;
    // Not-a-number differs from 0 as well, so it needs its own test.
    case FieldKind::Bool: as<bool>(*this) = number != 0 && !std::isnan(number); break;
    default:
        if (!isNumber())
            failAsNo("number");
        as<BaseInt>(*this).value = toInt32(number);
    }
}

void FieldRef::setText(std::string_view text) const {
    if (kind() == FieldKind::Text)
        as<Text>(*this).set(text);
    else if (kind() == FieldKind::String)
        as<std::string>(*this) = text;
    else
        failAsNo("text");
}

// The old elements are destroyed, so references to them must be fetched again with `at`.
void FieldRef::reset(std::size_t count) const {
    listTypeOf(*this).reset(address(), count);
}

std::optional<FieldRef> FieldRef::find(std::string_view name) const {
    const Field* field = type().record().find(name);
    return field ? std::optional(at(*field)) : std::nullopt;
}
