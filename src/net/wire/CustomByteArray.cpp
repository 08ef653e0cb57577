/*
 * Holds the buffer's larger operations: inflating, texts, runs and growth. The storage may be
 * larger than the content, whose end is the length.
 */
#include "net/wire/CustomByteArray.h"

#include "engine/data/compression.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <stdexcept>

void CustomByteArray::uncompress(std::size_t limit) {
    // Takes the whole content, including what was already read. A failure leaves the buffer
    // unchanged.
    std::optional<Bytes> inflated = compression::inflate(bytes(), limit);
    if (!inflated)
        throw std::range_error("the compressed data is damaged or too large");
    storage = std::move(*inflated);
    length = storage.size();
    position = 0;
}

void CustomByteArray::writeUTF(std::string_view text) {
    // The length goes out as 16 bits; checking first keeps a refused text from leaving a partial
    // field.
    if (text.size() > UINT16_MAX)
        throw std::range_error("a text is longer than 65,535 bytes");
    writeShort(static_cast<std::uint32_t>(text.size()));
    writeBytes(asBytes(text));
}

void CustomByteArray::writeBytes(ByteView run) {
    // Growing may move the storage, so the run must not look into this same buffer.
    std::ranges::copy(run, extend(run.size()));
}

std::string CustomByteArray::readUTF() {
    const ByteView run = readBytes(readUnsignedShort());
    const bool isAscii = std::ranges::all_of(run, [](std::uint8_t byte) { return byte < 0x80; });
    // Plain ASCII is already valid UTF-8 and skips the mending.
    return isAscii ? std::string(asText(run)) : utf::mended(asText(run));
}

void CustomByteArray::makeRoom(std::size_t count) {
    constexpr std::size_t firstSize = 64;
    // Doubling keeps repeated small writes cheap: 60 bytes held and 10 more give 140, while a
    // first single byte gives 64.
    storage.resize(std::max(2 * (length + count), firstSize));
}

void CustomByteArray::failAtEnd() {
    throw std::range_error("the data ends inside a field");
}
