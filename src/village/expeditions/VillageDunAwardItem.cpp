/*
 * Shows one dungeon's result: its title, its turns and a few award slots that showAward draws one
 * by one. Slots without an award are hidden, and awards beyond the last slot are left out.
 */
#include "village/expeditions/VillageDunAwardItem.h"

#include "core/tables/LanguageConfig.h"
#include "items/cards/CardFrame.h"
#include "tips/awards/awardRules.h"
#include "village/VillageMgr.h"

namespace {

constexpr int slotCount = 3, currencyGrade = 4;
constexpr double countSize = 28;

} // namespace

void VillageDunAwardItem::showItem(const SCMD5006Info& result) {
    const VillageDunCfg* dungeon = VillageMgr::getInstance().getDunCfg(result.a_id.value);
    name = "result" + result.a_id.toString();
    setText("_name", dungeon ? dungeon->title() : "");
    // Without a table row the title is empty and the label keeps the colour it had.
    if (dungeon)
        t("_name")->setColor(Color::StarColor(dungeon->quality));
    setText("_turn", LanguageConfig::phrase("探索{0}次", result.b_turns.toString()));
    for (int index = 0; index < slotCount; ++index) {
        const auto slot = q("_item" + std::to_string(index + 1));
        slot->setVisible(index < std::ssize(result.c_awards));
        if (slot->visible())
            showAward(slot, result.c_awards[index]);
    }
}

void VillageDunAwardItem::showAward(AnyControl slot, const SCMD5006Award& award) {
    const int type = award.a_type.value;
    // awardLook is not asked about types above wood; they get an empty look, but their amount is
    // still written.
    const AwardLook look = type <= AwardType::wood ? awardLook(type, award.b_cfg.value) : AwardLook{};
    const bool hasGrade = type == AwardType::item || type == AwardType::hero;
    CardFrame(*this, {.frame = "_tab", .picture = "_icon"}, slot)
        .showPicture(look.picture, hasGrade ? look.grade : currencyGrade);
    // An item or hero writes an empty name, which also clears what an earlier award left in the
    // slot.
    t("_award_name", slot)->setText(hasGrade ? "" : look.name);
    t("_award_name", slot)->setColor(look.nameColor);
    t("_award_num", slot)->setFontSize(countSize);
    t("_award_num", slot)->setText(LanguageConfig::phrase("x{0}", award.c_num));
}
