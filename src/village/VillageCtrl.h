// The village's link to the server, and the opener of its windows. It asks for the village at its first opening on each
// link. A start-up batch makes it; it lasts for the run.
#pragma once

#include "net/ShownFirst.h"
#include "net/records/village.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

#include <set>

class VillageBuildInfoView;
class VillageBuildSelectView;
class VillageDunAwardView;
class VillageDunChooseView;
class VillageMainView;

class VillageCtrl : public Controller<VillageCtrl> {
public:
    static constexpr int ALL_DUNGEONS = 0;

    VillageCtrl();

    void askOnce(); // for the whole village, until it has come: its changes are pushed, as long as the link holds
    void reqBuildInfo();
    void reqToolInfo() { send(5030); }
    void reqDunInfo();

    void startBuild(int pos, int id) { send(5022, CCMD5022{.a_pos = pos, .b_id = id}); }
    void lvup(int id) { send(5023, Int32(id)); }
    void destory(int id); // tells the player when the server has done it
    void clear_cd(int id) { send(5025, Int32(id)); }
    void read_new(const std::vector<int>& ids);
    void takeAward(int id) { send(5003, Int16(id)); }
    void dunSpeed(int id) { send(5005, Int16(id)); }
    void useTool(int id, bool autoUse) { send(5031, CCMD5031{.a_id = id, .b_auto = autoUse ? 1 : 0}); }

    // These change the model before the server has answered. The heroes are templates, for the chosen dungeon.
    void move(int id, int pos);
    void add_miner(int id);
    void sub_miner(int id);

    // Timers whose end has passed count as finished, and the server is asked about them: about each at most once a
    // second, since a server whose clock is behind answers with the same end.
    void settleBuildings();
    void settleExpeditions();

    void closeDialogs(); // the windows that the village opens over itself, even one that is still loading

private:
    void onBuildings(const SCMD5020& record);
    void onExpeditions(const SCMD5000& record);
    void onBuildingsGone(const SCMD5021& gone);
    void onToolEffects(const SCMD5030& effects);
    void onResults(const SCMD5006& sent);

    WindowSlot<VillageMainView> window;
    WindowSlot<VillageDunChooseView> heroChoice;
    WindowSlot<VillageBuildSelectView> buildingChoice;
    WindowSlot<VillageBuildInfoView> buildingInfo;
    WindowSlot<VillageDunAwardView> results;

    ForRole<std::set<int>> demolitions; // that the server has not confirmed
    ShownFirst placesShownFirst{{this, &VillageCtrl::reqBuildInfo}}, crewsShownFirst{{this, &VillageCtrl::reqDunInfo}};
    std::map<int, Millis> buildingsAsked, dungeonsAsked; // when, by id
};
