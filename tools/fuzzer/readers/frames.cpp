#include "fuzzer.h"

#include "net/CommandMap.h"
#include "net/wire/FrameReader.h"

namespace {

const CommandMap& map = CommandMap::getInstance();

void tryInflating(Packet& packet) try {
    if (CommandMap::isNeedUnCompress(packet.cmd))
        CustomByteArray(packet.body).uncompress(1024 * 1024);
} catch (const std::exception&) {
    // Changed bytes hardly ever inflate, so the body is decoded as it is all the same.
}

} // namespace

std::vector<Bytes> prepare() {
    std::vector<Bytes> frames;
    for (int cmd = 0; cmd <= 0xFFFF; ++cmd)
        if (map.receivedType(cmd))
            frames.push_back(makeFrame(cmd, Bytes(64)));
    return frames;
}

// In two arrivals, as a link may cut it anywhere.
void readInput(ByteView input) {
    FrameReader reader;
    for (const ByteView arrival : {input.first(input.size() / 2), input.subspan(input.size() / 2)}) {
        reader.append(arrival);
        while (std::optional<Packet> packet = reader.next()) {
            tryInflating(*packet);
            map.decode(packet->cmd, packet->body);
        }
    }
}
