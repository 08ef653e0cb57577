/*
 * Payment here skips the SDK: the first extra goes out as a game notification, so `extras` must
 * not be empty.
 */
#include "boot/channel/PracticeWebPayAdaptor.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

void PracticeWebPayAdaptor::pay(std::string_view, double, const Arguments& extras) {
    GameDispatcher::sendNotify(GlobalEventConst::PDOVREL_CHARGE_ORDER_BACK, extras.at(0).toText());
}
