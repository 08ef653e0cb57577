/*
 * Encodes a message as the body of a frame; a command that carries nothing gets an empty body.
 */
#include "net/Message.h"

#include "net/wire/FrameReader.h"
#include "net/wire/codec.h"

#include <stdexcept>

Message::Message(std::string text) : Message(new std::string(std::move(text)), valueType<std::string>) {}

// `destroy` remembers the real type, since a `void*` can't be deleted by itself.
Message::Message(void* made, const ValueType& type, void (*destroy)(void*)) : value(made, destroy), type(&type) {}

FieldView Message::view() const {
    if (!value)
        throw std::logic_error("the command carries nothing");
    return {value.get(), *type};
}

Bytes frameOf(int cmd, const Message& value) {
    const CustomByteArray body = value ? packageData(value.view()) : CustomByteArray();
    return makeFrame(cmd, body.bytes());
}
