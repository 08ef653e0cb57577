/*
 * Drives one battle at a time through its phases. switchScene checks the entry and loads the
 * pictures, switchSceneNext shows the screen and waits for the script, begin hands it to the step
 * manager, and copyStepCompleted leads to endRun, which ends the run as its copy type demands. The
 * handlers share the optional run and judge by its phase what to do with a message. A run can
 * outlive its closed screen, so many steps ask isSceneShown as well.
 */
#include "battle/run/MinorController.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/fight/battleChanges.h"
#include "battle/map/MapManager.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/StepManager.h"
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
#include "tips/warn.h"
#include "ui/modules/ModuleFactory.h"

namespace {

constexpr int stageModelModule = 23;
constexpr int otherBattleText = 990;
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

// Only the beginning of a script does. There may be none but support mates.
bool bringsHeroes(const SCMD20000& script) {
    return !script.a_attenders.empty() || !script.d_exAttends.empty();
}

// The units stand on the map.
bool isPopulated() {
    return GameMgr::InStatus(GameMgr::MINOR_FIGHT);
}

} // namespace

MinorController::MinorController() : awaitedScript({this, &MinorController::onRefused}) {
    _Socket.addCmdListener(2000, {this, &MinorController::stepHandler});
    _Socket.addCmdListener(2003, {this, &MinorController::onResult});
    _Socket.addCmdListener(2201, {&playback, &MinorViewEventCenter::bossAttackHandler});
    _Socket.addCmdListener(2502, {this, [](const SCMD2502& offer) { EnergyBuyMgr::getInstance().onOffer(offer); }});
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
    // switchScene sets sceneId before askForScript sends 2002, so the answer for the present run
    // passes. If he has left 12 for 15, a late record of 12 is dropped.
    _Socket.addCmdListener(2002, {this, [](const SCMD2002& state) {
                                      if (state.a_copyId.value == stageModel().sceneId) // or he has left that one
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

    // The refusals lie above this line, so a refused entry leaves the old run and its screen as
    // they were. The timer is stopped here because stopPlaying doesn't do it, and a delayed end of
    // the old run would fire into the new one.
    endDelay.stop();
    stopPlaying();
    run = Run{copy, copyRule(copy->type)};
    coverResult();
    stageModel().clear();
    BattleConditionMgr::getInstance().clearBattleCondition();
    stageModel().sceneId = sceneId;
    stageModel().mapData = map;

    battlePictures::Assets pictures = battlePictures::ofRun(*copy);
    if (!std::exchange(commonPicturesQueued, true))
        for (battlePictures::Asset& common : battlePictures::ofEveryRun(MapManager::getInstance().getIsNewMap()))
            pictures.push_back(std::move(common));
    preload.start(pictures, {this, &MinorController::switchSceneNext});
    return true;
}

bool MinorController::askForFight(int cmd, const Message& value, std::vector<int> otherAnswers) {
    // While a fight is awaited nothing more is sent. The same frame again answers true, and
    // another fight answers false without a word.
    const Bytes frame = frameOf(cmd, value);
    if (request.isComing())
        return requested == frame;
    if (!isFreeOrWarns())
        return false;
    requested = frame;
    sendAnyway(cmd, value);
    request.await({}, std::move(otherAnswers));
    return true;
}

bool MinorController::enterPushedScene(int sceneId) {
    // Both steps come before switchScene, which refuses while a fight is awaited or a run plays.
    // setFree leaves a run alone that is watched or still awaits its script, so the entry can be
    // refused even then.
    request.end();
    setFree();
    return switchScene(sceneId);
}

void MinorController::exitScene() {
    if (isStuck() && run->rule.end == RunEnd::introduction)
        return endRun(*run->copy);
    if (run && run->phase == Run::refused)
        return clearUntoldRun();
    // Loading counts as coming only when the server pushes the script by itself. A run that has to
    // ask for it doesn't do so before its pictures are in, so it is dropped.
    if (!run || !(run->isComing() || run->phase == Run::playing))
        return clearRun();
    hideScreen();
    if (run->phase == Run::playing)
        playOnUnseen();
}

bool MinorController::isStuck() const {
    return run && (run->phase == Run::refused || battles.isStuck());
}

// The result may be that of a sweep, while a run plays on unseen.
void MinorController::requestGetAwardAndShowUI(bool toCopy) {
    if (!result)
        return;
    // Taken out at once, so a second call finds no result and doesn't ask for the award again.
    const Int16 award = std::exchange(result, std::nullopt)->n_awardCopyId;
    // Relies on the order of Phase: a run that is unpaid or over is cleared, and one in an earlier
    // phase stays.
    if (!run || run->phase >= Run::unpaid)
        clearRun();
    if (toCopy)
        openCopyFlagUI();
    sendAnyway(2004, award);
    News::getInstance().follow();
}

void MinorController::setFree() {
    if (run && run->phase > Run::awaited && !isSceneShown())
        clearRun();
}

bool MinorController::isFreeOrWarns(int leftText) const {
    const bool isLoading = run && run->phase == Run::loading;
    return !request.isComing() && !isLoading && holdsOrWarns(isFree(), isLeft() ? leftText : otherBattleText);
}

bool MinorController::isLeft() const {
    return run && (run->phase == Run::playing || run->phase == Run::unpaid) && !isSceneShown();
}

bool MinorController::isInFight(int copyType) const {
    return run && run->copy->type == copyType && run->phase != Run::refused;
}

bool MinorController::isSceneShown() {
    return CopyScreen::provider() && CopyScreen::provider()->isShown();
}

void MinorController::disposeViewResource() {
    endDelay.stop();
    clearRun();
}

void MinorController::dispose() {
    disposeViewResource();
    StepHandOut::getInstance().reset();
}

bool MinorController::takesAttention() const {
    return result || isSceneShown() || (run && run->phase == Run::loading);
}

bool MinorController::mayEnter(const CopyVo* copy) {
    // The chain stops at the first check that fails, so the later ones raise no message of their
    // own. The first login is spared the team check. A null copy skips the energy check and is
    // refused by switchScene.
    return isFreeOrWarns() && (LoginController::getInstance().isFirstLogin || hasTeamOrWarns()) &&
           (!copy || !copyRule(copy->type).needsEnergy || hasEnergyOrAsks(copy->power));
}

void MinorController::switchSceneNext() {
    const CopyVo& copy = *run->copy;
    run->phase = Run::awaited; // first, since the map may be there at once
    StepHandOut::getInstance().pause();

    CopyScreen& screen = CopyScreen::get();
    screen.clearCopy();
    screen.setShown(true);
    screen.requestMap();
    screen.setType(shownCopyType(copy.type, AccountInfo::level));

    awaitedScript.await({this, &MinorController::askForScript});
    SoundMgr::getInstance().playBgMusic(copy.music);
    GameDispatcher::sendNotify(LoginMessage::MAIN_SYS_NOTIC_CHANGE, false);
    // This comes last, since play() needs the phase awaited and the screen in place. The list is
    // taken out of the run first, because play() changes the run. The first entry is a beginning
    // and starts the run, and the others continue it.
    for (const SCMD20000& script : std::exchange(run->earlyScripts, {}))
        play(script);
}

void MinorController::askForScript() {
    const int id = run->copy->id;
    run->phase = Run::awaited;
    sendAnyway(2002, Int16(id));
    if (run->rule.asksForScript)
        sendAnyway(2000, CCMD20000{.cpoyId = id, .teamId = MercBaseInfo::BATTLE_TEAM});
}

void MinorController::onRefused(bool isTold) {
    if (isTold && run->rule.end != RunEnd::introduction) // which is asked for again on each new link
        awaitedScript.end();
    // This isn't final: play() begins from refused too, if the script still comes.
    run->phase = Run::refused;
    CopyScreen::get().updateTxt(-1); // with a way out
    if (!isSceneShown())
        clearUntoldRun();
}

void MinorController::initScene() {
    // isPopulated keeps a second map event from placing the units twice. stopPlaying takes the
    // status away again for the next run.
    if (!run || run->phase == Run::loading || isPopulated())
        return; // a map that comes late belongs to the run before
    GameMgr::AddStatus(GameMgr::MINOR_FIGHT);

    CopyScreen& screen = CopyScreen::get();
    screen.updateTxt(-1);
    showAnger();
    screen.updateWeather(run->copy->weather);
    sceneUnits::place(screen.field(), *run->copy);
    // Script and map come in either order. begin() makes the same call when the units already
    // stand, so the later of the two makes it with both in place.
    screen.items().initMercBlood(BattleConditionMgr::getInstance().getAllYLConditions());
}

void MinorController::showAnger() {
    if (isPopulated())
        battleChanges::showAnger();
}

void MinorController::stepHandler(const SCMD20000& script) {
    if (!run)
        return;
    // While the pictures load, scripts are kept only if the server pushes them by itself. The
    // first one kept must bring heroes, and after it only those without attenders are: of turn,
    // beginning, turn, beginning, the second and third stay.
    if (run->phase != Run::loading)
        play(script);
    else if (!run->rule.asksForScript &&
             (run->earlyScripts.empty() ? bringsHeroes(script) : script.a_attenders.empty()))
        run->earlyScripts.push_back(script);
}

void MinorController::play(const SCMD20000& script) {
    // A script without attenders continues a playing run, and a beginning starts one that waits.
    // What fits neither is dropped, such as a turn that comes after the end.
    if (run->phase == Run::playing && script.a_attenders.empty()) {
        battles.requestBattlesOf(script);
        StepManager::getInstance().continueStep(script);
    } else if ((run->phase == Run::awaited || run->phase == Run::refused) && // the echo may have been faster
               bringsHeroes(script)) {
        begin(script);
    }
}

void MinorController::begin(const SCMD20000& script) {
    // Set before initSteps, since copyStepCompleted ignores the end of the steps in any other
    // phase.
    run->phase = Run::playing;
    awaitedScript.end();
    battles.requestBattlesOf(script);
    StepManager::getInstance().initSteps(script);
    if (isPopulated())
        CopyScreen::get().items().initMercBlood(BattleConditionMgr::getInstance().getAllYLConditions());
    if (!isSceneShown())
        playOnUnseen(); // he has turned back before it came
}

void MinorController::playOnUnseen() {
    playback.goOnUnseen();
    GameDispatcher::sendNotify(SceneEvent::RUN_LEFT);
}

void MinorController::copyStepCompleted() {
    if (!run || run->phase != Run::playing)
        return;
    const CopyVo& copy = *run->copy;
    if (run->rule.endsAtOnce())
        return endRun(copy);
    // The phase stays playing through the delay, so exitScene still hides the run instead of
    // clearing it. The copy can be held by reference, as the rows outlast the run.
    if (isSceneShown())
        return endDelay.start(resultDelay, {this, [this, &copy] {
                                                endRun(copy);
                                                endUnseen(); // if he has turned back meanwhile
                                            }});
    // Nobody sees the end, so no result is asked for. The run stays in this phase until something
    // clears it, which endUnseen does at once if the rule says so.
    run->phase = Run::unpaid;
    endUnseen();
}

void MinorController::endUnseen() {
    if (run && !isSceneShown() && run->rule.endsUnseen)
        clearUntoldRun();
}

void MinorController::endRun(const CopyVo& copy) {
    // Set before the switch: onResult shows a result only in the phase over, and the
    // introduction's next switchScene refuses while the run isn't over.
    if (run)
        run->phase = Run::over;
    switch (copyRule(copy.type).end) {
    case RunEnd::leaveScreen: return clearRun();
    case RunEnd::hideScreen: return hideScreen();
    case RunEnd::featureResultAtOnce: runResults::requestFor(copy.type)(); return;
    case RunEnd::featureResult: return awaitResult(runResults::requestFor(copy.type)());
    case RunEnd::caveFinish: hideScreen(); return GameDispatcher::sendNotify(SceneEvent::CAVE_BATTLE_FINISH);
    case RunEnd::result: return awaitResult(sendAnyway(2003, CCMD2003{copy.id}));
    case RunEnd::introduction: return continueIntroduction(copy.id);
    }
}

void MinorController::awaitResult(const Asked& request) {
    // The caller has sent the request already, seen or unseen. If it comes to nothing without a
    // refusal, endRun asks again. Hiding or clearing ends this wait through askNoMore, so the run
    // is still set in the callback.
    if (isSceneShown()) // or else nobody waits for it
        awaitedResult = request.otherwise({this, [this](bool isRefused) {
                                               if (!isRefused)
                                                   endRun(*run->copy);
                                           }});
}

// The run on the screen waits for its result. Any other is news: that of a sweep, or of a run that was left.
void MinorController::onResult(const SCMD2003& record) {
    const bool isAwaited = run && run->phase == Run::over && isSceneShown();
    if (isAwaited && record.a_fightType.value != SCMD2003::SWEEP)
        showResult(record);
    else
        News::getInstance().tell({this, [this, record] { showResult(record); }});
}

void MinorController::showResult(const SCMD2003& record) {
    result = record;
    playback.copyResultHandler(record);
}

// By a battle that the server has begun: the result is told again afterwards.
void MinorController::coverResult() {
    if (const std::optional<SCMD2003> covered = std::exchange(result, std::nullopt)) {
        GameDispatcher::sendNotify(SceneEvent::RESULT_COVERED);
        News::getInstance().tell({this, [this, covered] {
                                      result = covered;
                                      GameDispatcher::sendNotify(SceneEvent::COPY_RESULT, *covered);
                                  }});
    }
    News::getInstance().follow();
}

void MinorController::continueIntroduction(int finishedScene) {
    // After the first scene the second is entered, and only if that is refused does the
    // introduction end here. After the second it ends at once. For another scene nothing happens.
    const bool isOver = finishedScene == SCENE_ID_2_FALSE_BATTLE ||
                        (finishedScene == SCENE_ID_1_FALSE_BATTLE && !switchScene(SCENE_ID_2_FALSE_BATTLE));
    if (!isOver)
        return;
    clearRun();
    LoginController::getInstance().isFirstLogin = false;
    LoginController::getInstance().gotoMainView();
}

// On the next link the fight might be paid again, or the next run would get the script.
void MinorController::askNoMore() {
    // This stops the asking but leaves the run open to a script that is already on its way, as
    // hideScreen needs. stopPlaying ends that wait too.
    awaitedScript.askNoMore();
    awaitedResult.end();
    for (const int request : {2002, 2000})
        _Socket.takeBack(request);
}

void MinorController::hideScreen() {
    askNoMore();
    CopyScreen::get().setShown(false);
    tellScreenIsOff();
}

void MinorController::tellScreenIsOff() {
    GameDispatcher::sendNotify(LoginMessage::MAIN_SYS_NOTIC_CHANGE, true);
    News::getInstance().follow();
}

// Leaves run and screen to the caller: switchScene replaces the run and keeps the screen, while
// clearRun gives up both.
void MinorController::stopPlaying() {
    preload.cancel();
    askNoMore();
    awaitedScript.end();
    playback.stop();
    battles.forget();
    StepHandOut::getInstance().stop();
    GameMgr::DelStatus(GameMgr::MINOR_FIGHT);
}

void MinorController::clearRun() {
    stopPlaying();
    // The exchange stands first in the condition, so the run is dropped even when there is no
    // screen.
    if (CopyScreen* screen = CopyScreen::provider(); std::exchange(run, std::nullopt) && screen) {
        screen->clearCopy();
        screen->setShown(false);
    }
    GameDispatcher::sendNotify(SceneEvent::EXIT_SCENE);
    tellScreenIsOff();
}

// No result will be shown. Its feature may lead into the next such fight at once.
void MinorController::clearUntoldRun() {
    // Copied out first, because clearRun empties the run. The notice goes last, when the old run
    // no longer bars the next fight.
    const auto [copy, rule] = std::pair(run->copy, run->rule);
    clearRun();
    if (rule.endsUnseen)
        GameDispatcher::sendNotify(SceneEvent::ENDED_UNSEEN, copy->type);
}

void MinorController::onLogout() {
    disposeViewResource();
    // clearRun touches neither the awaited fight nor a result on show, so both are dropped here,
    // and the award isn't asked for.
    request.end();
    result.reset();
    News::getInstance().forget();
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
