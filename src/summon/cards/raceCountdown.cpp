/*
 * Starts a countdown on a label and swaps the remaining time for a closing text once the race is
 * over.
 */
#include "summon/cards/raceCountdown.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "engine/text/TextField.h"

void startRaceCountdown(Countdown& countdown, const Ref<TextField>& label, double endSeconds, std::string overText) {
    // The end and the text are captured by value, because the wording is called after this
    // function has returned. At the end second itself the closing text already shows.
    const auto wording = [endSeconds, over = LanguageConfig::phrase(overText)](const std::string& timeLeft) {
        return endSeconds > TimeMgr::getInstance().serverTimeSec() ? timeLeft : over;
    };
    countdown.start(label, endSeconds, {.format = TimeUtil::Format::AllUnits, .wording = wording});
}
