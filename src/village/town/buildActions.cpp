/*
 * Turns a player's wish to build, finish or demolish into a command to the server, after the
 * checks that the client can make itself. A build is refused or sent at once, while the other two
 * look up the building by its id and hand the command to a question as its handler. Those handlers
 * keep the id and not the record's pointer, since the list may have changed by the time of the
 * answer.
 */
#include "village/town/buildActions.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "tips/priceQuestion.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "village/VillageCtrl.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"

namespace {

constexpr int cancelText = 46;

// The allowance and the town hall's level are for the server to check.
std::string_view refusalOf(const VillageBuildCfg& kind) {
    // The first refusal that applies is the one shown: a player who lacks both wood and a free
    // team hears only of the wood.
    if (EconomyManager::getInstance().economy().build_wood < village().WoodNeed(kind))
        return "木材不足";
    if (village().isAtItsLimit(kind))
        return "该类建筑数量已达上限";
    return village().freeTeams() > 0 ? "" : "没有空闲的建筑小队";
}

} // namespace

void buildActions::build(const VillageBuildCfg& kind) {
    if (const std::string_view refusal = refusalOf(kind); !refusal.empty())
        return warn(LanguageConfig::phrase(refusal));
    // The plot comes from the village's _curPos, which must be set before the call.
    VillageCtrl::getInstance().startBuild(village()._curPos, kind.id);
    GameDispatcher::sendNotify(VillageInstance::VILLAGE_CHOOSE_BUILD_VIEW_CLOSE);
}

void buildActions::askToFinish(int buildingId) {
    const SCMD5020Info* building = village().getBuilding(buildingId);
    // Without the building or its timer no question opens. The price is worked out here, before
    // the question is put.
    if (building && villageRules::hasTimer(*building))
        askDiamondPrice(village().calSpeedCost(building->g_finish_time),
                        {nullptr, [buildingId] { VillageCtrl::getInstance().clear_cd(buildingId); }});
}

void buildActions::askToDemolish(int buildingId, const Handler<>& ordered) {
    const SCMD5020Info* building = village().getBuilding(buildingId);
    if (!building)
        return;
    const VillageBuildCfg& row = village().rowOf(*building);
    if (row.isTownHall())
        return warn(LanguageConfig::phrase("市政厅不能被拆除"));
    // Captures by value, as the answer may come after this call has returned. The caller's handler
    // runs as soon as destory returns.
    const auto demolish = [buildingId, ordered] {
        VillageCtrl::getInstance().destory(buildingId);
        ordered();
    };
    askWide(LanguageConfig::phrase("确认拆除建筑:{0}Lv.{1}?", row.name, row.level), {nullptr, demolish},
            {.OKLabel = LanguageConfig::phrase("确认拆除"), .CancelLabel = LanguageConfig::Get(cancelText)});
}
