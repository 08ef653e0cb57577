/*
 * Loads the three gem tables and answers questions about holes, careers and the team's set bonus.
 * The constructor dereferences each table so that it is read at once and not at its first use. The
 * set bonus is worked out anew at each call from the roster.
 */
#include "emblems/gems/GemMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

GemMgr::GemMgr()
    : holes([] { return XMLParser::parseItemToDic(&GemLvCfg::id, "gem_hole.xml"); }),
      kindOrders([] { return XMLParser::parseItemToDic(&GemTypeCfg::id, "gem_wear.xml"); }),
      bonuses([] { return SetBonusTable(XMLParser::parseItemToArray<GemActiveCfg>("gem_activate.xml")); }) {
    *holes; // all three are read with the model
    *kindOrders;
    *bonuses;
}

int GemMgr::getOpenLv(int pos) const {
    const GemLvCfg* hole = findIn(*holes, pos);
    // A hole without a row gets 0, which `gemRules::holesOf` takes as no level to reach.
    return hole ? hole->lv : 0;
}

const GemTypeCfg* GemMgr::getTypeCfg(int career) const {
    return findIn(*kindOrders, career);
}

// Pools the gems of the whole battle team. Heroes without a stored record and gems without a table
// row are left out.
TeamActivation GemMgr::getYLGemsInfo() const {
    const YLStartManager& roster = YLStartManager::getInstance();
    std::vector<int> levels;
    for (const MercBaseInfo& hero : roster.getTeamMember(MercBaseInfo::BATTLE_TEAM))
        if (const SCMD1501Info* values = roster.getExInfoByMercId(hero.mercId))
            for (const SCMD1501Stone& stone : values->q_stone)
                if (const ItemCfg* gem = ItemManager::getInstance().get_cfg(stone.a_stoneId.value))
                    levels.push_back(gem->level);
    return bonuses->activationOf(std::move(levels));
}

std::string GemMgr::getGemIconNameByLevel(int level) {
    // There are icons for 1 to 5 only: 0 shows the first and 9 the fifth.
    return "gem_icon_" + std::to_string(std::clamp(level, 1, 5));
}
