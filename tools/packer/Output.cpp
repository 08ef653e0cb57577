/*
 * Collects the names written in a run, then compares them with the list that the earlier run left
 * in the folder.
 */
#include "Output.h"

#include "engine/data/Value.h"
#include "engine/files/files.h"

#include <algorithm>

namespace {

constexpr auto listName = ".packed";

} // namespace

void Output::write(const std::string& name, ByteView bytes) {
    if (!written.insert(name).second)
        throw std::runtime_error("two sources give " + name);
    const auto old = files::tryRead(folder + name);
    if (!old || asText(*old) != asText(bytes))
        files::write(folder + name, bytes);
}

void Output::finish() {
    const Value earlier = Value::decode(files::tryRead(folder + listName).value_or(Bytes{})).value_or(Value{});
    for (const Value& name : earlier.array())
        if (!written.contains(name.toText()))
            files::remove(folder + name.toText());
    // Written after the removals: a run that stops sooner keeps the old list, so the next can
    // still remove what it names.
    files::write(folder + listName, Value(Value::Array(written.begin(), written.end())).encode());
}
