/*
 * Translates between a content type and its notification name, which is a fixed prefix and the
 * number: type 5 travels as "evt_show_content_5". Both send functions end in that one
 * notification.
 */
#include "pages/ShowContentEvent.h"

#include "core/notify/GameDispatcher.h"
#include "engine/base/numbers.h"
#include "pages/ContentPopDic.h"

namespace ShowContentEvent {

constexpr std::string_view EVENT_SHOW_CONTENT = "evt_show_content_";

std::string nameOf(int type) {
    return std::string(EVENT_SHOW_CONTENT) + std::to_string(type);
}

int getType(std::string_view eventType) {
    // The prefix is cut out and the remainder parsed, so "evt_show_content_5" gives 5.
    std::string rest(eventType);
    if (const auto at = rest.find(EVENT_SHOW_CONTENT); at != std::string::npos)
        rest.erase(at, EVENT_SHOW_CONTENT.size());
    return toInt32(parseNumber(rest));
}

void send(int type, int panelKey) {
    // A key of 0 or less travels as an empty payload, not as a number.
    GameDispatcher::sendNotify(nameOf(type), panelKey > 0 ? Payload(panelKey) : Payload());
}

void sendForKey(int panelKey) {
    for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC())
        ContentPopDic::getTypeArr(type); // brings its tabs up to date
    send(ContentPopDic::getTypeByKey(panelKey), panelKey);
}

} // namespace ShowContentEvent
