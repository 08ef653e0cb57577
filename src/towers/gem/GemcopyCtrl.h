// The link to the server of the gem tower and of the emblem tower's exploration. It holds the gem tower's two pages,
// which share a key: the tab opens the entry. The start-up makes it; it lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "net/records/towers.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class GemCopyMainBeforeView;
class GemCopyView;

class GemcopyCtrl : public Controller<GemcopyCtrl> {
public:
    static constexpr std::string_view GEMCOPY_CHANGE = "evtGemcopyChange"; // on the controller: a state has come

    GemcopyCtrl();

    void requestState() { send(2300); }
    void openGemCopy() { fightPage.show(); }

    // Each tells the player when it may not be; a paid reset asks first.
    void challenge();
    void resetBount();

    void reqAutoInfo() { send(2015); }
    void startAuto() { send(2016, Int8(ExploreOrder::start)); }
    void cnacelAuto() { send(2016, Int8(ExploreOrder::cancel)); }
    void takeAutoAward() { send(2017); }

    void disposeWhenLogout();
    void disposeViewResource() override;

private:
    void sendReset();
    void onState(const SCMD2300& state);
    void onFight(const SCMD2301& fight);
    void onExploration(const SCMD2015& run);
    void updateBadge(); // the tab counts an exploration from the moment that it is over

    PageSlot<GemCopyMainBeforeView> entryPage;
    PageSlot<GemCopyView> fightPage;
    Timer explorationEnd;
};
