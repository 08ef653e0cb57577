#include "growth/stars/YLCPManager.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

namespace {

struct MaterialColumns {
    int id = 0, item_id = 0, num = 0, type = 0;
};
BOOST_DESCRIBE_STRUCT(MaterialColumns, (), (id, item_id, num, type))

bool isOwned(const MerCpStuffVo& material) {
    const int owned = material.type == MerCpStuffVo::ITEM
                          ? ItemManager::getInstance().get_num_by_cfg_id(material.id)
                          : YLStartManager::getInstance().get_num_by_cfg_id(material.id);
    return owned >= material.num;
}

} // namespace

const MercCpVo* YLCPManager::get_compose_cfg(int cfgId) {
    if (!steps)
        steps = XMLParser::parseItemToArray<MercCpVo>({"yl_compose.xml", "item"});
    const auto found = std::ranges::find(*steps, cfgId, &MercCpVo::mer1);
    return found == steps->end() ? nullptr : &*found;
}

std::vector<MerCpStuffVo> YLCPManager::get_compose_stuff(int id) {
    if (!materials) {
        materials.emplace();
        for (const auto& row : readOptionalTable<MaterialColumns>("merc_upstar_stuff.xml"))
            (*materials)[row.id].push_back({row.item_id, row.num, row.type});
    }
    const auto* group = findIn(*materials, id);
    return group ? *group : std::vector<MerCpStuffVo>();
}

bool YLCPManager::checkCanCp(const MercBaseInfo& hero) {
    const MercCpVo* step = get_compose_cfg(hero.mercCfgId);
    return step && hero.mercLv >= step->lv && std::ranges::all_of(get_compose_stuff(step->stuff_id), isOwned);
}
