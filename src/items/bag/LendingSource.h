// Whether a hero is lent to another player. The guild model derives from it and provides itself at start;
// until then no hero is lent.
#pragma once

#include "core/Source.h"

#include <string>

class LendingSource : public Source<LendingSource> {
public:
    struct Loan {
        std::string name;    // the borrower's
        std::string timeStr; // how long it lasts, as the player reads it
    };

    static bool isLent(int mercId) { return provider() && provider()->secondsOnLoan(mercId) > 0; }
    static Loan loanOf(int mercId) { return provider() ? provider()->describeLoan(mercId) : Loan(); }

protected:
    virtual int secondsOnLoan(int mercId) const = 0;
    virtual Loan describeLoan(int /*mercId*/) const { return {}; }
};
