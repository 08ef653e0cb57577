// The one way to open a page, from anywhere: `ShowContentEvent::send(ContentType::TYPE_5, PopKey::UI_MARKET)`.
// It sends the content type's notification, which MainContentCtrl hears, with the tab's key as its payload.
#pragma once

#include "core/display/PopKey.h"
#include "pages/ContentType.h"

#include <string>
#include <string_view>

namespace ShowContentEvent {

void send(int type, int panelKey = 0); // 0 or less: the type's default tab
void sendForKey(int panelKey);         // of whichever type has that tab

std::string nameOf(int type);
int getType(std::string_view eventType); // 0 for a name without a number

} // namespace ShowContentEvent
