// Finds out what has gone while the link was lost. A new link asks for the whole bag and the whole roster, but the
// answer looks just like a push of changes. So every name that comes on the link is noted, and once all has been
// answered, what was never named is missing. If most wasn't, the answer itself is still to come, and nothing is missing
// yet.
//
//     RollCall rollCall{{this, &ItemController::dropWhatHasGone}};
//
//     rollCall.note(item.world_id);
//     for (const int id : rollCall.missingFrom(bag)) // in `dropWhatHasGone`
#pragma once

#include "engine/base/Handler.h"

#include <set>
#include <vector>

class RollCall : public Owner {
public:
    explicit RollCall(Handler<> answered); // called once for each lost link that has come back

    void note(int id) { named.insert(id); }

    template <class Map>
    std::vector<int> missingFrom(const Map& held) const {
        std::vector<int> missing;
        for (const auto& [id, one] : held)
            if (!named.contains(id))
                missing.push_back(id);
        return 2 * missing.size() < held.size() ? missing : std::vector<int>();
    }

private:
    void onAnswered();

    const Handler<> answered;
    std::set<int> named; // on this link
    bool isDue = false;
};
