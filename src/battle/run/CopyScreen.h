// What a run and its battles ask of the screen that shows them, so that they can play without a display. The screen
// derives from it and provides itself when it is made. Its three parts are asked for only while a map is loaded.
#pragma once

#include "battle/fight/BattleAction.h"
#include "battle/fight/BattleCondition.h"
#include "battle/run/SceneUnit.h"
#include "core/Source.h"
#include "engine/base/Handler.h"
#include "engine/base/geometry.h"

#include <optional>

class CopyScreen : public Source<CopyScreen> {
public:
    // The map with what stands and plays on it. Cells count from 1.
    class Field {
    public:
        using EffectId = int; // above 0

        virtual void addUnit(int id, int unitType, const SceneUnit& look, MapCell cell) = 0;
        virtual void moveUnit(int id, int unitType, MapCell cell) = 0;
        virtual void removeUnitsWhereRoleExists() = 0;
        virtual void setRoleVisible(bool visible) = 0;

        // At the role unless a position is given. `completed` comes once, also when the clip can't be shown, and never
        // after the effect has been removed. The effect stays until then; an unknown id is ignored.
        virtual EffectId addEffect(const SceneUnit& look, std::optional<Point> position, Handler<> completed) = 0;
        virtual void removeEffect(EffectId effect) = 0;

        // A rising label that starts `raise` above the role and removes itself. `completed` comes as for an effect.
        virtual void showGain(int gainType, int num, double raise, Handler<> completed) = 0;

    protected:
        ~Field() = default;
    };

    // The items of both sides with their bars, and the auras.
    class Items {
    public:
        virtual void initMercBlood(const BattleUnits& heroes) = 0;
        virtual void initEnemyBlood(const BattleUnits& heroes) = 0;
        virtual void initMonsterBlood(const BattleUnits& monsters) = 0;
        virtual void updateMercBlood(const BattleCondition& hero) = 0;
        virtual void updateEnemyBlood(const BattleCondition& hero) = 0;
        virtual void updateMonsterBlood(const BattleCondition& monster) = 0;
        virtual void playMercLevUpEffect(int battleId) = 0;
        virtual void updateAuras() = 0;
        virtual void clearAllAura() = 0;

    protected:
        ~Items() = default;
    };

    // The presentation of a battle. The end signals are `SceneEvent`s on the run's hub. They may come inside the call,
    // and they come also for a unit without an item or a skill without a row.
    class Fight {
    public:
        enum class NumberStyle { plain, critical, dodged };

        virtual void enterFight() = 0;
        virtual void exitFight() = 0;
        virtual void showSkillItem() = 0; // ends in `MinorController::setCmd`

        // "END_A_ATTACK"; an ultimate also raises "END_A_AOYI", once `playingAoyi` is false again.
        virtual void playAttackEffect(int attackerId, int skillId, const std::vector<HitInfo>& hits) = 0;
        virtual bool playingAoyi() const = 0;
        virtual void playHitEffect(int targetId, int damage, int skillId, bool isFenDan) = 0; // "END_A_HIT"
        virtual void playBloodEffect(int targetId, int value, NumberStyle style) = 0;
        virtual void playBuffEffect(int ownerId, int buffId, int key) = 0;
        virtual void removeBuffEffect(int ownerId, int key) = 0;
        virtual void updateAnger(double anger, int maxAnger) = 0;

    protected:
        ~Fight() = default;
    };

    // Makes the screen at first use, by the function that `setMaker` was given. Throws when there is none.
    static CopyScreen& get();
    static void setMaker(void (*make)());

    // No battle is on show. A run that plays on says nothing over other pages then, and waits for nobody.
    static bool isClosed() { return provider() && !provider()->isShown(); }

    virtual Field& field() = 0;
    virtual Items& items() = 0;
    virtual Fight& fight() = 0;

    // Shows the stage model's copy as soon as layout and textures are there, once: its name, empty items and its map.
    // When the map's pictures are in, it sends "MAP_LOAD_COMPLETE" and starts the step player.
    virtual void requestMap() = 0;

    // Forgets the copy: a map still to come, units, effects, the skill bar and an ultimate under way, whose speed it
    // gives back. No end signal follows.
    virtual void clearCopy() = 0;

    virtual bool isShown() const = 0;
    virtual void setShown(bool shown) = 0;
    virtual void setType(int copyType) = 0;
    virtual void updateTxt(int explorationRate) = 0; // below 0: the stage model's own rate
    virtual void updateWeather(int weather) = 0;
    virtual void updateEnemyName() = 0;
};
