// The questions of start-up, as native alerts under the application's name. Each returns at once.
// An error in what a button does ends the application, as nothing else would move start-up on.
#pragma once

#include "engine/base/Handler.h"

#include <string_view>

namespace startAlerts {

// Numbers of the language table.
struct Texts {
    int message, firstButton, secondButton;
};
constexpr Texts leaveGame{883, 885, 886}, noService{887, 888, 890}, channelCheckFailed{891, 893, 894},
    filesFailed{907, 909, 910};

void ask(Texts texts, const Handler<>& first, const Handler<>& second);
void retryOrExit(Texts texts, const Handler<>& retry);

// This installation may not run: the one button exits and opens the download page.
void refuse(std::string_view reason);

void exitApplication();

} // namespace startAlerts
