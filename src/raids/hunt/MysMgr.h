// The treasure hunt as the server last told it, and the members chosen for an invitation.
// The choice lasts until another role logs in.
#pragma once

#include "net/records/treasureHunt.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class MysMgr : public Model<MysMgr> {
public:
    static constexpr int mapKinds = 4;
    static constexpr int mapItem(int slot) { return 7784 + slot; } // the slots count from 1

    MysMgr();

    bool isInProgress() const; // a guardian lives and has not fled

    bool isChosen(int accountId) const;
    void toggleChosen(int accountId);

    std::optional<SCMD5400> _scmd;
    std::vector<int> _sendArr; // in the order chosen
};
