// What the reminders ask about free summons. The summon model derives from it and provides itself at start;
// until then none is pending.
#pragma once

#include <vector>

class FreeSummonSource {
public:
    static std::vector<double> times(); // for each kind that has free summons: when its next is due, in server seconds
    static void provide(const FreeSummonSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~FreeSummonSource();
    virtual std::vector<double> nextFreeSummons() const = 0;
};
