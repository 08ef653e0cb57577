// The light of one wish, frame by frame: it runs round the board until the result is in, blinks on the cells that
// were hit, and rests on them. A plain value that draws nothing.
#pragma once

#include "net/records/welfare.h"

class WishLight {
public:
    enum class Phase { running, blinking, won, abandoned };

    explicit WishLight(int times) : times(times) {}

    void step(const SCMD4016* result); // null while it has not come

    Phase phase() const { return phase_; }
    bool isMoving() const { return phase_ == Phase::running || phase_ == Phase::blinking; }
    bool isLit(int cell) const; // cells count from 1
    int wonCount(int cell) const;

private:
    void run(const SCMD4016* result);
    const SCMD4016Info* hitOn(int cell) const;

    int times;
    Phase phase_ = Phase::running;
    int frame = 0; // within the phase
    int position = 1;
    bool hasMoved = false;
    List<SCMD4016Info> hits;
};
