// Where taps lead, in a form that a constant table of buttons can hold.
// Plain functions without arguments; each sends one notification.
#pragma once

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/ShowContentEvent.h"

namespace jumps {

template <int type, int tab = 0> // without a tab, to its default one
void page() {
    ShowContentEvent::send(type, tab);
}

template <int key>
void panel() {
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(key));
}

template <const std::string_view& name>
void notification() {
    GameDispatcher::sendNotify(name);
}

} // namespace jumps
