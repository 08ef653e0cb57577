#include "battle/screen/speedRules.h"

#include "battle/run/MSSceneManger.h"
#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/numbers.h"
#include "ui/style/StringUtil.h"

namespace {

constexpr int SPEED_2_NEED_LEVEL = 97, SPEED_3_NEED_LEVEL = 89;
constexpr int single = 2, twice = 4, thrice = 6;

} // namespace

SpeedGate SpeedGate::parse(std::string value) {
    std::erase_if(value, [](char sign) { return sign == '[' || sign == ']' || sign == '"'; });
    std::vector<std::string_view> fields = StringUtil::split(value);
    fields.resize(3);
    return {toInt32(parseNumber(fields[0])), std::string(fields[1]), toInt32(parseNumber(fields[2]))};
}

SpeedLimit speedLimit() {
    for (const auto& [valueId, below] : {std::pair{SPEED_2_NEED_LEVEL, single}, {SPEED_3_NEED_LEVEL, twice}}) {
        const SpeedGate gate = SpeedGate::parse(EntryMgr::getInstance().getSysValue(valueId).value_or(""));
        if (AccountInfo::level < gate.level || !MSSceneManger::getInstance().getCopyVo(gate.copyId))
            return {below, gate.hint};
    }
    return {thrice};
}

int nextSpeed(int multiple, int highest) {
    return multiple >= highest || highest == single ? single : multiple + 2;
}

int shownSpeed(int multiple) {
    return multiple == single || multiple == twice || multiple == thrice ? multiple / 2 : multiple - 1;
}
