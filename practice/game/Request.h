// One command as the client sent it. A plain value; its body is decoded when asked for.
// Decoding throws for a body that does not fit the type.
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/data/Value.h"

struct Request {
    int cmd = 0;
    Bytes body;

    // As a record or a bare value: `as<CCMD1203>()`, `as<Int8>()`.
    template <class T>
    T as() const {
        T value{};
        decodeInto(FieldRef::of(value));
        return value;
    }

    // By the record that the command map has for the command; null without one, or without a body.
    Value fields() const;

    bool operator==(const Request&) const = default;

private:
    void decodeInto(FieldRef value) const;
};
