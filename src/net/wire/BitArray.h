// A cursor over the bits of one byte, from the most significant down. A plain value.
// Asking for more bits than are left throws a range error and leaves the cursor as it was.
#pragma once

struct BitArray {
    explicit BitArray(unsigned byte) : byte(byte) {}

    unsigned getBits(unsigned size);
    void setBits(unsigned value, unsigned size); // into bits that are still zero

    bool hasRoomFor(unsigned size) const { return position <= 8 && size <= 8 - position; }

    unsigned byte;
    unsigned position = 0;
};
