// The presentation of a battle on the copy screen. It finds the fighters and table rows that the playback names, and
// hands them to its parts; what has no item or no row still gives its end signal.
#pragma once

#include "battle/cards/AngerBar.h"
#include "battle/effects/BuffIcons.h"
#include "battle/effects/DamageNumbers.h"
#include "battle/effects/Strikes.h"
#include "battle/effects/UltimateShow.h"
#include "battle/screen/SkillBar.h"

class BattleEffects : public Owner, public CopyScreen::Fight {
public:
    BattleEffects(BaseView& screen, UnitItems& items);

    void enterFight() override;
    void exitFight() override;
    void showSkillItem() override;

    void playAttackEffect(int attackerId, int skillId, const std::vector<HitInfo>& hits) override;
    bool playingAoyi() const override { return ultimate.isPlaying(); }
    void playHitEffect(int targetId, int damage, int skillId, bool isFenDan) override;
    void playBloodEffect(int targetId, int value, NumberStyle style) override;
    void playBuffEffect(int ownerId, int buffId, int key) override;
    void removeBuffEffect(int ownerId, int key) override { buffs.remove(ownerId, key); }
    void updateAnger(double anger, int maxAnger) override; // against a world boss it shows nothing

    SkillBar& skills() { return skillBar; }
    void clear(); // ends all that is under way, without a signal

private:
    // From the bottom up, over the layout.
    const Ref<Sprite> bulletLayer;
    const Ref<DamageNumbers> numbers;
    const Ref<Sprite> ultimateLayer, overEffectLayer;

    Fighters fighters;
    Strikes strikes{fighters, bulletLayer};
    BuffIcons buffs{fighters};
    UltimateShow ultimate;
    AngerBar angerBar;
    SkillBar skillBar;
    bool isMonsterAttack = false;
};
