/*
 * Parses JSON, writes the value out and parses that again; a value whose own text is refused
 * aborts the run.
 */
#include "fuzzer.h"

#include "engine/data/Value.h"

std::vector<Bytes> prepare() {
    return texts({R"([{"id":1,"name":"\u82f1 One","port":8000,"new":true},{"id":-2.5e3,"tags":[null,[]]}])",
                  R"({"1":{"id":18446744073709551615,"id":"twice"}})"});
}

void readInput(ByteView input) {
    if (const std::optional<Value> value = Value::fromJson(asText(input)); value && !Value::fromJson(value->toJson()))
        std::abort();
}
