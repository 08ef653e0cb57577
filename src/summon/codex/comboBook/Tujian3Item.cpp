/*
 * Draws a team combo and its standing into a reusable cell. The roster supplies the next grade of
 * the same combo and the player's best grade of each member. `showItem` copies the member ids
 * first, since both the pictures and later taps read them by slot.
 */
#include "summon/codex/comboBook/Tujian3Item.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "summon/codex/memberSlot.h"

#include <algorithm>

namespace {

constexpr std::size_t heroSlots = 5;
constexpr int gradeText = 14;

std::string slotName(std::size_t slot) {
    return "combotujian_head_" + std::to_string(slot + 1);
}

std::string_view wordsFor(ComboStanding::Own standing) {
    return standing == ComboStanding::inLineUp ? "(已激活)" : standing == ComboStanding::everybody ? "(可激活)" : "";
}

CodexMember memberOf(int identity, int comboGrade) {
    YLStartManager& roster = YLStartManager::getInstance();
    // A best grade of 0 counts as not owned. Such a member is drawn in the combo's grade: best 0
    // and combo 3 show three stars unlit, best 5 and combo 3 show five stars lit.
    const int best = roster.get_main_id_star(identity);
    return {roster.getMercInitCfgVo(identity), std::max({best, comboGrade, 1}), best > 0};
}

} // namespace

void Tujian3Item::onInitView() {
    for (std::size_t slot = 0; slot < heroSlots; ++slot)
        bindTouchEvent(slotName(slot), {this, [this, slot] { openMember(slot); }});
    ItemCell::onInitView();
}

void Tujian3Item::showItem(const ComboStanding& combo) {
    const MercComboVo& row = *combo.vo;
    name = "combo" + std::to_string(row.id);
    members = row.role_arr;
    setText("_N_label_name", row.name);
    // The same test as the `strong` filter makes.
    setShown("_N_bitmap_ql", row.state > 0);
    showEffect("_N_label_effect", &row, LanguageConfig::phrase(wordsFor(combo.own)));
    // For a combo of grade 2 this asks for grade 3; if there is none, the label is emptied.
    showEffect("_N_label_effect2", YLStartManager::getInstance().get_star_combo(members, row.star + 1));
    for (std::size_t slot = 0; slot < heroSlots; ++slot)
        showCodexMember(*this, slotName(slot),
                        slot < members.size() ? memberOf(members[slot], row.star) : CodexMember{});
}

void Tujian3Item::showEffect(std::string_view label, const MercComboVo* row, std::string_view standing) {
    if (!row)
        return setText(label, "");
    setText(label, std::to_string(row->star) + LanguageConfig::Get(gradeText) + row->effect + std::string(standing));
    t(label)->setColor(Color::StarColor(row->star));
}

void Tujian3Item::openMember(std::size_t slot) {
    if (slot < members.size())
        YLZiLiaoManager::getInstance().show_cfg(members[slot]);
}
