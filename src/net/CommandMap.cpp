/*
 * Holds the record type of each command number in either direction, and creates or decodes records
 * by it. CommandRecords objects fill the map as they are constructed; the lookups only read it. A
 * number without an entry gives a null type, an empty Message or 0 rather than an error.
 */
#include "net/CommandMap.h"

#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "net/wire/codec.h"

#include <algorithm>
#include <stdexcept>

namespace {

// Must stay in ascending order for the binary search in isNeedUnCompress.
constexpr int compressedCommands[] = {12002, 15010, 15017, 30000};

} // namespace

CommandRecords::CommandRecords(std::initializer_list<Command> commands) {
    CommandMap& map = CommandMap::getInstance();
    // An entry that names only an answer also takes the number's place among the sent ones, so a
    // second one throws.
    for (const auto& [number, sent, received] : commands)
        if (((sent.type || sent.answer) && !map.sent.emplace(number, sent).second) ||
            (received.type && !map.received.emplace(number, received).second))
            throw std::logic_error("command " + std::to_string(number) + " has its record already");
}

CommandMap& CommandMap::getInstance() {
    // Created on first use, because the CommandRecords at file scope may run before other statics
    // of the program exist.
    static auto& instance = forever(new CommandMap);
    return instance;
}

bool CommandMap::isNeedUnCompress(int cmd) {
    return std::ranges::binary_search(compressedCommands, cmd);
}

const ValueType* CommandMap::receivedType(int cmd) const {
    return valueIn(received, cmd).type;
}

const ValueType* CommandMap::sentType(int cmd) const {
    return valueIn(sent, cmd).type;
}

int CommandMap::answerTo(int cmd) const {
    // answeredBy(1200) gives 1200. The value never, -1, is not zero either, so it ends here as 0
    // and skips the fallback to the command's own number.
    if (const int named = valueIn(sent, cmd).answer)
        return std::max(named, 0);
    return receivedType(cmd) ? cmd : 0;
}

Message CommandMap::getCMDObject(int cmd) const {
    const ValueType* type = receivedType(cmd);
    return type ? Message(type->create(), *type) : Message();
}

Message CommandMap::decode(int cmd, CustomByteArray& body) const {
    const ReceivedRecord known = valueIn(received, cmd);
    if (!known.type)
        return {};
    const std::shared_ptr<void> record = known.type->create();
    if (known.decodeItself)
        known.decodeItself(record.get(), body);
    else
        mappingObject({record.get(), *known.type}, body);
    return {record, *known.type};
}
