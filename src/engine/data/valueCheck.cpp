// The library's own verifier limits only how many vectors it visits, so a small file can keep it busy for minutes.
#include "engine/data/valueCheck.h"

#include "engine/data/Value.h"

#include <flatbuffers/flexbuffers.h>

#include <algorithm>
#include <bit>
#include <cstdint>

namespace {

constexpr std::size_t growth = 32;             // a sound file's densest part, two bytes an element, grows 20 times
constexpr int mostDepth = 2 * Value::maxDepth; // a dictionary takes two levels

// Places count from the first byte. A slot holds a small value itself, or the distance back to a larger one's start,
// before which stands its length. Each function is given only slots that lie inside the bytes.
class Check {
public:
    Check(ByteView bytes, std::size_t memory) : bytes(bytes), budget(std::min(bytes.size() * growth, memory)) {}

    // The last two bytes are the root's type and the width of its slot.
    bool root() {
        if (bytes.size() < 3 || bytes.size() >= FLATBUFFERS_MAX_BUFFER_SIZE)
            return false;
        const std::size_t typePlace = bytes.size() - 2, width = bytes.back();
        return isWidth(width) && followsANumber(typePlace, width) &&
               value(typePlace - width, width, bytes[typePlace], 0);
    }

private:
    struct Run {
        std::size_t start, count, width;

        std::size_t slot(std::size_t index) const { return start + index * width; }
    };

    static bool isWidth(std::size_t width) { return width <= 8 && std::has_single_bit(width); }
    static bool followsANumber(std::size_t place, std::size_t width) {
        return place >= width && (place & (width - 1)) == 0;
    }
    static bool liesInItsSlot(int type) {
        using namespace flexbuffers;
        return type == FBT_INT || type == FBT_FLOAT || type == FBT_BOOL || type == FBT_NULL;
    }

    std::uint64_t number(std::size_t slot, std::size_t width) const {
        return flexbuffers::ReadUInt64(&bytes[slot], static_cast<std::uint8_t>(width));
    }

    bool spend(std::size_t memory) {
        if (memory > budget)
            return false;
        budget -= memory;
        return true;
    }

    // What the slot points at, if that has room for `room` bytes for each of its elements.
    std::optional<Run> runAt(std::size_t slot, std::size_t slotWidth, std::size_t width, std::size_t room) const {
        const std::uint64_t distance = number(slot, slotWidth);
        if (distance > slot || !followsANumber(slot - distance, width))
            return std::nullopt;
        const std::size_t start = slot - distance;
        const std::uint64_t count = number(start - width, width);
        if (count > bytes.size() || count * room > bytes.size() - start)
            return std::nullopt;
        return Run{start, static_cast<std::size_t>(count), width};
    }

    bool value(std::size_t slot, std::size_t slotWidth, std::uint8_t packedType, int depth) {
        const int type = packedType >> 2;
        const std::size_t width = std::size_t{1} << (packedType & 3);
        if (type == flexbuffers::FBT_STRING) {
            const auto letters = runAt(slot, slotWidth, width, 1);
            return letters && spend(letters->count);
        }
        if (type == flexbuffers::FBT_VECTOR_INT) {
            const auto ids = runAt(slot, slotWidth, width, width);
            return ids && spend(ids->count * sizeof(Value));
        }
        if (type == flexbuffers::FBT_VECTOR || type == flexbuffers::FBT_MAP) {
            const auto run = runAt(slot, slotWidth, width, width + 1);
            return run && depth < mostDepth && elements(*run, depth + 1) &&
                   (type != flexbuffers::FBT_MAP || keys(*run));
        }
        return liesInItsSlot(type);
    }

    // Their types follow their slots, a byte each.
    bool elements(const Run& run, int depth) {
        if (!spend(run.count * sizeof(Value)))
            return false;
        const ByteView types = bytes.subspan(run.slot(run.count), run.count);
        for (std::size_t i = 0; i < run.count; ++i)
            if (!liesInItsSlot(types[i] >> 2) && !value(run.slot(i), run.width, types[i], depth))
                return false;
        return true;
    }

    // Before an object's length stand the slot of its keys and their width.
    bool keys(const Run& members) {
        if (members.start < 3 * members.width)
            return false;
        const std::size_t slot = members.start - 3 * members.width;
        const std::uint64_t width = number(slot + members.width, members.width);
        const auto run = isWidth(width) ? runAt(slot, members.width, width, width) : std::nullopt;
        if (!run || run->count != members.count)
            return false;
        for (std::size_t i = 0; i < run->count; ++i)
            if (!key(run->slot(i), run->width))
                return false;
        return true;
    }

    bool key(std::size_t slot, std::size_t width) {
        const std::uint64_t distance = number(slot, width);
        return distance <= slot && spend(asText(bytes).substr(slot - distance).find('\0')); // no budget covers `npos`
    }

    ByteView bytes;
    std::size_t budget;
};

} // namespace

bool isSafeToRead(ByteView binaryValue) {
    return isSafeToReadWithin(binaryValue, SIZE_MAX);
}

bool isSafeToReadWithin(ByteView binaryValue, std::size_t memory) {
    return Check(binaryValue, memory).root();
}
