/*
 * Picks the home page's grid buttons from one constant table. `forTheGrid` looks up the gate of
 * each row, drops the rows without a positive place and returns pointers to the rest, sorted. A
 * row also carries its tap action and, for some features, a recount function that asks the
 * managers for fresh numbers. Several recounts send tab counts through `reportOnTab` before they
 * answer whether the red dot is due.
 */
#include "home/mainpage/buttons/featureRows.h"

#include "core/display/PopKey.h"
#include "core/tables/EntryMgr.h"
#include "guild/board/ChatMgr.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "home/mainpage/jumps.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"
#include "items/treasures/TreasureMgr.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "skills/talents/TalentController.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/hall/hallRules.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"
#include "welfare/activityRules.h"

#include <algorithm>

namespace {

// Hands the count back, so that a recount with a single number can send and test it in one
// expression.
int reportOnTab(int type, int key, int count) {
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, TabCount{type, key, count});
    return count;
}

bool recountHeroes() {
    reportOnTab(ContentType::TYPE_YL, PopKey::YINGLING_CP, 0);
    return YLStartManager::getInstance().new_mun() > 0;
}

bool recountSkills() {
    const int slots = TalentController::getInstance().getNowCanUpgradeNum();
    reportOnTab(ContentType::TYPE_SKILL, PopKey::UI_SKILL_TALENT, slots);
    return slots > 0;
}

// New items light the dot without entering the tab's count: with 2 new items and 0 treasures the
// tab gets 0, yet the result is true.
bool recountEquipment() {
    const int treasures = TreasureMgr::getInstance().countComposable();
    reportOnTab(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_COMPOSE, treasures);
    return ItemManager::getInstance().get_new_num() + treasures > 0;
}

bool recountGuild() {
    const int applications = ChatMgr::getInstance().getListNumByType(ChatVo::TYPE_APPLY);
    return reportOnTab(ContentType::TYPE_SOCIAL, PopKey::RANK, applications) > 0;
}

// Both tabs are told before the answer is formed, so a true `explored` can't keep the second count
// from being sent. With `explored` false and 3 runs, the tabs get 0 and 3 and the result is true.
bool recountDungeons() {
    const bool explored = GemCopyMgr::getInstance().isAutoOver();
    const int runs = hallRules::runsLeft();
    reportOnTab(ContentType::TYPE_GEM_COPY, PopKey::HZ_COPY, explored ? 1 : 0);
    reportOnTab(ContentType::TYPE_GEM_COPY, PopKey::YLD_COPY_ENTRANCE, runs);
    return explored || runs > 0;
}

bool canComposeHero() {
    return YLCailiaoMgr::getInstance().get_new() > 0;
}

bool hasVillageAwards() {
    return VillageMgr::getInstance().getDunAwardNum() > 0;
}

using namespace ContentType;
using namespace jumps;

constexpr FeatureRow table[] = {
    {1, 3, "mainpage_icon_sj", page<TYPE_YL, PopKey::YINGLING_SHENGJI>, recountHeroes},
    {2, 4, "mainpage_icon_hc", page<TYPE_SKILL, PopKey::UI_SKILL_AOYI>, recountSkills},
    {3, 5, "mainpage_icon_zb", page<TYPE_EQUIP, PopKey::UI_EQUIP>, recountEquipment},
    {4, 22, "mainpage_icon_bs", page<TYPE_GEM, PopKey::UI_GEM>},
    {9, 17, "mainpage_icon_hz", page<TYPE_EMBLEM, PopKey::UI_EMBLEM>},
    {8, 16, "mainpage_icon_mj", page<TYPE_GEM_COPY>, recountDungeons},
    {6, 8, "mainpage_icon_jl", page<TYPE_RANK, PopKey::UI_RANK_FP>, activityRules::isHasChongBangActivity},
    {7, 9, "mainpage_icon_cl", notification<YLCommonEvent::MERC_SHOW_BAG>, canComposeHero},
    {5, 7, "mainpage_icon_sjiao", page<TYPE_SOCIAL, PopKey::GUILD>, recountGuild},
    {10, 20, "mainpage_icon_fairy", page<TYPE_FAIRY_GET, PopKey::UI_FAIRY_GET>},
    {11, 23, "mainpage_icon_zh", page<TYPE_YL_EXCHANGE, PopKey::YL_EXCHANGE>},
    {12, 24, "mainpage_icon_vill", notification<VillageInstance::VILLAGE_VIEW_OPEN>, hasVillageAwards},
};

// A missing gate counts as place 0, which `forTheGrid` leaves out just like a gate whose sort is 0
// or less.
int placeOf(const FeatureRow* row) {
    const OpenCfg* gate = EntryMgr::getInstance().getOpenVo(row->sys);
    return gate ? gate->sort : 0;
}

} // namespace

std::vector<const FeatureRow*> featureRows::forTheGrid() {
    std::vector<const FeatureRow*> rows;
    for (const FeatureRow& row : table)
        if (placeOf(&row) > 0)
            rows.push_back(&row);
    // Stable, so rows with equal places keep the table's order: places 2, 1, 2 come out as second
    // row, first row, third row.
    std::ranges::stable_sort(rows, {}, placeOf);
    return rows;
}
