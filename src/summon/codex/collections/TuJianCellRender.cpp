/*
 * Draws one collection combo into a reusable cell. Each picture mixes two ids from the same
 * position in the row: the shown member gives the face and the stars, the required member decides
 * whether it is lit. The words take their colour from the combo as a whole, so they can stay dull
 * beside two lit pictures.
 */
#include "summon/codex/collections/TuJianCellRender.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "items/bag/ItemManager.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/Tujian2Mgr.h"
#include "summon/codex/codexRules.h"
#include "summon/codex/memberSlot.h"

namespace {

constexpr std::array slots{"tujian_head_1", "tujian_head_2", "tujian_head_3"};
constexpr int bonusText = 256;

} // namespace

void TuJianCellRender::onInitView() {
    for (std::size_t slot = 0; slot < slots.size(); ++slot)
        bindTouchEvent(slots[slot], {this, [this, slot] { openMember(slot); }});
    ItemCell::onInitView();
}

void TuJianCellRender::showItem(const TuJianZuHeVo* const& combo) {
    name = "collection" + std::to_string(combo->id);
    for (std::size_t slot = 0; slot < slots.size(); ++slot) {
        const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(combo->shownMembers()[slot]);
        const bool isCollected = Tujian2Mgr::getInstance().hasAnyFormOf(combo->members()[slot]);
        // Without a template the picture falls back to one star.
        showCodexMember(*this, slots[slot], {kind, kind ? kind->star : 1, isCollected});
    }
    showWords(*combo);
}

void TuJianCellRender::showWords(const TuJianZuHeVo& combo) {
    setText("_N_label_title",
            LanguageConfig::phrase("{0}：{1}", TuJianCmd::getXiLieTypeStr(combo.xiLieType), combo.zuHeName));
    const std::string bonus =
        LanguageConfig::Get(bonusText) + ItemManager::get_attri_format_3(combo.attributeType, combo.attributeValue);
    // Splits the bonus before its plus sign: "abc+50" gives "abc" and "+50". Without a plus,
    // `find` returns `npos`, which `min` cuts to the length; the second label is then empty.
    const std::size_t amountAt = std::min(bonus.find('+'), bonus.size());
    setText("_N_label_shuxing_1", bonus.substr(0, amountAt));
    setText("_N_label_shuxing_2", bonus.substr(amountAt));

    const std::uint32_t color =
        codexRules::isLit(combo) ? TuJianCmd::getXiLieTypeColor(combo.xiLieType) : TuJianCmd::uncollectedColor;
    for (const char* label : {"_N_label_title", "_N_label_shuxing_1", "_N_label_shuxing_2"})
        t(label)->setColor(color);
}

void TuJianCellRender::openMember(std::size_t slot) {
    // Looks the combo up at the tap, as the cell may have been given another since the binding.
    YLZiLiaoManager::getInstance().show_cfg(data().value()->shownMembers()[slot]);
}
