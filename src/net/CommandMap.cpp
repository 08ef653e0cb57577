#include "net/CommandMap.h"

#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "net/wire/codec.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr int compressedCommands[] = {12002, 15010, 15017, 30000};

} // namespace

// The two directions of a number may belong to two features.
CommandRecords::CommandRecords(std::initializer_list<Command> commands) {
    for (const auto& [number, sent, received] : commands) {
        Command& known = CommandMap::getInstance().commands[number];
        if ((sent.type && known.sent.type) || (received.type && known.received.type))
            throw std::logic_error("command " + std::to_string(number) + " has its record already");
        if (sent.type)
            known.sent = sent;
        if (received.type)
            known.received = received;
    }
}

CommandMap& CommandMap::getInstance() {
    static auto& instance = forever(new CommandMap);
    return instance;
}

bool CommandMap::isNeedUnCompress(int cmd) {
    return std::ranges::binary_search(compressedCommands, cmd);
}

const ValueType* CommandMap::receivedType(int cmd) const {
    return valueIn(commands, cmd).received.type;
}

const ValueType* CommandMap::sentType(int cmd) const {
    return valueIn(commands, cmd).sent.type;
}

Message CommandMap::getCMDObject(int cmd) const {
    const ValueType* type = receivedType(cmd);
    return type ? Message(type->create(), *type) : Message();
}

Message CommandMap::decode(int cmd, CustomByteArray& body) const {
    const auto [type, decodeItself] = valueIn(commands, cmd).received;
    if (!type)
        return {};
    const std::shared_ptr<void> record = type->create();
    if (decodeItself)
        decodeItself(record.get(), body);
    else
        mappingObject({record.get(), *type}, body);
    return {record, *type};
}
