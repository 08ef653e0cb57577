// The achievements' link to the server. It shows their page, and tells of a level reached and a reward paid.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/achievements.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class ChengJiu;

class ChengJiuControl : public Controller<ChengJiuControl> {
public:
    ChengJiuControl();

    void requestInitData() { send(2900); }
    void requestGetItem(int id, int level); // claims the reward of a reached level

private:
    void onAll(const SCMD2900& record);
    void onChanges(const SCMD2901& record);
    void onClaimed(const SCMD2902& next);
    void onCount(const SCMD2903& record);

    PageSlot<ChengJiu> page;
};
