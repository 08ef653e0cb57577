// Whatever changes the items and heroes that the material screens and the hero bag count.
#pragma once

#include "core/notify/GuildEvent.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"
#include "ui/view/Listening.h"

inline void listenToStock(Listening& on, const EventHandler& changed) {
    for (const auto name : {ItemEvent::ITEM_CHANGE, YLCommonEvent::MERC_INFO_CHANGE, GuildEvent::GUILD_HELP_TIME_END})
        on.notification(name, changed);
}
