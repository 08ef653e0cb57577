/*
 * Reads and writes bit fields in one byte, both through the same cursor, after checking the room
 * left.
 */
#include "net/wire/BitArray.h"

#include "core/tables/LanguageConfig.h"

#include <stdexcept>

namespace {

constexpr int readPastEndText = 1186;
constexpr int writePastEndText = 1187;

} // namespace

unsigned BitArray::getBits(unsigned size) {
    if (!hasRoomFor(size))
        throw std::range_error(LanguageConfig::Get(readPastEndText));
    // The mask drops the bits already read: 0xB4 at position 2, size 3, gives 0x2D0, then 0xD0,
    // then 6.
    const unsigned bits = ((byte << position) & 0xFF) >> (8 - size);
    position += size;
    return bits;
}

void BitArray::setBits(unsigned value, unsigned size) {
    if (!hasRoomFor(size))
        throw std::range_error(LanguageConfig::Get(writePastEndText));
    // Advanced first, so that the shift below counts the bits to the right of the field.
    position += size;
    // The value must fit in its size, or the addition carries into earlier fields.
    byte += value << (8 - position);
}
