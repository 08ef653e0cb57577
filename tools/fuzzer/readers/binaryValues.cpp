/*
 * Reads the input both as a single value and as a table searched by its own ids.
 */
#include "fuzzer.h"

#include "engine/data/ValueFile.h"

std::vector<Bytes> prepare() {
    return packFiles(".cfg");
}

void readInput(ByteView input) {
    // What decodes must decode again after encoding; abort, unlike an exception, counts as a
    // finding.
    if (const std::optional<Value> value = Value::decode(input); value && !Value::decode(value->encode()))
        std::abort();
    if (const auto table = ValueFile::open(std::make_shared<const Bytes>(input.begin(), input.end())))
        for (const int id : table->ids())
            table->find(id);
}
