/*
 * Keeps one request function per copy type in a map made on first use; a second entry for a type
 * replaces the first.
 */
#include "battle/run/runResults.h"

#include "engine/base/singleton.h"

#include <map>

namespace {

std::map<int, runResults::Request>& requests() {
    static auto& byCopyType = forever(new std::map<int, runResults::Request>);
    return byCopyType;
}

} // namespace

void runResults::setRequest(int copyType, Request request) {
    requests()[copyType] = request;
}

runResults::Request runResults::requestFor(int copyType) {
    return requests().at(copyType);
}
