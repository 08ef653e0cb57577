// Cuts a byte stream into packets, however it arrives; one for each link. A frame is a 16-bit count of the bytes
// that follow, the 16-bit command number and the body.
#pragma once

#include "net/wire/CustomByteArray.h"

#include <optional>

struct Packet {
    int cmd;
    CustomByteArray body;
};

// Throws a range error for a number or a body that does not fit its 16-bit field.
Bytes makeFrame(int cmd, ByteView body);

class FrameReader {
public:
    void append(ByteView bytes);
    void reset();

    std::optional<Packet> next(); // nothing until the packet's last byte is there
    bool broken() const;          // the next frame is too short for its own command number

private:
    std::optional<std::size_t> nextLength() const;

    Bytes stream;
    std::size_t start = 0;
};
