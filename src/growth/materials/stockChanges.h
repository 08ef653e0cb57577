// Whatever changes the items and heroes that the material screens and the hero bag count.
#pragma once

#include "heroes/roster/YLCommonEvent.h"
#include "items/bag/ItemEvent.h"
#include "ui/view/Listening.h"

inline void listenToStock(Listening& on, const EventHandler& changed) {
    constexpr std::string_view loanEnded = "guild_help_time_end";
    for (const auto name : {ItemEvent::ITEM_CHANGE, YLCommonEvent::MERC_INFO_CHANGE, loanEnded})
        on.notification(name, changed);
}
