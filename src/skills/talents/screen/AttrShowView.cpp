/*
 * Draws a hero's attribute slots and lights the one to train next; a tap stores the tapped
 * attribute and opens the preview on it.
 */
#include "skills/talents/screen/AttrShowView.h"

#include "core/color/Color.h"
#include "heroes/roster/HeroSet.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/Talentmanager.h"
#include "skills/talents/talentSlots.h"
#include "skills/talents/talentTextRules.h"

namespace {

constexpr std::string_view highlightClip = "Assets/Effects/ui/talent/talentSelect.atf";
constexpr double withoutEnd = 0, highlightFrameRate = 21;

} // namespace

AttrShowView::AttrShowView() : TalentPage("skill/talent_list_1.ui", Talents::LAST_ATTRIBUTE) {}

void AttrShowView::showHero(const MercBaseInfo& hero, const Talents& talents) {
    setText("_N_label_title_1", talentTextRules::trainingPlaces());
    if (const MercInitCfgVo* kind = templateOf(hero)) {
        t("_N_label_name")->setColor(Color::StarColor(kind->star));
        setText("_N_label_name", kind->name);
    }
    // Slot numbers start at 1 and serve three lookups: the element name, the attribute and the
    // level.
    for (int slot = 1; slot <= Talents::LAST_ATTRIBUTE; ++slot)
        showAttributeSlot(*this, slotName(slot), Talentmanager::getInstance().attributeOf(hero, slot),
                          talents.level(slot));
    playOnSlot(highlight, talentRules::nextAttribute(talents), highlightClip, withoutEnd, highlightFrameRate);
}

void AttrShowView::onSlotTapped(int index) {
    if (const MercBaseInfo* hero = Talentmanager::currentSelectmerVo()) {
        // The level is read again at the tap, so it is the stored one even if the page was drawn
        // earlier. `attrObj` must be set before the preview opens, because the preview reads it
        // when it becomes active.
        const int level = TalentController::getInstance().talentsOf(hero->mercId).level(index);
        Talentmanager::getInstance().attrObj = SCMD1544AttrInfo{index, level};
        openPreview(true);
    }
}
