#include "battle/run/MinorController.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/fight/battleChanges.h"
#include "battle/map/MapManager.h"
#include "battle/run/FightRequest.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/StepManager.h"
#include "battle/run/copyRules.h"
#include "battle/run/fightChecks.h"
#include "battle/run/runResults.h"
#include "battle/run/sceneUnits.h"
#include "core/config/AccountInfo.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/GameMgr.h"
#include "core/notify/notifications.h"
#include "core/sound/SoundMgr.h"
#include "heroes/roster/MercBaseInfo.h"
#include "items/economy/EnergyBuyMgr.h"
#include "login/LoginController.h"
#include "login/LoginMessage.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "summon/codex/TuJianProxy.h"
#include "tips/warn.h"
#include "ui/modules/ModuleFactory.h"

namespace {

constexpr int stageModelModule = 23;
constexpr Millis resultDelay = 1000;

// Null, with a line in the log, when its file is missing or damaged.
const MapData* readMap(int sceneId) {
    MapManager& maps = MapManager::getInstance();
    try {
        SLOG::RE();
        maps.loadMapData(sceneId);
        SLOG::PE("the map of scene " + std::to_string(sceneId));
        return maps.getMapData(sceneId, maps.getIsNewMap());
    } catch (const std::exception& error) {
        SLOG::ERROR("scene " + std::to_string(sceneId) + " cannot be entered: " + error.what());
        return nullptr;
    }
}

} // namespace

MinorController::MinorController() {
    _Socket.addCmdListener(2000, {this, &MinorController::stepHandler});
    _Socket.addCmdListener(2003, {this, &MinorController::onResult});
    _Socket.addCmdListener(2201, {&playback, &MinorViewEventCenter::bossAttackHandler});
    _Socket.addCmdListener(9002, {this, [this](const SCMD9002&) { scripts.clear(); }}); // one may have been refused
    _Socket.addCmdListener(2502, {this, [](const SCMD2502& offer) { EnergyBuyMgr::getInstance().Handler2502(offer); }});
    feedStageModel();

    MinorDispatcher& hub = MinorDispatcher::getInstance();
    hub.addEventListener(SceneEvent::MAP_LOAD_COMPLETE, {this, &MinorController::initScene});
    hub.addEventListener(SceneEvent::EXPLORATE_INFO_CHANGE, {this, &MinorController::showAnger});
    hub.addEventListener(StepEvent::ALL_STEP_COMPLETE, {this, &MinorController::copyStepCompleted});
    GameDispatcher::addNotify(SceneEvent::SHOW_ENEMY_NAME, {this, &MinorController::onEnemyName});
    whenLoggedOut({this, &MinorController::onLogout});

    ModuleFactory::getInstance().SetModuleModel(stageModelModule, &stageModel());
    Attention::provide(this);
}

void MinorController::feedStageModel() {
    _Socket.addCmdListener(2001, {this, [](const SCMD2001& copies) { stageModel().initCopy(copies); }});
    _Socket.addCmdListener(2002, {this, [this](const SCMD2002& state) {
                                      scripts.onScene(state.a_copyId.value);
                                      stageModel().initExplorationStatus(state);
                                  }});
    _Socket.addCmdListener(2008, {this, [](const SCMD2008& hidden) { stageModel().updateHideList(hidden); }});
    _Socket.addCmdListener(2011, {this, [](const SCMD2011& limit) { stageModel().setCopyLevLimit(limit); }});
    _Socket.addCmdListener(2012, {this, [](const SCMD2012& keyMazes) { stageModel().setYSCopyInfo(keyMazes); }});
    _Socket.addCmdListener(2013, {this, [](const SCMD2013& tries) { stageModel().setBuyInfo(tries); }});
}

bool MinorController::switchScene(int sceneId) {
    const CopyVo* copy = stageModel().getCopyVo(sceneId);
    const MapData* map = mayEnter(copy) ? readMap(sceneId) : nullptr;
    if (!copy || !map)
        return false;

    endDelay.stop();
    stopPlaying();
    runCopy = copy;
    if (!copyRule(copy->type).asksForScript)
        scripts.add(copy->id);
    stageModel().clear();
    stageModel().sceneId = sceneId;
    stageModel().mapData = map;

    battlePictures::Assets pictures = battlePictures::ofRun(*copy);
    if (!std::exchange(commonPicturesQueued, true))
        for (battlePictures::Asset& common : battlePictures::ofEveryRun(MapManager::getInstance().getIsNewMap()))
            pictures.push_back(std::move(common));
    preload.start(pictures, {this, &MinorController::switchSceneNext});
    News::getInstance().follow();
    return true;
}

bool MinorController::enterPushedScene(int sceneId) {
    FightRequest::getInstance().end();
    setFree();
    return switchScene(sceneId);
}

void MinorController::exitScene() {
    if (status != STEP || !runCopy)
        return leaveInFull();
    hideScreen();
    StepHandOut::isUnseen = true;
    playback.goOnUnseen();
    GameDispatcher::sendNotify(SceneEvent::RUN_LEFT);
}

void MinorController::requestGetAwardAndShowUI(bool toCopy) {
    if (!isWatched()) {
        if (status != STEP || !resultIsOfSweep) {
            status = FREE;
            leaveInFull();
        }
        if (toCopy)
            openCopyFlagUI();
    }
    _Socket.sendMessage(2004, Int16(stageModel().awardSceneId));
    awardIsDue = false;
    nextResult.start(0, {this, &MinorController::showWithheldResult});
    News::getInstance().follow();
}

void MinorController::setFree() {
    if (isWatched())
        return;
    const bool runIsLeft = std::exchange(status, FREE) != FREE || GameMgr::InStatus(GameMgr::MINOR_FIGHT);
    if (runIsLeft && !isSceneShown())
        leaveInFull();
}

bool MinorController::isSceneShown() {
    return CopyScreen::provider() && CopyScreen::provider()->isShown();
}

bool MinorController::hasGoneOnFrom(int copyType) const {
    return runCopy && runCopy->type != copyType;
}

void MinorController::disposeViewResource() {
    endDelay.stop();
    status = FREE;
    leaveInFull();
}

void MinorController::dispose() {
    disposeViewResource();
    StepHandOut::getInstance().reset();
}

bool MinorController::isWatched() const {
    return preload.isLoading() || isAboutToPlay() || (status == STEP && isSceneShown());
}

bool MinorController::mayEnter(const CopyVo* copy) {
    return isFreeOrWarns() && holdsOrWarns(!FightRequest::getInstance().isAwaited(), runUnderWayText) &&
           (LoginController::getInstance().isFirstLogin || hasTeamOrWarns()) &&
           (!copy || !copyRule(copy->type).needsEnergy || hasEnergyOrAsks(copy->power));
}

void MinorController::switchSceneNext() {
    const CopyVo& copy = *runCopy;
    stageModel().sceneId = copy.id;
    StepHandOut::getInstance().pause();

    CopyScreen& screen = CopyScreen::get();
    screen.clearCopy();
    scene = Scene::loadingMap;
    screen.requestMap();
    screen.setShown(true);
    screen.setType(shownCopyType(copy.type, AccountInfo::level));

    _Socket.sendMessage(2002, Int16(copy.id));
    if (copyRule(copy.type).asksForScript) {
        _Socket.sendMessage(2000, CCMD20000{.cpoyId = copy.id, .teamId = MercBaseInfo::BATTLE_TEAM});
        scripts.add(copy.id);
    }
    SoundMgr::getInstance().playBgMusic(copy.music);
    GameDispatcher::sendNotify(LoginMessage::MAIN_SYS_NOTIC_CHANGE, false);
}

void MinorController::initScene() {
    if (scene != Scene::loadingMap)
        return;
    scene = Scene::populated;
    GameMgr::AddStatus(GameMgr::MINOR_FIGHT);

    CopyScreen& screen = CopyScreen::get();
    screen.updateTxt(-1);
    showAnger();
    screen.updateWeather(runCopy->weather);
    sceneUnits::place(screen.field(), *runCopy);
    if (status == STEP) // until the script has come, the battle state holds the heroes of the run before
        screen.items().initMercBlood(BattleConditionMgr::getInstance().getAllYLConditions());
}

void MinorController::showAnger() {
    if (scene == Scene::populated)
        battleChanges::showAnger();
}

// A script whose screen has been left would never play, and would bar every further entry. It must not play in the next
// scene either.
void MinorController::stepHandler(const SCMD20000& script) {
    const bool isContinuation = script.a_attenders.empty();
    const int copyId = isContinuation ? 0 : scripts.take();
    const bool isDue = isContinuation ? status != FREE : status == FREE;
    if (!runCopy || !isDue || (copyId != 0 && copyId != runCopy->id))
        return;
    status = STEP;
    if (!isContinuation)
        scripts.clear();
    battles.requestBattlesOf(script);
    if (isContinuation)
        return StepManager::getInstance().continueStep(script);

    StepManager::getInstance().initSteps(script);
    if (scene == Scene::populated)
        CopyScreen::get().items().initMercBlood(BattleConditionMgr::getInstance().getAllYLConditions());
}

void MinorController::copyStepCompleted() {
    if (status != STEP || !runCopy)
        return;
    if (copyRule(runCopy->type).endsAtOnce())
        endRun(*runCopy);
    else if (isSceneShown())
        endDelay.start(resultDelay, {this, [this, copy = runCopy] { endRun(*copy); }});
    else
        status = AWARD;
}

void MinorController::endRun(const CopyVo& copy) {
    status = FREE;
    scripts.clear(); // a stage that was entered twice may have got one script for both
    stageModel().sceneId = copy.id;
    switch (copyRule(copy.type).end) {
    case RunEnd::leaveScreen: return leaveInFull();
    case RunEnd::hideScreen: return hideScreen();
    case RunEnd::featureResultAtOnce:
    case RunEnd::featureResult: return runResults::request(copy.type);
    case RunEnd::caveFinish: hideScreen(); return GameDispatcher::sendNotify(SceneEvent::CAVE_BATTLE_FINISH);
    case RunEnd::result: return _Socket.sendMessage(2003, CCMD2003{copy.id});
    case RunEnd::introduction: return continueIntroduction(copy.id);
    }
}

// One that comes while the player watches a battle is that of a sweep, or of a run that he has left. It would hide the
// battle, so it waits. So does one that comes while another is on show, whose award is asked for when it is closed.
void MinorController::onResult(const SCMD2003& result) {
    if (!mayShowResult()) {
        withheldResults.push_back(result);
        if (!isWatched() && isSceneShown())
            CopyScreen::get().setShown(false); // it is over, and the last result lies beneath
        return;
    }
    awardIsDue = true;
    resultIsOfSweep = result.a_fightType.value == SCMD2003::SWEEP;
    playback.copyResultHandler(result);
}

void MinorController::showWithheldResult() {
    if (withheldResults.empty() || !mayShowResult())
        return;
    const SCMD2003 first = withheldResults.front();
    withheldResults.erase(withheldResults.begin());
    onResult(first);
}

void MinorController::continueIntroduction(int finishedScene) {
    const bool isOver = finishedScene == SCENE_ID_2_FALSE_BATTLE ||
                        (finishedScene == SCENE_ID_1_FALSE_BATTLE && !switchScene(SCENE_ID_2_FALSE_BATTLE));
    if (!isOver)
        return;
    leaveInFull();
    LoginController::getInstance().isFirstLogin = false;
    LoginController::getInstance().gotoMainView();
}

void MinorController::hideScreen() {
    CopyScreen::get().setShown(false);
    tellScreenIsOff();
}

void MinorController::tellScreenIsOff() {
    GameDispatcher::sendNotify(LoginMessage::MAIN_SYS_NOTIC_CHANGE, true);
    nextResult.start(0, {this, &MinorController::showWithheldResult});
    News::getInstance().follow();
}

void MinorController::stopPlaying() {
    preload.cancel();
    playback.stop();
    battles.forget();
    StepHandOut::getInstance().stop();
    StepHandOut::isUnseen = false;
    scene = Scene::none;
}

void MinorController::leaveInFull() {
    stopPlaying();
    if (CopyScreen* screen = CopyScreen::provider(); std::exchange(runCopy, nullptr) && screen) {
        screen->clearCopy();
        screen->setShown(false);
    }
    GameMgr::DelStatus(GameMgr::MINOR_FIGHT);
    GameDispatcher::sendNotify(SceneEvent::EXIT_SCENE);
    tellScreenIsOff();
}

void MinorController::onLogout() {
    disposeViewResource();
    withheldResults.clear();
    News::getInstance().forget();
    awardIsDue = false;
    scripts.clear();
    TuJianProxy::getInstance().disposeWhenLogout();
    LoginController::getInstance().isFirstLogin = false;
}

void MinorController::onEnemyName(Event& event) {
    const auto* name = event.data.find<std::string>();
    if (!name)
        return;
    enemyName = *name;
    if (CopyScreen* screen = CopyScreen::provider())
        screen->updateEnemyName();
}
