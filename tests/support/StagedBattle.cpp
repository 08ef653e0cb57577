/*
 * Builds a battle from made-up records and runs it through the real battle singletons. `open`
 * fills in the heroes and asks for the map; `populate` follows when the map has loaded, and only
 * then can `isOpen` turn true. `against` and `volley` make the records that `play` hands to the
 * playback. As the state lies in singletons, `open` clears the old conditions and the destructor
 * clears the screen.
 */
#include "support/StagedBattle.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/map/MapManager.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/battlePictures.h"
#include "battle/screen/MinorScene.h"
#include "core/config/AccountInfo.h"
#include "heroes/roster/YLStartManager.h"

namespace {

// `side` is the number of units on one side and the length of both tables below, so neither heroes
// nor monsters may exceed 10.
constexpr int stage = 1, side = 10, cloudsAndLeaves = 6, firstAura = 11, defenceDown = 2;
constexpr int heroKinds[side] = {102, 106, 103, 104, 101, 105, 107, 108, 109, 110};
constexpr int monsterKinds[side] = {31, 6, 21, 8, 5, 1, 3, 7, 9, 12};

BattleConditionMgr& battle() {
    return BattleConditionMgr::getInstance();
}

MinorScene& screen() {
    return MinorScene::getInstance();
}

} // namespace

StagedBattle::~StagedBattle() {
    // The playback stops first, so it no longer runs on a screen that is being cleared.
    playback.stop();
    screen().clearCopy();
}

// Takes 0 to 10 heroes, since the index reads `heroKinds` directly. It returns before the stage is
// ready; wait for `isOpen` before playing.
void StagedBattle::open(int heroes) {
    AccountInfo::id = std::max(AccountInfo::id, 1); // account 0 owns the monsters
    battle().clearBattleCondition();
    for (int i = 0; i < heroes; ++i) {
        const BattleCondition hero{.battleId = firstHero + i,
                                   .cfgId = heroKinds[i],
                                   .hp = fullHealth,
                                   .maxHp = fullHealth,
                                   .lev = 12 + i,
                                   .name = YLStartManager::getInstance().getMercInitCfgVo(heroKinds[i])->name,
                                   .skills = {2, 301, 601, 303, 903}};
        // The first five are the player's own and the rest are mates: with 7 heroes, ids 1 to 5
        // are own, 6 and 7 are mates.
        i < side / 2 ? battle().addYlConditions(hero) : battle().addYZYLConditions(hero);
    }

    MSSceneManger& stages = MSSceneManger::getInstance();
    MapManager::getInstance().loadMapData(stage);
    stages.sceneId = stage;
    stages.mapData = MapManager::getInstance().getMapData(stage, true);
    stages.actionPower = 48;
    // Listens before the map is requested, so the event is caught even if it comes at once.
    MinorDispatcher::getInstance().addEventListener(SceneEvent::MAP_LOAD_COMPLETE, {this, &StagedBattle::populate});
    screen().requestMap();
    screen().setShown(true);
    screen().setType(SceneType::COPY);
    StepHandOut::multiple = 2;
}

void StagedBattle::populate() {
    isMapLoaded = true;
    screen().field().addUnit(0, UnitType::ROLE, {UnitType::ROLE, "0", true}, {5, 6});
    // The role enters at (5, 6) and is led through three neighbouring cells, ending at (7, 7).
    for (const MapCell cell : {MapCell{6, 6}, {7, 6}, {7, 7}})
        screen().field().moveUnit(0, UnitType::ROLE, cell);
    screen().items().initMercBlood(battle().getAllYLConditions());
    screen().fight().updateAnger(40, 100);
    screen().updateTxt(-1);
}

bool StagedBattle::isOpen() const {
    return isMapLoaded && !PopContainer::lock();
}

// Monster ids count up from 101 and each starts at full health. The cooldowns cover ids 1 to 5
// only, whatever number of heroes `open` was given.
SCMD2100 StagedBattle::against(int monsters, List<SCMD2100Action> actions) {
    SCMD2100 record;
    for (int i = 0; i < monsters; ++i)
        record.b_inits.push_back({0, firstMonster + i, monsterKinds[i], fullHealth, 0, 10, fullHealth, 0, {}});
    for (int i = 0; i < side / 2; ++i)
        record.l_skill_cd.push_back({firstHero + i, 0, 0, 0, 0});
    record.c_actions = std::move(actions);
    record.i_type = SCMD2100::HAND;
    record.k_next_turn = 2;
    return record;
}

SCMD2100Action StagedBattle::volley(int attacker, int skill, int firstTarget, int targets, int change, int buff) {
    SCMD2100Action action{0, attacker, skill, 0, {}, {}};
    for (int i = 0; i < targets; ++i) {
        // The change grows by a sixteenth per target, cut to whole numbers: from -120 the first
        // gets -120, the second -127 and the tenth -187. The third and eighth hits are critical.
        action.e_hits.push_back({firstTarget + i, change + change * i / 16, i % 5 == 2 ? SCMD2100Hit::CRITICAL : 0, 0});
        if (buff != 0)
            action.f_buffs.push_back({firstTarget + i, buff, 0, 2});
    }
    return action;
}

void StagedBattle::play(const SCMD2100& record) {
    // The pictures are requested before the playback starts, as the record names what it will
    // need.
    battlePictures::preload(record, true);
    battle().setBattleProcess(record);
    playback.play();
}

void StagedBattle::playBusiest(int skill, int actions) {
    SCMD2100 record = against(side);
    // All actions are copies of one volley by the second hero at all ten monsters, so the load
    // stays even for as long as the record plays.
    record.c_actions.assign(std::size_t(actions), volley(firstHero + 1, skill, firstMonster, side, -120, defenceDown));
    for (int i = 0; i < side; ++i) {
        // The auras go round four kinds, 11 to 14, so the tenth unit has 12 again.
        record.h_auras.push_back({AccountInfo::id, firstHero + i, firstAura + i % 4});
        record.h_auras.push_back({AccountInfo::id + 1, firstMonster + i, firstAura + i % 4});
    }
    play(record);
    screen().updateWeather(cloudsAndLeaves);
    screen().items().updateAuras();

    // The old speed is kept and put back after the loop, which starts 80 effects: four on each of
    // the 20 units.
    const int speed = std::exchange(StepHandOut::multiple, 6); // at which the buffs come without their names
    for (int i = 0; i < side; ++i)
        for (int buff = 1; buff <= 4; ++buff)
            for (const int unit : {firstHero + i, firstMonster + i})
                screen().fight().playBuffEffect(unit, buff, buff);
    StepHandOut::multiple = speed;
}
