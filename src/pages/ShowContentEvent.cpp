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
    std::string rest(eventType);
    if (const auto at = rest.find(EVENT_SHOW_CONTENT); at != std::string::npos)
        rest.erase(at, EVENT_SHOW_CONTENT.size());
    return toInt32(parseNumber(rest));
}

void send(int type, int panelKey) {
    GameDispatcher::sendNotify(nameOf(type), panelKey > 0 ? Payload(panelKey) : Payload());
}

void sendForKey(int panelKey) {
    int type = ContentPopDic::getTypeByKey(panelKey);
    if (!ContentPopDic::isContentKey(panelKey, type)) // this brings the type's list up to date
        type = ContentPopDic::getTypeByKey(panelKey);
    send(type, panelKey);
}

} // namespace ShowContentEvent
