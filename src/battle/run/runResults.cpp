#include "battle/run/runResults.h"

#include "engine/base/singleton.h"

#include <map>

namespace {

std::map<int, void (*)()>& requests() {
    static auto& byCopyType = forever(new std::map<int, void (*)()>);
    return byCopyType;
}

} // namespace

void runResults::setRequest(int copyType, void (*request)()) {
    requests()[copyType] = request;
}

void runResults::request(int copyType) {
    requests().at(copyType)();
}
