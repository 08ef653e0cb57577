// The protocol's byte buffer: big-endian, written at its end and read from a position. It owns its bytes.
// Reading past the end, and writing a text that is too long, throw a range error.
#pragma once

#include "engine/base/Bytes.h"

#include <bit>

class CustomByteArray {
public:
    CustomByteArray() = default;
    explicit CustomByteArray(ByteView content) : storage(content.begin(), content.end()), length(content.size()) {}

    ByteView bytes() const { return {storage.data(), length}; }
    std::size_t bytesAvailable() const { return length - position; }
    void clear() { length = position = 0; }

    // From the zlib format, to at most `limit` bytes; reading then begins at the start. Throws when that fails.
    void uncompress(std::size_t limit);

    // Each keeps the low bits of the value.
    void writeByte(std::uint32_t value) { *extend(1) = static_cast<std::uint8_t>(value); }
    void writeShort(std::uint32_t value) {
        std::uint8_t* to = extend(2);
        to[0] = static_cast<std::uint8_t>(value >> 8);
        to[1] = static_cast<std::uint8_t>(value);
    }
    void writeInt(std::uint32_t value) {
        std::uint8_t* to = extend(4);
        to[0] = static_cast<std::uint8_t>(value >> 24);
        to[1] = static_cast<std::uint8_t>(value >> 16);
        to[2] = static_cast<std::uint8_t>(value >> 8);
        to[3] = static_cast<std::uint8_t>(value);
    }
    void writeFloat(float value) { writeInt(std::bit_cast<std::uint32_t>(value)); }
    void writeUTF(std::string_view text);
    void writeBytes(ByteView run);

    std::uint8_t readUnsignedByte() { return *take(1); }
    std::uint16_t readUnsignedShort() {
        const std::uint8_t* from = take(2);
        return static_cast<std::uint16_t>(from[0] << 8 | from[1]);
    }
    std::uint32_t readUnsignedInt() {
        const std::uint8_t* from = take(4);
        return std::uint32_t{from[0]} << 24 | from[1] << 16 | from[2] << 8 | from[3];
    }
    std::int8_t readByte() { return static_cast<std::int8_t>(readUnsignedByte()); }
    std::int16_t readShort() { return static_cast<std::int16_t>(readUnsignedShort()); }
    std::int32_t readInt() { return static_cast<std::int32_t>(readUnsignedInt()); }
    float readFloat() { return std::bit_cast<float>(readUnsignedInt()); }

    std::string readUTF(); // mended where a server has cut a name in the middle of a character
    ByteView readBytes(std::size_t count) { return {take(count), count}; } // looks into the buffer

private:
    std::uint8_t* extend(std::size_t count) {
        if (length + count > storage.size())
            makeRoom(count);
        length += count;
        return storage.data() + length - count;
    }
    const std::uint8_t* take(std::size_t count) {
        if (count > bytesAvailable())
            failAtEnd();
        position += count;
        return storage.data() + position - count;
    }
    void makeRoom(std::size_t count);
    [[noreturn]] static void failAtEnd();

    Bytes storage;
    std::size_t length = 0;
    std::size_t position = 0;
};
