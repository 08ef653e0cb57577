/*
 * Works out the fields of a record at run time. The first call of record builds a sample object,
 * has the offsets of its members measured and sorted by name, and stores the result under the
 * description's address for later calls.
 */
#include "core/fields/ValueType.h"

#include "engine/base/singleton.h"

#include <boost/core/demangle.hpp>

#include <algorithm>
#include <stdexcept>
#include <unordered_map>

const Field* RecordType::find(std::string_view fieldName) const {
    // A binary search, which relies on the order that sortedFields makes.
    const auto found = std::ranges::lower_bound(fields, fieldName, {}, &Field::name);
    return found != fields.end() && found->name == fieldName ? &*found : nullptr;
}

std::shared_ptr<void> ValueType::create() const {
    if (kind != FieldKind::Record)
        throw std::logic_error(boost::core::demangle(identity->name()) + " is not a record");
    return {construct(), destroy};
}

const RecordType& ValueType::record() const {
    // References handed out stay valid as the map grows, since unordered_map doesn't move its
    // elements.
    static auto& known = forever(new std::unordered_map<const ValueType*, RecordType>);
    if (const auto found = known.find(this); found != known.end())
        return found->second;

    // Offsets are differences between addresses, so a live object is needed.
    const std::shared_ptr<void> sample = create();
    return known[this] = {boost::core::demangle(identity->name()), listFields(sample.get())};
}

std::vector<Field> describing::sortedFields(const void* sample, std::initializer_list<Member> members) {
    std::vector<Field> fields;
    for (const Member& member : members) {
        const auto offset = static_cast<const char*>(member.address) - static_cast<const char*>(sample);
        fields.push_back({member.name, static_cast<std::size_t>(offset), member.type});
    }
    std::ranges::sort(fields, {}, &Field::name);
    return fields;
}
