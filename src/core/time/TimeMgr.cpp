/*
 * Stores how far the pushed time is from the device's wall clock and adds that back at each
 * question, so the time runs on between pushes.
 */
#include "core/time/TimeMgr.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

namespace {

double wallTime() {
    return static_cast<double>(EventLoop::getInstance().wallTime());
}

} // namespace

TimeMgr& TimeMgr::getInstance() {
    static auto& instance = forever(new TimeMgr);
    return instance;
}

double TimeMgr::serverTime() const {
    return wallTime() + offset;
}

void TimeMgr::setServerTime(double milliseconds) {
    offset = milliseconds - wallTime();
}
