/*
 * Builds a window's notification name from its key: 1111 gives "evt_show_ui_1111".
 */
#include "core/notify/notifications.h"

std::string MGUIEvent::getUIEvent(int popKey) {
    return "evt_show_ui_" + std::to_string(popKey);
}
