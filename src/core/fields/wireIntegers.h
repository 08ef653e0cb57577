// Whole numbers that say how many bits they take on the wire, as plain values. `value` may hold any number:
// only its low bits are sent.
#pragma once

#include <cstdint>
#include <string>

struct BaseInt {
    std::int32_t value;

    std::string toString() const { return std::to_string(value); }
    bool operator==(const BaseInt&) const = default;
};

struct Int8 : BaseInt {
    static constexpr int size = 8;
    constexpr Int8(std::int32_t value = 0) : BaseInt{value} {}

    constexpr int unsignedValue() const { return value >= 0 ? value : 256 + value; }
};

struct Int16 : BaseInt {
    static constexpr int size = 16;
    constexpr Int16(std::int32_t value = 0) : BaseInt{value} {}
};

struct Int32 : BaseInt {
    static constexpr int size = 32;
    constexpr Int32(std::int32_t value = 0) : BaseInt{value} {}
};

// Bit fields that follow each other share a byte. They are only ever received.
template <int Bits>
struct BitField : BaseInt {
    static constexpr int size = Bits;
    constexpr BitField(std::int32_t value) : BaseInt{value} {}
};

using Int4 = BitField<4>;
using Int2 = BitField<2>;
using Int1 = BitField<1>;
