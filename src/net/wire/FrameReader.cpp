/*
 * `makeFrame` writes a whole frame at once, while `FrameReader` collects the arriving bytes and
 * hands out one packet for each successful call of `next`. `next` only moves `start` past the
 * packet; the following `append` erases the used bytes.
 */
#include "net/wire/FrameReader.h"

#include <stdexcept>
#include <string>

namespace {

constexpr std::size_t lengthSize = 2;
constexpr std::size_t commandSize = 2;

// High byte first: 0x01 0x02 gives 258. Callers check that both bytes are there.
int shortAt(const Bytes& stream, std::size_t at) {
    return stream[at] << 8 | stream[at + 1];
}

} // namespace

Bytes makeFrame(int cmd, ByteView body) {
    // The count includes the command number, so a body can have at most 65,533 bytes.
    const std::size_t length = commandSize + body.size();
    if (cmd < 0 || cmd > UINT16_MAX || length > UINT16_MAX)
        throw std::range_error("command " + std::to_string(cmd) + " with " + std::to_string(body.size()) +
                               " bytes does not fit into a frame");
    CustomByteArray frame;
    frame.writeShort(static_cast<std::uint32_t>(length));
    frame.writeShort(cmd);
    frame.writeBytes(body);
    return {frame.bytes().begin(), frame.bytes().end()};
}

void FrameReader::append(ByteView bytes) {
    stream.erase(stream.begin(), stream.begin() + static_cast<std::ptrdiff_t>(start));
    start = 0;
    stream.insert(stream.end(), bytes.begin(), bytes.end());
}

void FrameReader::reset() {
    stream.clear();
    start = 0;
}

std::optional<Packet> FrameReader::next() {
    const std::optional<std::size_t> length = nextLength();
    // A count of 0 or 1 would wrap the subtraction for the body below, so a broken frame is not
    // cut. It stays in front until `reset`.
    if (!length || broken() || stream.size() - start < lengthSize + *length)
        return std::nullopt;
    const std::size_t commandAt = start + lengthSize;
    start = commandAt + *length;
    const ByteView body = ByteView(stream).subspan(commandAt + commandSize, *length - commandSize);
    return Packet{shortAt(stream, commandAt), CustomByteArray(body)};
}

bool FrameReader::broken() const {
    return nextLength().value_or(commandSize) < commandSize;
}

std::optional<std::size_t> FrameReader::nextLength() const {
    if (stream.size() - start < lengthSize)
        return std::nullopt;
    return shortAt(stream, start);
}
