// What is known at run time about a described type: `valueType<T>` for any kind of field, `recordType<T>()` for
// the fields of a record. Descriptions last for the whole run.
#pragma once

#include "core/fields/record.h"

#include <boost/describe/members.hpp>

#include <initializer_list>
#include <memory>
#include <typeinfo>

enum class FieldKind : std::uint8_t {
    Int8,
    Int16,
    Int32,
    Int4,
    Int2,
    Int1,
    Int,
    Unsigned,
    Float,
    Double,
    Bool,
    String, // std::string
    Text,
    List, // List<T> or std::vector<T>
    Record,
};

struct ValueType;

struct Field {
    std::string_view name;
    std::size_t offset; // from the start of the record
    const ValueType* type;
};

struct RecordType {
    std::string name;
    std::vector<Field> fields; // inherited ones included, in the order of their names' character codes

    const Field* find(std::string_view fieldName) const;
};

struct ListType {
    struct Contents {
        const void* first;
        std::size_t count;
        bool isSet;
    };

    const ValueType* element;
    Contents (*contents)(const void* list);
    void* (*reset)(void* list, std::size_t count); // to fresh elements; gives the first
};

struct ValueType {
    FieldKind kind;
    std::size_t size;
    const std::type_info* identity;
    const ListType* list = nullptr;

    // The rest is for records alone.
    void* (*construct)() = nullptr;
    void (*destroy)(void*) = nullptr;
    std::vector<Field> (*listFields)(const void* sample) = nullptr;

    std::shared_ptr<void> create() const; // with its initial values
    const RecordType& record() const;     // worked out at the first call

    // Each code module may hold its own description of one type.
    bool operator==(const ValueType& other) const { return *identity == *other.identity; }
};

namespace describing {

struct Member {
    const char* name;
    const void* address;
    const ValueType* type;
};

std::vector<Field> sortedFields(const void* sample, std::initializer_list<Member> members);

template <class T>
constexpr ValueType describe();

} // namespace describing

template <class T>
inline constexpr ValueType valueType = describing::describe<T>();

template <class T>
const RecordType& recordType() {
    return valueType<T>.record();
}

template <class T>
concept DescribedRecord = boost::describe::has_describe_members<T>::value;

namespace describing {

template <class T, template <class...> class Members, class... Described>
std::vector<Field> fieldsOf(const T* sample, Members<Described...>) {
    return sortedFields(sample, {Member{Described::name, &(sample->*Described::pointer),
                                        &valueType<std::remove_cvref_t<decltype(sample->*Described::pointer)>>}...});
}

template <class T>
std::vector<Field> listFields(const void* sample) {
    using namespace boost::describe;
    return fieldsOf(static_cast<const T*>(sample), describe_members<T, mod_public | mod_inherited>());
}

template <class L>
inline constexpr ListType listType{&valueType<typename L::value_type>,
                                   [](const void* address) -> ListType::Contents {
                                       const L& list = *static_cast<const L*>(address);
                                       if constexpr (requires { list.isSet(); })
                                           return {list.data(), list.size(), list.isSet()};
                                       else
                                           return {list.data(), list.size(), true};
                                   },
                                   [](void* address, std::size_t count) -> void* {
                                       L& list = *static_cast<L*>(address);
                                       if constexpr (requires { list.reset(count); })
                                           list.reset(count);
                                       else
                                           list = L(count);
                                       return list.data();
                                   }};

template <class T, class... Plain>
constexpr int indexAmong() {
    int index = 0;
    return ((std::is_same_v<T, Plain> || (++index, false)) || ...) ? index : -1;
}

template <class T>
constexpr ValueType describe() {
    // In the order of FieldKind.
    constexpr int plain =
        indexAmong<T, Int8, Int16, Int32, Int4, Int2, Int1, int, unsigned, float, double, bool, std::string, Text>();
    if constexpr (plain >= 0) {
        return {static_cast<FieldKind>(plain), sizeof(T), &typeid(T)};
    } else if constexpr (DescribedRecord<T>) {
        return {.kind = FieldKind::Record,
                .size = sizeof(T),
                .identity = &typeid(T),
                .construct = []() -> void* { return new T(); },
                .destroy = [](void* record) { delete static_cast<T*>(record); },
                .listFields = &listFields<T>};
    } else {
        static_assert(
            requires(T list) { list.data(); }, "neither a kind of field nor a described record");
        return {FieldKind::List, sizeof(T), &typeid(T), &listType<T>};
    }
}

} // namespace describing
