/*
 * Adapts the item, hero and economy managers to the two interfaces through which others ask about
 * prizes and energy. `joinItems` makes one adapter for each and registers it. The adapters hold no
 * data: each answer is looked up when it is asked for, so it follows the managers' present state.
 */
#include "items/joinItems.h"

#include "boot/game/reminders/EnergySource.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "tips/awards/AwardSource.h"
#include "vip/VipManager.h"

namespace {

struct AwardCatalogue : AwardSource {
    std::optional<Item> findItem(int cfgId) const override {
        const ItemCfg* row = ItemManager::getInstance().get_cfg(cfgId);
        // An unknown id gives no item rather than a blank one, and `findHero` does the same, so
        // callers have to handle the empty case.
        if (!row)
            return std::nullopt;
        return Item{row->id, row->name, row->quality, row->IconPath(), row->describe, row->role_cfg};
    }

    int countOwned(int cfgId) const override { return ItemManager::getInstance().get_num_by_cfg_id(cfgId); }

    std::string attributeText(std::string_view key, double value) const override {
        return ItemManager::get_attri_format_3(key, toInt32(value));
    }

    std::optional<Hero> findHero(int cfgId) const override {
        const MercInitCfgVo* row = YLStartManager::getInstance().getMercInitCfgVo(cfgId);
        if (!row)
            return std::nullopt;
        return Hero{row->name, row->star, row->resId, row->rank};
    }

    void showHeroDetail(int cfgId) const override { YLZiLiaoManager::getInstance().show_cfg(cfgId); }
};

struct PlayerEnergy : EnergySource {
    Energy playerEnergy() const override {
        return {EconomyManager::getInstance().economy().power,
                VipManager::getInstance().privilegeLimit(VIPTypeDefine::POWER_LIMIT_TYPE)};
    }
};

} // namespace

void joinItems() {
    // The registered pointers are used long after this call, so the adapters must never be
    // destroyed. As static locals they are made once, even if the function runs again.
    static auto& catalogue = forever(new AwardCatalogue);
    static auto& energy = forever(new PlayerEnergy);
    AwardSource::provide(&catalogue);
    EnergySource::provide(&energy);
}
