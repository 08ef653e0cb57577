// The ladder's page: my ranks, four players to challenge, the cool-down and my records. `ArenaCtl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "pvp/arena/ArenaLadderItems.h"
#include "pvp/arena/RewardClock.h"
#include "ui/lists/SimpleList.h"
#include "ui/virtual/QVList.h"

using ArenaHeadList = SimpleList<SCMD5101Node, ArenaHeadItem>;
using ArenaRecordList = QVList<SCMD5104Node, ArenaRecordItem>;

class ArenaView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showStanding();
    void showTargets();
    void showRecords();
    void showCoolDown();

    Ref<ArenaHeadList> targets;
    Ref<ArenaRecordList> records;
    RewardClock rewardClock;
    std::optional<int> shownCoolDown;
};
