/*
 * Picks the skills of a hand battle in a loop over the heroes. `show` opens a selection and calls
 * `askHero`, which points at the hero and waits for a tap or starts the timer for an automatic
 * pick; `pick` records the slot, and after a pause the timer calls `askHero` again. A complete
 * selection goes to the controller as orders. The timer is also a lock: while `nextStep` runs,
 * taps on the slots are ignored.
 */
#include "battle/screen/SkillBar.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MinorController.h"
#include "battle/screen/playOnce.h"

namespace {

constexpr Millis beforeAutomaticPick = 100, afterAutomaticPick = 200, afterTap = 150;
constexpr double markFrameRate = 21;
constexpr Point ringOffset{-19, -19}, arrowOffset{10, -80};

// The mode is kept in the controller, so it outlasts the single selection.
bool& isAutomatic() {
    return MinorController::getInstance()._isAutoHand;
}

void takeAway(Ref<EffectMovie>& clip) {
    if (clip)
        std::exchange(clip, nullptr)->removeFromParent(true);
}

} // namespace

SkillBar::SkillBar(const BaseView& screen, const UnitItems::Row& heroes, const AngerBar& anger, Ref<Sprite> clipLayer)
    : heroes(heroes), anger(anger), clipLayer(std::move(clipLayer)), slots(screen) {
    for (int number = 1; number <= SkillSelection::SLOTS; ++number)
        slots.slot(number)->addTouchListener({this, [this, number](TouchEvent& event) { touchSkill(number, event); }});
}

void SkillBar::show() {
    slots.setUp(true);
    slots.showMode(isAutomatic());
    // A step left over from an earlier selection would otherwise act on the new one.
    nextStep.stop();
    endPress();
    selection.emplace(BattleConditionMgr::getInstance().getMyYLConditions());
    selection->isAngerFull = anger.showsFull();
    askHero();
}

void SkillBar::updateAnger() {
    if (!selection)
        return;
    // Noted even while the timer runs; the slots are then redrawn with it when `askHero` comes to
    // the next hero.
    selection->isAngerFull = anger.showsFull();
    if (waitsForTheHand())
        slots.fill(*selection);
}

void SkillBar::hide() {
    selection.reset();
    nextStep.stop();
    endPress();
    takeAway(ring);
    takeAway(arrow);
    slots.setUp(false);
}

void SkillBar::changeAuto() {
    // While the timer runs, the new mode waits for the next `askHero`, and a pick that is already
    // due is still made. Calling `askHero` here as well would disturb that step.
    const bool wasWaiting = waitsForTheHand();
    isAutomatic() = !isAutomatic();
    slots.showMode(isAutomatic());
    if (wasWaiting)
        askHero();
}

void SkillBar::endPress() {
    press.cancel();
    slots.hideInfo();
}

bool SkillBar::waitsForTheHand() const {
    return selection && !nextStep.running();
}

void SkillBar::askHero() {
    slots.askForTap(!selection->isComplete() && !isAutomatic());
    if (selection->isComplete()) {
        takeAway(arrow);
        // The selection is closed before `setCmd` runs, so taps and anger updates find nothing
        // open from then on.
        return MinorController::getInstance().setCmd(std::exchange(selection, std::nullopt)->orders());
    }
    pointAt(heroes.find(selection->heroId()));
    slots.fill(*selection);
    // With no free slot there is nothing to tap, so the timer moves on in hand mode too.
    // `pickAutomatically` then picks slot 0 and plays no ring.
    if (isAutomatic() || selection->highestFreeSlot() == 0)
        nextStep.start(beforeAutomaticPick, {this, &SkillBar::pickAutomatically});
}

void SkillBar::touchSkill(int number, TouchEvent& event) {
    if (!waitsForTheHand())
        return;
    const SkillSelection::Slot slot = selection->slot(number);
    if (event.touch(TouchPhase::began)) {
        playRing(number);
        pressedSlot = number;
        press.begin({this, [this, hero = selection->heroId(), slot] { slots.showInfo(hero, slot.skillId); }});
    } else if (const Touch* touch = event.touch(TouchPhase::ended); touch && number == pressedSlot) {
        slots.hideInfo();
        // Only a short tap on a free slot picks. Other slots still play the ring and tell of their
        // skill when held, but leave the selection alone.
        if (press.end(*touch) == LongPress::tap && slot.state == SkillSelection::Slot::free)
            pick(number, afterTap);
    }
}

void SkillBar::pickAutomatically() {
    const int number = selection->highestFreeSlot();
    if (number > 0)
        playRing(number);
    pick(number, afterAutomaticPick);
}

void SkillBar::pick(int number, Millis pause) {
    // Ends a hold that is under way, so that no panel for this hero opens or stays during the
    // pause.
    endPress();
    selection->pick(number);
    nextStep.start(pause, {this, &SkillBar::askHero});
}

void SkillBar::playRing(int number) {
    const Ref<DisplayObject> slot = slots.slot(number);
    takeAway(ring);
    ring = playOnce(*clipLayer, "Assets/Ui/cave/effect/dianji.atf",
                    {slot->x() + ringOffset.x, slot->y() + ringOffset.y}, markFrameRate);
}

void SkillBar::pointAt(const UnitItem* hero) {
    takeAway(arrow);
    if (!hero)
        return;
    arrow = clipLayer->add<EffectMovie>();
    arrow->name = "turnArrow";
    arrow->FrameRate = markFrameRate;
    arrow->IsCenterPivot = true;
    arrow->setPosition(hero->sprite->x() + arrowOffset.x, hero->sprite->y() + arrowOffset.y);
    arrow->ResetAndPlay("Assets/Ui/cave/effect/jiantou.atf", 0, true);
}
