// The ranking race's link to the server, its page, and what it has told of the tab that was chosen last.
// The start-up makes it; a logout leaves it as new.
#pragma once

#include "net/records/rankingRaces.h"
#include "pages/PageSlot.h"
#include "pages/raceTabs.h"
#include "races/race/raceRules.h"
#include "ui/mvc/MGController.h"

#include <optional>

class ChongBangView;

class ChongBangCtrl : public Controller<ChongBangCtrl> {
public:
    static constexpr std::string_view PRIZED_NUM_CHANGE = "chongbangPrizedNumChange";

    ChongBangCtrl();

    static int getDefaultPopKey(); // the tab of the first race that is open, or 0

    void getServerChongbangCfg() { send(4603, CCMD4603{}); }
    void requestProgress(); // of the current tab
    void requestPrizedNum() { send(4601, CCMD4601{}); }
    void claimPrize(int id) { send(4602, CCMD4602{id}); } // that row's

    const RaceTab& currentTab() const { return *tab; }
    bool areRowsKnown() const { return configuration.has_value(); }
    std::vector<ChongBangVo> currentRows() const;

    int PrizedNum = 0; // the prizes that can be claimed

private:
    void openTab(const RaceTab& chosen);
    void onConfiguration(const SCMD4603& reply);
    void onProgress(const List<SCMD4602>& news);
    void onPrizeCount(const SCMD4601& reply);
    void refreshPage();
    void disposeWhenLogout();

    std::optional<SCMD4603> configuration;
    const RaceTab* tab = raceTabs;
    raceRules::Progress progress;
    PageSlot<ChongBangView> page;
};
