/*
 * Answers from two tables which template a hero can become, from what level and for which
 * materials, and whether enough is owned. The hero's template leads to a step, and the step's
 * `stuff_id` to a group of materials. A template without a step cannot star up. The class also
 * holds one hero's ID and announces each setting of it.
 */
#include "growth/stars/YLCPManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>

namespace {

// The columns as the file names them: `id` is the group, while `item_id` becomes the `id` of a
// `MerCpStuffVo`.
struct MaterialColumns {
    int id = 0, item_id = 0, num = 0, type = 0;
};
BOOST_DESCRIBE_STRUCT(MaterialColumns, (), (id, item_id, num, type))

bool isOwned(const MerCpStuffVo& material) {
    // For heroes this can be higher than the count in `starRules`, which takes only the free and
    // unlocked ones.
    const int owned = material.type == MerCpStuffVo::ITEM
                          ? ItemManager::getInstance().get_num_by_cfg_id(material.id)
                          : YLStartManager::getInstance().get_num_by_cfg_id(material.id);
    return owned >= material.num;
}

std::vector<MercCpVo> readSteps() {
    return XMLParser::parseItemToArray<MercCpVo>({"yl_compose.xml", "item"});
}

std::map<int, std::vector<MerCpStuffVo>> readMaterials() {
    std::map<int, std::vector<MerCpStuffVo>> groups;
    // Rows with the same ID gather in one group, and their order there decides which slot of the
    // page each takes.
    for (const auto& row : readOptionalTable<MaterialColumns>({"merc_upstar_stuff.xml", "item"}))
        groups[row.id].push_back({row.item_id, row.num, row.type});
    return groups;
}

} // namespace

YLCPManager::YLCPManager() : steps(&readSteps), materials(&readMaterials) {}

const MercCpVo* YLCPManager::get_compose_cfg(int cfgId) const {
    const auto found = std::ranges::find(*steps, cfgId, &MercCpVo::mer1);
    return found == steps->end() ? nullptr : &*found;
}

std::vector<MerCpStuffVo> YLCPManager::get_compose_stuff(int id) const {
    return valueIn(*materials, id);
}

bool YLCPManager::checkCanCp(const MercBaseInfo& hero) const {
    const MercCpVo* step = get_compose_cfg(hero.mercCfgId);
    // An empty group passes `all_of`, so a step without materials asks for the level alone.
    return step && hero.mercLv >= step->lv && std::ranges::all_of(get_compose_stuff(step->stuff_id), isOwned);
}

std::optional<int> YLCPManager::neededLevel(const MercBaseInfo& hero) const {
    const MercCpVo* step = get_compose_cfg(hero.mercCfgId);
    return step ? std::optional(step->lv) : std::nullopt;
}

SCMD1501Info YLCPManager::getAfterAttri(const SCMD1501Info& cmd, int lv1, int lv2, int mer1, int mer2) {
    SCMD1501Info values = YLStartManager::getInstance().getAfterAttri(cmd, lv1, lv2, mer1, mer2);
    values.r_lead_skill = cmd.r_lead_skill;
    values.s_aoyi_skill = cmd.s_aoyi_skill;
    return values;
}

std::string YLCPManager::get_des(int type, int id) {
    // Both sides are reduced to item or hero before they are compared. Types 2 and 3 thus match
    // each other, while an item never matches a hero template with the same ID.
    for (const MercStuff2Vo& source : YLCailiaoMgr::getInstance().getStuff2())
        if (source.id == id && (source.type == MerCpStuffVo::ITEM) == (type == MerCpStuffVo::ITEM))
            return source.des;
    return {};
}

void YLCPManager::setMER_ID(int mercId) {
    MER_ID_ = mercId;
    // Goes out even when the ID is the one already held.
    GameDispatcher::sendNotify(YLCommonEvent::MERC_CP_ID_CHANGE);
}
