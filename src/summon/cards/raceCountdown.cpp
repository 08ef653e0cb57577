#include "summon/cards/raceCountdown.h"

#include "core/time/TimeMgr.h"
#include "engine/text/TextField.h"

void startRaceCountdown(Countdown& countdown, const Ref<TextField>& label, double endSeconds) {
    const auto wording = [endSeconds](const std::string& timeLeft) {
        return endSeconds > TimeMgr::getInstance().serverTimeSec() ? timeLeft : "时间到了！！";
    };
    label->setAutoScale(true);
    countdown.start(label, endSeconds, {.format = TimeUtil::Format::AllUnits, .wording = wording});
}
