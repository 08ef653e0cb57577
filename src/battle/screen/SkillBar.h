// The skill bar of a hand battle. It asks the heroes one by one: a tap on a slot picks its skill and a hold tells of
// it, or the bar picks by itself. After the last pick it sends the orders, and stays up while they are played.
#pragma once

#include "battle/cards/AngerBar.h"
#include "battle/screen/SkillSlots.h"
#include "battle/screen/UnitItems.h"
#include "engine/loop/Timer.h"
#include "ui/widgets/LongPress.h"

class SkillBar : public Owner {
public:
    SkillBar(const BaseView& screen, const UnitItems::Row& heroes, const AngerBar& anger, Ref<Sprite> clipLayer);

    void show(); // and opens a selection
    void hide(); // one that is open is dropped
    bool isUp() const { return slots.isUp(); }

    void changeAuto();
    void updateAnger(); // the bar has another value
    void endPress();    // without a pick

private:
    bool waitsForTheHand() const;
    void askHero();
    void touchSkill(int number, TouchEvent& event);
    void pickAutomatically();
    void pick(int number, Millis pause);
    void playRing(int number);
    void pointAt(const UnitItem* hero); // or at nobody

    const UnitItems::Row& heroes;
    const AngerBar& anger;
    const Ref<Sprite> clipLayer;
    SkillSlots slots;
    Ref<EffectMovie> ring, arrow;

    std::optional<SkillSelection> selection;
    Timer nextStep; // an automatic pick, or the next hero
    LongPress press;
    int pressedSlot = 0;
};
