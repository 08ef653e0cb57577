// The presentation of a battle's actions on the copy screen.
#pragma once

#include "battle/run/CopyScreen.h"
#include "battle/run/MinorDispatcher.h"

class BattleEffects : public Owner, public CopyScreen::Fight {
public:
    void clear() {}

    void enterFight() override {}
    void exitFight() override {}
    void showSkillItem() override {}
    void playAttackEffect(int, int, const std::vector<HitInfo>&) override {
        MinorDispatcher::simpleDispatch(SceneEvent::END_A_ATTACK);
    }
    bool playingAoyi() const override { return false; }
    void playHitEffect(int, int, int, bool) override { MinorDispatcher::simpleDispatch(SceneEvent::END_A_HIT); }
    void playBloodEffect(int, int, NumberStyle) override {}
    void playBuffEffect(int, int, int) override {}
    void removeBuffEffect(int, int) override {}
    void updateAnger(double, int) override {}
};
