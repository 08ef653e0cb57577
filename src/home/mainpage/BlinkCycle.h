// The beat of everything that pulses on the home page, counted in frames.
// A plain value; the page keeps it from one activation to the next.
#pragma once

#include <algorithm>

class BlinkCycle {
public:
    static constexpr int period = 50;

    void nextFrame() {
        if (++counter > period) {
            counter = 1;
            phase_ = !phase_;
        }
    }

    // Climbs from 0 to 1 and falls back in one period.
    double pulse() const { return 2.0 * std::min(counter, period - counter) / period; }
    bool phase() const { return phase_; } // flips with every period
    bool atPeak() const { return counter == period / 2; }
    bool atTrough() const { return counter % period == 0; }

private:
    int counter = 0;
    bool phase_ = false;
};
