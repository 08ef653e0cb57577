/*
 * Connects the village's windows, the server and the shared record behind `village()`.
 * Notifications toggle the windows, methods send numbered commands, and the replies are written to
 * the record and announced by `BUILD_INFO_CHANGE` or `DUN_INFO_CHANGE`. Moves and crew changes are
 * shown before the server answers; `placesShownFirst` and `crewsShownFirst` note them, so that a
 * reply need not undo them. The settle methods compare finish times with the server's clock and
 * ask for news when one has passed, with a pause for each id.
 */
#include "village/VillageCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"
#include "village/VillageInstance.h"
#include "village/VillageMainView.h"
#include "village/VillageMgr.h"
#include "village/expeditions/VillageDunAwardView.h"
#include "village/expeditions/VillageDunChooseView.h"
#include "village/expeditions/expeditionRules.h"
#include "village/town/VillageBuildInfoView.h"
#include "village/town/VillageBuildSelectView.h"

using namespace VillageInstance;

namespace {

constexpr Millis askingPause = 1000;

// True if this id was not granted a turn within the last `askingPause`. After a turn at 5000, a
// call at 5999 is refused, and one at 6000 finds the entry dropped and gets a new turn. A refused
// call does not prolong the pause, since `emplace` leaves an existing entry alone.
bool takeTurnToAsk(std::map<int, Millis>& asked, int id) {
    const Millis now = EventLoop::getInstance().now();
    std::erase_if(asked, [now](const auto& entry) { return now - entry.second >= askingPause; });
    return asked.emplace(id, now).second;
}

void onCrewCap(const SCMD5004& cap) {
    village()._miner_num = cap.a_num.value;
    GameDispatcher::sendNotify(DUN_INFO_CHANGE);
}

void onTeams(const SCMD5027& teams) {
    village()._curCanBuild = teams.a_limit.value;
    village()._nextLv = teams.b_next_lv.value;
    village()._nextCanBuild = teams.c_next_limit.value;
    GameDispatcher::sendNotify(BUILD_INFO_CHANGE);
}

void onRates(const SCMD5028& rates) {
    village()._build_wood_des_rate = rates.a_build_wood_des_rate.value;
    village()._mine_time_des_rate = rates.b_mine_time_des_rate.value;
    village()._mine_wood_add_rate = rates.c_mine_wood_add_rate.value;
    GameDispatcher::sendNotify(BUILD_INFO_CHANGE);
}

} // namespace

VillageCtrl::VillageCtrl() {
    // The arrow makes the window if there is none yet, so the first notification opens it.
    GameDispatcher::addNotify(VILLAGE_VIEW_OPEN, {this, [this] { window->toggle(); }});
    GameDispatcher::addNotify(VILLAGE_CHOOSE_YL_VIEW_OPEN, {this, [this] { heroChoice->toggle(); }});
    GameDispatcher::addNotify(VILLAGE_BUILDING_INFO_OPEN, {this, [this] { buildingInfo->toggle(); }});
    GameDispatcher::addNotify(VILLAGE_CHOOSE_BUILD_VIEW_OPEN, {this, [this] { buildingChoice->toggle(); }});
    // Goes through the slot's own `close`, which makes no window just to close it.
    GameDispatcher::addNotify(VILLAGE_CHOOSE_BUILD_VIEW_CLOSE, {&buildingChoice, &WindowSlotBase::close});
    // Asks for the one expedition whose id comes with the notification, where `reqDunInfo` asks
    // for all.
    GameDispatcher::addNotify(FINISH_DUN, {this, [this](Event& event) { send(5000, Int16(event.data.get<int>())); }});

    // Nothing is sent here: the next `askOnce` sees the flag and asks for everything again.
    _Socket.addEventListener(CustomSocket::RESUMED, {this, [] { village().isUpToDate = false; }});

    _Socket.addCmdListener(5000, {this, &VillageCtrl::onExpeditions});
    _Socket.addCmdListener(5004, {this, [](const SCMD5004& cap) { onCrewCap(cap); }});
    _Socket.addCmdListener(5006, {this, &VillageCtrl::onResults});
    _Socket.addCmdListener(5020, {this, &VillageCtrl::onBuildings});
    _Socket.addCmdListener(5021, {this, &VillageCtrl::onBuildingsGone});
    _Socket.addCmdListener(5027, {this, [](const SCMD5027& teams) { onTeams(teams); }});
    _Socket.addCmdListener(5028, {this, [](const SCMD5028& rates) { onRates(rates); }});
    _Socket.addCmdListener(5030, {this, &VillageCtrl::onToolEffects});
}

void VillageCtrl::closeDialogs() {
    heroChoice.close();
    buildingChoice.close();
    buildingInfo.close();
}

void VillageCtrl::askOnce() {
    // The flag is read but not set here, so calls go on asking until it has been set elsewhere.
    if (village().isUpToDate)
        return;
    reqBuildInfo();
    reqToolInfo();
    reqDunInfo();
}

void VillageCtrl::reqBuildInfo() {
    for (const int cmd : {5020, 5027, 5028})
        send(cmd);
}

void VillageCtrl::reqDunInfo() {
    send(5000, Int16(ALL_DUNGEONS));
    send(5004);
}

void VillageCtrl::destory(int id) {
    // Remembered until the building is reported gone, so that `onBuildingsGone` can tell the
    // player's own demolitions from other losses.
    demolitions.insert(id);
    send(5024, Int32(id));
}

void VillageCtrl::read_new(const std::vector<int>& ids) {
    CCMD5029 seen;
    for (const int id : ids)
        seen.a_list.push_back({id});
    send(5029, seen);
}

void VillageCtrl::move(int id, int pos) {
    // Looked up before the move, after which the place belongs to the moved building. If 9 stands
    // where 7 is to go, both ids are noted below; on an empty place `other` is 7 itself.
    const SCMD5020Info* replaced = village().getBuildingByPos(pos);
    const int other = replaced ? replaced->a_id : id;
    // A refused move ends here: nothing is noted, announced or sent.
    if (!villageRules::move(village().editBuildings(), id, pos))
        return;
    placesShownFirst.note(id);
    placesShownFirst.note(other);
    GameDispatcher::sendNotify(BUILD_INFO_CHANGE);
    send(5026, CCMD5026{.a_id = id, .b_pos = pos});
}

void VillageCtrl::add_miner(int id) {
    SCMD5000Info* expedition = village().editCurDun();
    if (!expedition)
        return;
    // The note covers the whole crew of this expedition and not the one hero, as `onExpeditions`
    // keeps or replaces crews as a whole.
    crewsShownFirst.note(expedition->a_id.value);
    expedition->e_roles.push_back({id});
    GameDispatcher::sendNotify(DUN_INFO_CHANGE);
    send(5001, CCMD5001{.a_dun = Int16(village()._curDun), .b_id = id});
}

void VillageCtrl::sub_miner(int id) {
    SCMD5000Info* expedition = village().editCurDun();
    if (!expedition)
        return;
    crewsShownFirst.note(expedition->a_id.value);
    std::erase_if(expedition->e_roles, [id](const SCMD5000Role& hero) { return hero.a_id.value == id; });
    GameDispatcher::sendNotify(DUN_INFO_CHANGE);
    send(5002, CCMD5002{.a_dun = Int16(village()._curDun), .b_id = id});
}

void VillageCtrl::onBuildings(const SCMD5020& record) {
    SCMD5020 sent = record;
    // Only the place is carried over from what is shown; state and finish time come from the
    // server. A building that the record does not have yet is taken as sent.
    for (SCMD5020Info& building : sent.a_list)
        if (const SCMD5020Info* shown = village().getBuilding(building.a_id);
            shown && placesShownFirst.leavesOut(building.a_id))
            building.c_pos = shown->c_pos;
    village().setBuildInfo(sent, _Socket.answers(5020));
    GameDispatcher::sendNotify(BUILD_INFO_CHANGE);
}

void VillageCtrl::onExpeditions(const SCMD5000& record) {
    SCMD5000 sent = record;
    // As with places: a noted crew stays as shown, while the expedition's other fields are the
    // server's.
    for (SCMD5000Info& expedition : sent.a_dun_list)
        if (const SCMD5000Info* shown = village().getDunInfoById(expedition.a_id.value);
            shown && crewsShownFirst.leavesOut(expedition.a_id.value))
            expedition.e_roles = shown->e_roles;
    village().setDunInfo(sent);
    GameDispatcher::sendNotify(DUN_INFO_CHANGE);
}

void VillageCtrl::settleBuildings() {
    const double now = TimeMgr::getInstance().serverTimeSec();
    bool anyEnded = false;
    // The order of the two tests matters, for a building that has not run out must not use up its
    // turn. The record is changed at once, without waiting for the reply.
    for (SCMD5020Info& building : village().editBuildings())
        if (villageRules::hasRunOut(building, now) && takeTurnToAsk(buildingsAsked, building.a_id)) {
            building.g_finish_time = 0;
            building.d_state = 1;
            anyEnded = true;
        }
    // One round of requests serves all buildings, so three that end together still cause a single
    // `reqBuildInfo`.
    if (anyEnded)
        reqBuildInfo();
}

void VillageCtrl::settleExpeditions() {
    const double now = TimeMgr::getInstance().serverTimeSec();
    // Here each ended expedition is asked for by itself: `FINISH_DUN` reaches the listener set in
    // the constructor, which sends 5000 with its id. The pause keeps repeated calls from asking
    // again at once if the server still reports it as before.
    for (SCMD5000Info& expedition : village().editExpeditions())
        if (expeditionRules::stateOf(expedition, now) == ExpeditionState::ended &&
            takeTurnToAsk(dungeonsAsked, expedition.a_id.value)) {
            expedition.f_award_num = 1;
            GameDispatcher::sendNotify(FINISH_DUN, expedition.a_id.value);
        }
}

void VillageCtrl::onToolEffects(const SCMD5030& effects) {
    village()._tool_add_time = effects.a_add_time;
    village()._tool_add_rate = effects.b_add_rate.value;
    village()._tool_auto_time = effects.c_auto_time;
    GameDispatcher::sendNotify(BUILD_INFO_CHANGE);
}

void VillageCtrl::onResults(const SCMD5006& sent) {
    results->showTip(sent.a_list, LanguageConfig::phrase("地下城探索结束，获得:"));
}

void VillageCtrl::onBuildingsGone(const SCMD5021& gone) {
    // The id is erased from `demolitions` even if the record has no such building, so it cannot
    // linger. With 4 and 6 gone and only 4 demolished by the player, one message appears.
    for (const SCMD5021Info& each : gone.a_list)
        if (const SCMD5020Info* building = village().getBuilding(each.a_id); demolitions.erase(each.a_id) && building)
            warn(LanguageConfig::phrase("拆除成功!获得{0}木头", village().rowOf(*building).get_wood));
    // Must follow the loop, which still reads the wood gained from the buildings' rows.
    village().deleteBuildInfo(gone);
    GameDispatcher::sendNotify(BUILD_INFO_CHANGE);
}
