/*
 * Adds up the processor time that this thread spends within spans, which waiting does not
 * increase.
 */
#include "practice/game/servingTime.h"

#include <ctime>

namespace {

double served = 0;

} // namespace

double servingTime::threadSeconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

double servingTime::seconds() {
    return served;
}

servingTime::Span::~Span() {
    // Spans inside one another would each add the time they share.
    served += threadSeconds() - began;
}
