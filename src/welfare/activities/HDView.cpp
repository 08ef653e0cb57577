/*
 * Adds to the board a clock that is checked twice a second but written only when the second has
 * changed.
 */
#include "welfare/activities/HDView.h"

#include "engine/loop/EventLoop.h"
#include "welfare/WelfareManager.h"
#include "welfare/activities/boardRules.h"

void HDView::onActive() {
    NoticeBoard::onActive();
    showClock();
}

void HDView::listen(Listening& on) {
    NoticeBoard::listen(on);
    on.every(500, {this, &HDView::showClock});
}

ActivityRegistry::Notices HDView::notices() const {
    return boardRules::sorted(WelfareManager::getInstance().getHDNotices(), &WelfareNoticeVo::sort);
}

void HDView::showClock() {
    const Millis second = EventLoop::getInstance().wallTime() / 1000;
    // `shownSecond` starts empty, which equals no second, so the first call writes the line.
    if (std::exchange(shownSecond, second) != second)
        setText("_N_time", boardRules::clockLine(TimeUtil::localDate(static_cast<double>(second))));
}
