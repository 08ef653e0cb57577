#include "growth/BusyRing.h"

void BusyRing::showAfter(Millis delay) {
    if (!due.running() && !ring.isPlaying()) // or each impatient tap would put it off
        due.start(delay, {this, &BusyRing::show});
}

void BusyRing::end() {
    due.stop();
    ring.stop();
}

void BusyRing::show() {
    ring.play(page, "Assets/MainUI/loading.atf", {.place = place, .seconds = 2, .frameRate = 21, .touchable = true});
}
