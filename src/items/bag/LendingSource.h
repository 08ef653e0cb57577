// Whether a hero is lent to another player. The guild model derives from it and provides itself at start;
// until then no hero is lent.
#pragma once

class LendingSource {
public:
    static bool isLent(int mercId);
    static void provide(const LendingSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~LendingSource();
    virtual int secondsOnLoan(int mercId) const = 0;
};
