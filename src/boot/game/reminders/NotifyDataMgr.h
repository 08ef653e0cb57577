// The table of daily reminders, read at first use and kept for the run. Two kinds have no fixed time:
// it is worked out from the player's energy and from the free summons.
#pragma once

#include "ui/mvc/MGManager.h"

#include <vector>

struct NotifyData {
    static constexpr int energyFull = 4, freeSummon = 5;

    int id = 0; // also the one under which the device keeps it
    int type = 0;
    int hour = 0, minute = 0;
    std::string notifyContent;
};

class NotifyDataMgr : public Model<NotifyDataMgr> {
public:
    NotifyDataMgr();

    // The rows to schedule now, with their times: those within the hours in which the player may be disturbed.
    std::vector<NotifyData> Notifys() const;

private:
    std::vector<NotifyData> rows;
};
