/*
 * Registers the ChengJiuProxy singleton with AchievementSource by its address.
 */
#include "social/joinSocial.h"

#include "social/achievements/ChengJiuProxy.h"

void joinSocial() {
    AchievementSource::provide(&ChengJiuProxy::getInstance());
}
