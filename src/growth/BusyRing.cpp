#include "growth/BusyRing.h"

void BusyRing::showAfter(Millis delay) {
    due.start(delay, {this, &BusyRing::show});
}

void BusyRing::end() {
    due.stop();
    ring.stop();
}

void BusyRing::show() {
    ring.play(page, "Assets/MainUI/loading.atf", {.place = place, .seconds = 2, .frameRate = 21, .touchable = true});
}
