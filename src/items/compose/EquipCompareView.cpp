/*
 * Shows an item's heading and, for each of five team places, how it compares with what the hero
 * wears. The slots are made once with the layout, and fill sets them anew from the target in the
 * compose model, which must be set beforehand. A gem gets its description in place of a value, and
 * no comparisons.
 */
#include "items/compose/EquipCompareView.h"

#include "core/color/Color.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"

namespace {

constexpr int teamSize = 5;

using equipRules::Stat;
constexpr std::pair<Stat, std::string_view> valueIcons[] = {
    {Stat::attack, "_N_atk"}, {Stat::defence, "_N_def"}, {Stat::hitPoints, "_N_hp"}};

std::string qualityText(int quality) {
    constexpr int firstNamed = 2, lastNamed = 5, firstName = 706;
    // Quality 2 takes text 706 and quality 5 takes 709; others get no text.
    return quality >= firstNamed && quality <= lastNamed ? LanguageConfig::Get(firstName + quality - firstNamed) : "";
}

bool isGem(const ItemCfg& item) {
    return item.type_1 == ItemType::GEM;
}

} // namespace

void EquipCompareView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_EQUIP_COMPARE,
           .layout = "item/item_cp_compare.ui",
           .veil = Veil::night,
           .closeButton = "_N_btn_resultclose",
           .closeText = 1388});
}

void EquipCompareView::onInitView() {
    for (int place = 1; place <= teamSize; ++place)
        slots.emplace_back(*this, container("playemc_" + std::to_string(place)));
}

void EquipCompareView::fill() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(EquipComposeMrg::getInstance()._cp_target);
    // An unknown target leaves the controls as they were.
    if (!item)
        return;
    showHeading(*item);
    // Kept in a local for the whole loop, since hero points into it.
    const std::vector<MercBaseInfo> team = YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM);
    for (std::size_t place = 0; place < slots.size(); ++place) {
        // A team of three leaves places 3 and 4, counted from 0, empty; heroes past the fifth are
        // not shown.
        const MercBaseInfo* hero = place < team.size() ? &team[place] : nullptr;
        slots[place].showHero(hero);
        slots[place].showComparison(hero && !isGem(*item) ? compareRules::compare(*item, *hero)
                                                          : compareRules::Comparison());
    }
}

void EquipCompareView::showHeading(const ItemCfg& item) {
    setText("_N_label_name", item.name + " Lv." + std::to_string(item.level));
    t("_N_label_name")->setColor(Color::StarColor(item.quality));
    setText("_N_label_specialinfo", isGem(item) ? "" : qualityText(item.quality));

    // Without a value, as for a gem, the loop below hides all three icons.
    const auto value = isGem(item) ? std::nullopt : equipRules::mainValue({}, item);
    setText("_N_canvas_basicnum", isGem(item) ? item.desc() : value ? std::to_string(value->amount) : "");
    for (const auto& [stat, icon] : valueIcons)
        setShown(icon, value && value->stat == stat);
}

void EquipCompareView::popBack(Sprite& layer) {
    // Puts the slots back to the default comparison before the window leaves, so the next opening
    // does not begin with this item's results.
    for (CompareSlot& slot : slots)
        slot.showComparison({});
    PopWindow::popBack(layer);
}
