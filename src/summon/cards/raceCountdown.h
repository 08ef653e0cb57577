// The time until a race ends, as all its screens word it.
#pragma once

#include "ui/widgets/Countdown.h"

void startRaceCountdown(Countdown& countdown, const Ref<TextField>& label, double endSeconds,
                        std::string overText = "时间到了！！");
