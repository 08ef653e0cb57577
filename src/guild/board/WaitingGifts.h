// What the board asks about the friends, with whom it shares the social button's mark: whether a gift of theirs waits.
// Their model provides itself when it is made.
#pragma once

#include "core/Source.h"

class WaitingGifts : public Source<WaitingGifts> {
public:
    static bool any() { return provider() && provider()->hasWaitingGift(); }

protected:
    virtual bool hasWaitingGift() const = 0;
};
