// What the skill bar shows: the five slots on their board, the button for automatic picks, and the panel that tells
// of a skill. It waits below the stage.
#pragma once

#include "battle/fight/SkillSelection.h"
#include "core/display/EffectMovie.h"
#include "ui/view/BaseView.h"

class SkillSlots {
public:
    explicit SkillSlots(const BaseView& screen);

    bool isUp() const { return frame != nullptr; }
    void setUp(bool up);

    Ref<DisplayObject> slot(int number) const;
    void fill(const SkillSelection& selection); // with the skills of the hero whose turn it is
    void showMode(bool isAutomatic);
    void askForTap(bool asks); // above the board

    void showInfo(int heroId, int skillId);
    void hideInfo();

private:
    const BaseView& screen;
    const Ref<DisplayObject> board, hint, info;
    Ref<EffectMovie> frame;
};
