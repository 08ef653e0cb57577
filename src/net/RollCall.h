// Finds out what has gone while the link was lost. A new link asks for the whole bag and the whole roster, but the
// answer looks just like a push of changes. So every name that comes on the link is noted, and once all has been
// answered, what was never named is missing: if the answer is here at all.
//
//     RollCall rollCall{{this, &ItemController::dropWhatHasGone}};
//
//     rollCall.note(item.world_id);
//     for (const int id : rollCall.missingFrom(bag, isWorn)) // in `dropWhatHasGone`
#pragma once

#include "engine/base/Handler.h"

#include <set>
#include <vector>

class RollCall : public Owner {
public:
    explicit RollCall(Handler<> answered); // called once for each lost link that has come back

    void note(int id) { named.insert(id); }

    // `stays` tells of one that it can't have been used up. The answer is here if it names all of those, or most of
    // all.
    template <class Map, class Test>
    std::vector<int> missingFrom(const Map& held, Test stays) const {
        std::vector<int> missing;
        bool someStay = false, allWhoStayAreNamed = true;
        for (const auto& [id, one] : held) {
            const bool isNamed = named.contains(id);
            if (!isNamed)
                missing.push_back(id);
            if (stays(one)) {
                someStay = true;
                allWhoStayAreNamed &= isNamed;
            }
        }
        const bool isAnswered = (someStay && allWhoStayAreNamed) || 2 * missing.size() < held.size();
        return isAnswered ? missing : std::vector<int>();
    }

private:
    void onAnswered();

    const Handler<> answered;
    std::set<int> named; // on this link
    bool isDue = false;
};
