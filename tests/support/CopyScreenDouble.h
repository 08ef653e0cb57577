// Stands in for the copy screen from its making to its end, and notes what it is asked as short lines.
// It gives every end signal inside the call, unless a test holds that kind back.
#pragma once

#include "battle/run/CopyScreen.h"

#include <map>

// Plays the screen and its three parts, field, items and fight, as one object, so that calls to
// different parts land in one list in the order they came. Most calls are noted, while a few
// change a flag or the effect map, which a test reads directly. A test sets the hold flags before
// the step that would need them, lets the battle run, and then checks what `take` gives.
struct CopyScreenDouble : CopyScreen, CopyScreen::Field, CopyScreen::Items, CopyScreen::Fight {
    using Notes = std::vector<std::string>;

    // Making the object puts it in place as the copy screen, so it must be made before the code
    // under test asks for one.
    CopyScreenDouble() { provide(this); }

    void finishMap();
    void finishEffect(const std::string& key); // throws unless one of that key is on the map
    Notes effectsShown() const;                // their keys; the gathering clip is "collect"

    // The notes that begin with one of these words. All notes are forgotten.
    Notes take(std::initializer_list<std::string_view> words);

    // One flag for the map's loading, one for effects that do not loop, and one for the ends of
    // attacks and hits.
    bool holdsMap = false, holdsEffects = false, holdsSignals = false;
    // The first two record what was last set. `inUltimate` is for the test to set, and is what
    // `playingAoyi` answers.
    bool shown = false, roleVisible = true, inUltimate = false;
    Notes notes;

    CopyScreen::Field& field() override { return *this; }
    CopyScreen::Items& items() override { return *this; }
    CopyScreen::Fight& fight() override { return *this; }
    void requestMap() override;
    void clearCopy() override;
    bool isShown() const override { return shown; }
    void setShown(bool value) override { shown = value; }
    void setType(int copyType) override { note("type", {copyType}); }
    void updateTxt(int rate) override { note("texts", {rate}); }
    void updateWeather(int weather) override { note("weather", {weather}); }
    void updateEnemyName() override { note("enemyName"); }

    void addUnit(int id, int type, const SceneUnit& look, MapCell cell) override;
    // Type before id, as in the note of `addUnit`, so that both lines of a unit read alike.
    void moveUnit(int id, int type, MapCell cell) override { note("move", {type, id, cell.x, cell.y}); }
    void removeUnitsWhereRoleExists() override { note("clearCell"); }
    void setRoleVisible(bool visible) override { roleVisible = visible; }
    EffectId addEffect(const SceneUnit& look, std::optional<Point>, Handler<> completed) override;
    // Leaves no note: the removal is seen by the key's absence from `effectsShown`. An unknown id
    // changes nothing.
    void removeEffect(EffectId effect) override { effects.erase(effect); }
    void showGain(int type, int num, double raise, Handler<> completed) override;

    void initMercBlood(const BattleUnits& units) override { noteUnits("heroes", units); }
    void initEnemyBlood(const BattleUnits& units) override { noteUnits("enemies", units); }
    void initMonsterBlood(const BattleUnits& units) override { noteUnits("monsters", units); }
    void updateMercBlood(const BattleCondition& unit) override { note("bar hero", {unit.battleId, unit.hp}); }
    void updateEnemyBlood(const BattleCondition& unit) override { note("bar enemy", {unit.battleId, unit.hp}); }
    void updateMonsterBlood(const BattleCondition& unit) override { note("bar monster", {unit.battleId, unit.hp}); }
    void playMercLevUpEffect(int id) override { note("levelUp", {id}); }
    // Auras leave neither a note nor a state.
    void updateAuras() override {}
    void clearAllAura() override {}

    void enterFight() override { note("enterFight"); }
    void exitFight() override { note("exitFight"); }
    void showSkillItem() override { note("skillBar"); }
    void playAttackEffect(int attackerId, int skillId, const std::vector<HitInfo>&) override;
    bool playingAoyi() const override { return inUltimate; }
    void playHitEffect(int targetId, int damage, int, bool) override;
    void playBloodEffect(int id, int value, NumberStyle style) override { note("number", {id, value, int(style)}); }
    void playBuffEffect(int ownerId, int buffId, int) override { note("buff on", {ownerId, buffId}); }
    void removeBuffEffect(int ownerId, int key) override { note("buff off", {ownerId, key}); }
    // The fraction is cut off, so an anger of 49.9 is noted as 49.
    void updateAnger(double anger, int maxAnger) override { note("anger", {int(anger), maxAnger}); }

private:
    struct Effect {
        std::string key;
        Handler<> completed;
    };

    void note(std::string words, const std::vector<int>& numbers = {});
    void noteUnits(std::string words, const BattleUnits& units); // an empty place as 0

    // Ordered by id, which makes `effectsShown` list the effects in the order they were added.
    std::map<EffectId, Effect> effects;
    EffectId lastEffect = 0;
};
