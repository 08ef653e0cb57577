#include "core/fields/recordValues.h"

#include <stdexcept>

namespace {

void assignList(FieldRef list, const Value& value) {
    if (value.kind() != Value::Kind::Array)
        throw std::invalid_argument("a list cannot hold " + value.toJson());
    list.reset(value.array().size());
    std::size_t index = 0;
    for (const Value& element : value.array())
        assignValue(list.at(index++), element);
}

void assignRecord(FieldRef record, const Value& value) {
    if (value.kind() != Value::Kind::Object)
        throw std::invalid_argument(record.type().record().name + " cannot hold " + value.toJson());
    for (const auto& [name, member] : value.object()) {
        if (const auto field = record.find(name))
            assignValue(*field, member);
    }
}

Value listValue(FieldView list) {
    Value::Array elements;
    for (std::size_t i = 0; i < list.size(); ++i)
        elements.push_back(toValue(list.at(i)));
    return elements;
}

Value recordValue(FieldView record) {
    Value::Object members;
    for (const Field& field : record.fields())
        members.emplace_back(field.name, toValue(record.at(field)));
    return members;
}

} // namespace

void assignValue(FieldRef field, const Value& value) {
    if (value.isNull())
        return;
    switch (field.kind()) {
    case FieldKind::List: return assignList(field, value);
    case FieldKind::Record: return assignRecord(field, value);
    case FieldKind::String:
    case FieldKind::Text: return field.setText(value.toText());
    case FieldKind::Bool: return field.setNumber(value.toFlag());
    default: return field.setNumber(value.toNumber());
    }
}

Value toValue(FieldView field) {
    switch (field.kind()) {
    case FieldKind::List: return listValue(field);
    case FieldKind::Record: return recordValue(field);
    case FieldKind::String:
    case FieldKind::Text: return field.text();
    case FieldKind::Bool: return field.number() != 0;
    case FieldKind::Float:
    case FieldKind::Double: return field.number();
    default: return static_cast<std::int64_t>(field.number());
    }
}
