/*
 * Checks a record's type against what the handler takes, then calls it through the stored invoke,
 * which turns the untyped address back into the typed argument.
 */
#include "net/CommandHandler.h"

#include <stdexcept>

namespace {

[[noreturn]] void fail(int cmd, const ValueType& wanted, const std::string& given) {
    throw std::logic_error("a handler of command " + std::to_string(cmd) + " takes " + wanted.record().name +
                           ", but the command brings " + given);
}

} // namespace

void CommandHandler::require(int cmd, const ValueType& given) const {
    // No type means a handler without a record argument, which fits every command.
    if (type && *type != given)
        fail(cmd, *type, given.record().name);
}

void CommandHandler::operator()(int cmd, const Message& record) const {
    if (record)
        require(cmd, record.view().type());
    else if (needsRecord)
        fail(cmd, *type, "no record");
    invoke(handler, record ? record.view().address() : nullptr);
}
