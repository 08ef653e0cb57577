// The arena's link to the server, its two price questions and its four tabs.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class ArenaView;
class ArenaPersonRankView;
class ArenaSupportView;
class ArenaServerRankView;
class FairyChangeView;

class ArenaCtl : public Controller<ArenaCtl> {
public:
    static constexpr Millis refreshInterval = 120'000; // of a page's list, while it shows

    ArenaCtl();
    void init() override { reqBaseInfo(); }

    void reqBaseInfo() { send(5100); }
    void reqChallengeList() { send(5101); }
    void reqPersonRankList() { send(5102); }
    void reqServerRankList() { send(5103); }
    void reqRecordList() { send(5104); }
    void reqClearCD();

    // Nothing is sent when the model refuses.
    void reqChallenge(int rank, bool isUseDiamond);
    void reqSupport(int playerID, int serverID);

    // Each names its price, and sends at "OK".
    void offerToClearCD();
    void offerChallenge(int rank);

private:
    void hearServer();
    void openPersonRanking();

    PageSlot<ArenaView> ladder;
    PageSlot<ArenaPersonRankView> personRanking;
    PageSlot<ArenaSupportView> support;
    PageSlot<ArenaServerRankView> serverRanking;
    PageSlot<FairyChangeView> shop;
};
