// The treasure hunt as the server last told it, and the members chosen for an invitation.
#pragma once

#include "net/records/treasureHunt.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class MysMgr : public Model<MysMgr> {
public:
    static constexpr int mapKinds = 4;
    static constexpr int mapItem(int slot) { return 7784 + slot; } // the slots count from 1

    bool isInProgress() const; // a guardian lives and has not fled

    bool isChosen(int accountId) const;
    void toggleChosen(int accountId);

    ForRole<std::optional<SCMD5400>> _scmd;
    ForRole<std::vector<int>> _sendArr; // in the order chosen
};
