// The village's town: building, upgrading, moving and demolishing, and what its combos are worth.
#include "practice/rules/village.h"

#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

using namespace villageRules;

namespace {

constexpr int shorterRunsCombo = 6, moreWoodCombo = 7, cheaperBuildingCombo = 9;

// A row of the combo table: what the combo with this id is worth at this level.
struct ComboBonus {
    int id = 0, lv = 0, percent = 0;
};
BOOST_DESCRIBE_STRUCT(ComboBonus, (), (id, lv, percent))

const VillageBuildCfg& rowOf(const SCMD5020Info& building) {
    // Not checked for null: build and upgrade store a row's id only after finding that row in the
    // table.
    return *Village::tables().getBuildCfg(building.b_cfg.value);
}

// Of a combo that is active twice, the better one counts.
int bonusOf(int comboId, const std::vector<VillageBuildComboInfo>& active) {
    // Stays 0 when the combo isn't active. Active at 5 and at 10 percent, it gives 10, not 15.
    int best = 0;
    for (const VillageBuildComboInfo& combo : active)
        for (const ComboBonus& bonus : sampleTables::kept<ComboBonus>("LoadJIT/village_combo.xml"))
            if (combo.combo_id == comboId && bonus.id == comboId && bonus.lv == combo.comboCfg->lv)
                best = std::max(best, bonus.percent);
    return best;
}

SCMD5027 teamsOf(Session& session) {
    constexpr int teams = VIPTypeDefine::VIP_PRIVILEGE_VILLAGE;
    // 0 when no higher level brings more teams, and then the next limit is told as 0 too.
    const int next = vip::levelWithMore(session, teams);
    return {.a_limit = vip::limit(session, teams),
            .b_next_lv = next,
            .c_next_limit = next == 0 ? 0 : vip::limitAt(next, teams)};
}

// Null, with the request refused, when the village has no such building.
SCMD5020Info* findBuilding(Session& session, Village& village, int id) {
    const auto found = std::ranges::find(village.buildings, id, &SCMD5020Info::a_id);
    if (found != village.buildings.end())
        return &*found;
    session.refuse("That building is gone.");
    return nullptr;
}

// Returns the first thing in the way, as text for the player, or an empty text when work may
// begin. Without a town hall its level counts as 0, so rows that need none can still be built.
std::string obstacleTo(Session& session, const Village& village, const VillageBuildCfg& row) {
    const VillageBuildCfg* hall = townHall(Village::tables(), village.buildings);
    if (row.main_lv_need > (hall ? hall->level : 0))
        return "That needs a town hall of level " + std::to_string(row.main_lv_need) + ".";
    if (row.pros_need > sumOf(Village::tables(), village.buildings, &VillageBuildCfg::pros))
        return "That needs a prosperity of " + std::to_string(row.pros_need) + ".";
    return teamsAtWork(village.buildings, worldClock::now()) < teamsOf(session).a_limit.value
               ? ""
               : "All building teams are at work.";
}

// Takes the wood for that row and starts the building's timer; or refuses.
bool beginWork(Session& session, const Village& village, SCMD5020Info& building, const VillageBuildCfg& row) {
    // Asked before the payment, so that an obstacle costs no wood.
    if (const std::string obstacle = obstacleTo(session, village, row); !obstacle.empty()) {
        session.refuse(obstacle);
        return false;
    }
    if (!purse::pay(session, Currency::wood, reducedWood(row.need_wood, village.rates().a_build_wood_des_rate.value)))
        return false;
    // The building keeps its present row while the work lasts; finishDueBuildings moves it on. A
    // finish time other than 0 marks it as being worked on.
    building.f_start_time = worldClock::now();
    building.g_finish_time = worldClock::now() + row.build_time;
    return true;
}

// Opening the village has already finished what was due, so the list is up to date.
const Rule tellBuildings(5020, [](Session& session, const Request&) {
    const Village village(session);
    session.send(5020, SCMD5020{village.buildings});
});
const Rule tellTeams(5027, [](Session& session, const Request&) { session.send(5027, teamsOf(session)); });
const OnVipRaised tellNewTeams([](Session& session) { session.send(5027, teamsOf(session)); });
const Rule tellRates(5028, [](Session& session, const Request&) { session.send(5028, Village(session).rates()); });

const Rule build(5022, [](Session& session, const Request& request) {
    const auto order = request.as<CCMD5022>();
    const VillageTables& tables = Village::tables();
    const VillageBuildCfg* row = tables.getBuildCfg(order.b_id.value);
    Village village(session);
    // Higher levels are reached through upgrade alone. The row is null for an unknown id, which
    // has to be tested before its level is read.
    if (!row || row->level != 1 || !isPlot(order.a_pos.value) ||
        std::ranges::count(village.buildings, order.a_pos, &SCMD5020Info::c_pos) > 0)
        return session.refuse("That can't be built there.");
    // The table's base plus the land that the buildings bring: a base of 8 and a hall worth 2
    // allow ten buildings.
    if (std::ssize(village.buildings) >=
        sampleTables::systemValue(baseLandValue) + sumOf(tables, village.buildings, &VillageBuildCfg::land))
        return session.refuse("Upgrade the town hall to own more buildings.");
    if (countOfKind(tables, village.buildings, row->type) >= row->max_num)
        return session.refuse("The village has enough of those.");
    SCMD5020Info building{
        .a_id = village.lastBuildingId + 1, .b_cfg = row->id, .c_pos = order.a_pos, .d_state = 0, .e_new = 0};
    // The building is still a local here, and its number isn't used up yet, so a refusal leaves
    // the village unchanged.
    if (!beginWork(session, village, building, *row))
        return;
    // Counts upwards and isn't lowered by demolish, so the id of a demolished building isn't given
    // out again.
    village.lastBuildingId = building.a_id;
    village.buildings.push_back(building);
    village.tellTown();
});

const Rule upgrade(5023, [](Session& session, const Request& request) {
    Village village(session);
    SCMD5020Info* building = findBuilding(session, village, request.as<Int32>().value);
    if (!building)
        return;
    const VillageBuildCfg* next = Village::tables().getBuildCfg(rowOf(*building).next_id);
    // At the top level next_id leads to no row. A building still being worked on has to be
    // finished first.
    if (!next || building->g_finish_time > 0)
        return session.refuse("That building can't be upgraded now.");
    // The pointer leads into village.buildings, so the timer is set on the kept building itself.
    if (beginWork(session, village, *building, *next))
        village.tellTown();
});

const Rule demolish(5024, [](Session& session, const Request& request) {
    const int id = request.as<Int32>().value;
    Village village(session);
    const SCMD5020Info* building = findBuilding(session, village, id);
    if (!building)
        return;
    if (rowOf(*building).isTownHall())
        return session.refuse("A village needs its town hall.");
    // The wood is added before the erasing, after which the pointer no longer leads to this
    // building.
    purse::add(session, Currency::wood, rowOf(*building).get_wood);
    std::erase_if(village.buildings, [id](const SCMD5020Info& each) { return each.a_id == id; });
    session.send(5021, SCMD5021{{{id}}});
    // The rates are told again because a combo may have lost one of its buildings. Of the
    // buildings, just the removed id is sent.
    session.send(5028, village.rates());
});

const Rule finishAtOnce(5025, [](Session& session, const Request& request) {
    Village village(session);
    SCMD5020Info* building = findBuilding(session, village, request.as<Int32>().value);
    // Opening the village finishes buildings whose time is up and sets their finish time to 0, so
    // a late request ends here without a charge.
    if (!building || building->g_finish_time == 0) // it was finished meanwhile, for nothing
        return;
    if (!purse::pay(session, Currency::diamonds,
                    speedCost(Village::tables().buildingPrices(), building->g_finish_time - worldClock::now())))
        return;
    // Makes the building due now, so that it goes through the same steps as one whose time ran
    // out, with the town and any new expeditions told.
    building->g_finish_time = worldClock::now();
    village.finishDueBuildings();
});

const Rule moveBuilding(5026, [](Session& session, const Request& request) {
    const auto order = request.as<CCMD5026>();
    Village village(session);
    if (!isPlot(order.b_pos.value) || !villageRules::move(village.buildings, order.a_id, order.b_pos.value))
        return session.refuse("That can't be moved there.");
    village.tellTown();
});

const Rule markSeen(5029, [](Session& session, const Request& request) {
    const auto seen = request.as<CCMD5029>();
    Village village(session);
    // Clears the mark that finishDueBuildings sets. Ids that the village doesn't have are passed
    // over.
    for (SCMD5020Info& building : village.buildings)
        if (std::ranges::count(seen.a_list, building.a_id, &CCMD5029Info::a_id) > 0)
            building.e_new = 0;
    village.tellTown();
});

} // namespace

// Built on the first call and shared by all villages after that. The tables ask for their files by
// bare name, and the reader puts the folder in front.
const VillageTables& Village::tables() {
    static auto& sample = forever(new VillageTables([](std::string_view file, const Handler<XMLParser::Source>& read) {
        sampleTables::withRoot("LoadJIT/" + std::string(file),
                               {nullptr, [&](const pugi::xml_node& root) { read(root); }});
    }));
    return sample;
}

// Opening a village brings it up to date and may send messages. Dungeons that the hall already
// allows are added first and silently, so that finishDueBuildings tells the expeditions only when
// a building finished just now has opened more.
Village::Village(Session& session) : Kept(session, "village"), session(session) {
    openDungeons();
    finishDueBuildings();
}

// Worked out afresh from the buildings at each call, so there is no stored rate to keep in step.
SCMD5028 Village::rates() const {
    const auto active = activeCombos(tables(), buildings);
    return {.a_build_wood_des_rate = bonusOf(cheaperBuildingCombo, active),
            .b_mine_time_des_rate = bonusOf(shorterRunsCombo, active),
            .c_mine_wood_add_rate = bonusOf(moreWoodCombo, active)};
}

void Village::finishDueBuildings() {
    bool anyFinished = false;
    for (SCMD5020Info& building : buildings) {
        if (!hasRunOut(building, worldClock::now()))
            continue;
        // A building that already stood has been upgraded and takes the next row; a new one keeps
        // the row it was built with. This must be asked before the state is set to 1 below.
        if (isBuilt(building))
            building.b_cfg = rowOf(building).next_id;
        building.d_state = building.e_new = 1;
        // 0 means that no work is going on, which upgrade and finishAtOnce test for.
        building.f_start_time = building.g_finish_time = 0;
        anyFinished = true;
    }
    if (anyFinished)
        tellTown();
    // After the loop, since a town hall finished in it may allow more dungeons.
    if (openDungeons())
        tellExpeditions();
}

// The hall's value is the highest dungeon id that is open. With 1 and 2 present and a value of 3,
// just 3 is added. None is ever removed here, and without a hall none is added. Returns whether
// there are new ones.
bool Village::openDungeons() {
    const std::size_t before = expeditions.size();
    const VillageBuildCfg* hall = townHall(tables(), buildings);
    for (int id = 1; hall && id <= hall->value; ++id)
        if (std::ranges::count(expeditions, Int16(id), &SCMD5000Info::a_id) == 0)
            expeditions.push_back({.a_id = id});
    return expeditions.size() > before;
}

// Both go together because the rates follow from which buildings stand where and at what level.
void Village::tellTown() {
    session.send(5020, SCMD5020{buildings});
    session.send(5028, rates());
}

void Village::tellExpeditions() {
    session.send(5000, SCMD5000{expeditions});
}
