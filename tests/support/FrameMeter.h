// Measures the client's own work, frame by frame: the processor time of the event thread, without the practice server's
// share and without what a walk does between its ticks. No test may judge by it; benchmarks do.
#pragma once

#include "engine/base/Owner.h"

class FrameMeter : public Owner {
public:
    FrameMeter();

    void restart(); // before the first, nothing is counted
    double longestFrame() const { return longest; } // in milliseconds, as all of these
    double total() const { return sum; }

    class Span { // what lies between two spans is not counted
    public:
        explicit Span(FrameMeter& meter) : meter(meter) { meter.resume(); }
        ~Span() { meter.pause(); }
        Span(const Span&) = delete;

    private:
        FrameMeter& meter;
    };

private:
    static double clientTime();
    void resume();
    void pause();
    void endFrame();

    bool counts = false;
    double resumed = 0, current = 0, longest = 0, sum = 0;
};
