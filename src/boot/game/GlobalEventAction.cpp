/*
 * Sends `pause` to the channel, then runs `resume` within the same call and returns true.
 */
#include "boot/game/GlobalEventAction.h"

#include "boot/channel/PlatformSDK.h"

bool GlobalEventAction::beforeActivity(const Handler<>& resume) {
    PlatformSDK::getInstance().spicialCall("pause");
    resume();
    return true;
}
