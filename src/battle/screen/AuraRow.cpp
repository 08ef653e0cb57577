/*
 * Binds the ten icon slots of one side by their layout names and fills them in the order of the
 * side's buffs. Slots beyond the list are hidden, and buffs beyond the tenth are left out.
 */
#include "battle/screen/AuraRow.h"

#include "battle/run/battlePictures.h"
#include "heroes/skills/SkillMgr.h"

namespace {

constexpr int slotCount = 10, firstOwnSlot = 1, firstEnemySlot = 21;

std::string iconOf(int buffId) {
    // A buff without a row, or with a `resId` of 0 or less, gives an empty path but still takes up
    // its slot.
    const SkillBuffInfo* buff = SkillMgr::getInstance().getBuffCfg(buffId);
    return buff && buff->resId > 0 ? battlePictures::buffIcon(buff->resId) : "";
}

} // namespace

AuraRow::AuraRow(const BaseView& screen, bool isOwn)
    : ground(screen.q(isOwn ? "_N_canvas_ghbg_1" : "_N_canvas_ghbg_2")),
      caption(screen.q(isOwn ? "_N_label_gh_1" : "_N_label_gh_2")) {
    // The own side has `_N_buff1` to `_N_buff10`, the enemy's `_N_buff21` to `_N_buff30`.
    for (int i = 0; i < slotCount; ++i)
        slots.push_back(screen.bitmap("_N_buff" + std::to_string((isOwn ? firstOwnSlot : firstEnemySlot) + i)));
    show({});
}

void AuraRow::show(const std::vector<int>& buffIds) {
    ground->setVisible(!buffIds.empty());
    caption->setVisible(!buffIds.empty());
    for (std::size_t i = 0; i < slots.size(); ++i) {
        slots[i]->setVisible(i < buffIds.size());
        slots[i]->load(i < buffIds.size() ? iconOf(buffIds[i]) : "");
    }
}
