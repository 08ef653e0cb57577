/*
 * Decodes a command's body into a record, whose type is either the caller's choice or the one that
 * the command map has for the command.
 */
#include "practice/game/Request.h"

#include "net/CommandMap.h"
#include "net/wire/codec.h"
#include "practice/game/recordValues.h"

Value Request::fields() const {
    const ValueType* type = CommandMap::getInstance().sentType(cmd);
    if (!type || body.empty())
        return {};
    // Owns the memory that both the decoding and the conversion below refer to.
    const std::shared_ptr<void> record = type->create();
    decodeInto({record.get(), *type});
    return toValue(FieldView(record.get(), *type));
}

void Request::decodeInto(FieldRef value) const {
    CustomByteArray buffer(body);
    mappingObject(value, buffer);
}
