/*
 * Carries the life of a page with numbered slots: init names the layout, onInitView binds the
 * slots and draws, and update passes the selected hero with his talents to the derived showHero. A
 * tap goes from its binding to the derived onSlotTapped with the slot's number, counted from 1.
 */
#include "skills/talents/screen/TalentPage.h"

#include "pages/ShowContentEvent.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/Talentmanager.h"
#include "skills/talents/talentTextRules.h"

namespace {

constexpr int backgroundPicture = 7;
constexpr std::string_view upgradeClip = "Assets/Effects/ui/talent/talentUp.atf";
constexpr double upgradeSeconds = 1, upgradeFrameRate = 10;

} // namespace

void TalentPage::init() {
    ModuleBaseView::init();
    setUiRPath(layoutPath);
}

void TalentPage::onInitView() {
    bitmap("_N_bitmap_bgnew")->load(talentTextRules::picturePath(backgroundPicture));
    for (int index = 1; index <= slotCount; ++index)
        bindTouchEvent(slotName(index), {this, [this, index] { onSlotTapped(index); }});
    // Earlier calls of update were dropped by its skin check, so this one draws what they could
    // not.
    update();
}

void TalentPage::update() {
    if (!skin())
        return;
    const MercBaseInfo* hero = Talentmanager::currentSelectmerVo();
    setShown("heroTalents", hero != nullptr);
    if (hero)
        showHero(*hero, TalentController::getInstance().talentsOf(hero->mercId));
}

// The range is checked before the map is used, since upgrades[index] creates an entry for whatever
// number it gets.
void TalentPage::upgrade(int index) {
    if (skin() && index >= 1 && index <= slotCount)
        playOnSlot(upgrades[index], index, upgradeClip, upgradeSeconds, upgradeFrameRate);
}

void TalentPage::openPreview(bool ofAttribute) {
    // Set before the event, so that the flag already stands when the preview opens.
    Talentmanager::getInstance().isShowAttr = ofAttribute;
    ShowContentEvent::send(ContentType::TYPE_SKILL_PREVIEW, PopKey::UI_SKILL_TALENT_PREVIEW);
}

void TalentPage::playOnSlot(EffectSlot& effect, int index, std::string_view path, double seconds, double frameRate) {
    effect.play(*container("effects", q(slotName(index))), path, {.seconds = seconds, .frameRate = frameRate});
}
