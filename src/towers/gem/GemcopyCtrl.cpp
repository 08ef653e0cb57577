/*
 * Sends the gem tower's requests and takes in its answers. A state goes into `GemCopyMgr` first,
 * then to the open fight page, then out as `GEMCOPY_CHANGE`, so whoever reads the manager finds
 * the new one. A reset or a fight drops the choice of heroes and asks for a fresh state. For the
 * exploration it keeps a timer that runs `updateBadge` again when the last floor should be over.
 */
#include "towers/gem/GemcopyCtrl.h"

#include "battle/run/MinorController.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "pages/MainContent.h"
#include "tips/warn.h"
#include "towers/gem/GemCopyMainBeforeView.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/gem/GemCopyView.h"
#include "towers/gem/gemTowerRules.h"
#include "towers/resetQuestion.h"
#include "ui/modal/Alert.h"

#include <cmath>

namespace {

constexpr int nobodyChosenText = 688, firstSeamText = 689, freeGemResetText = 690;

} // namespace

GemcopyCtrl::GemcopyCtrl() : entryPage(PopKey::GEM_COPY), fightPage(PopKey::GEM_COPY, {.answersTab = false}) {
    GameDispatcher::addNotify(MainContent::GEM_COPY_RETURN, {this, [this] { entryPage.show(); }});
    _Socket.addCmdListener(2300, {this, &GemcopyCtrl::onState});
    _Socket.addCmdListener(2301, {this, &GemcopyCtrl::onFight});
    _Socket.addCmdListener(2015, {this, &GemcopyCtrl::onExploration});
    whenLoggedOut({this, &GemcopyCtrl::disposeWhenLogout});
}

void GemcopyCtrl::challenge() {
    MinorController& run = MinorController::getInstance();
    const CCMD2301 party{gemTower().CurSelects()};
    if (!party.a_mercs.empty())
        run.askForFight(2301, party);
    else if (run.isFreeOrWarns()) // or else they are in there
        Alert::show(LanguageConfig::Get(nobodyChosenText), {.flags = Alert::OK, .modal = true});
}

void GemcopyCtrl::resetBount() {
    const GemCopyVo* floor = gemTower().curGemCopyVo();
    // A reset is under way until `onState` clears the mark; a second click meanwhile would send
    // another.
    if (!floor || gemTower().awaitsReset)
        return;
    if (floor->resetId <= 0)
        return warn(gemTowerRules::noResetText);
    if (floor->isFirst())
        return warn(firstSeamText);
    // The paid way ends in `sendReset` as well, but after the question and without the line about
    // a free reset.
    if (gemTower().freeResetCount() <= 0)
        return askForPaidReset(floor->resetCost, {this, &GemcopyCtrl::sendReset});
    sendReset();
    warn(freeGemResetText);
}

void GemcopyCtrl::disposeWhenLogout() {
    // Otherwise the timer would go on calling `updateBadge` after the logout.
    explorationEnd.stop();
    disposeViewResource();
}

void GemcopyCtrl::disposeViewResource() {
    entryPage.dispose();
    fightPage.dispose();
}

void GemcopyCtrl::sendReset() {
    send(2302);
    // Set before the state is asked for, since the answer to that request is what clears it.
    gemTower().awaitsReset = true;
    gemTower().clearCurSelectes();
    requestState();
}

void GemcopyCtrl::onState(const SCMD2300& state) {
    gemTower().state = state;
    gemTower().awaitsReset = false;
    if (GemCopyView* open = fightPage.get())
        open->extendUdate();
    dispatchEventWith(GEMCOPY_CHANGE);
}

void GemcopyCtrl::onFight(const SCMD2301& fight) {
    MinorController::getInstance().enterPushedScene(fight.a_mapId);
    // With the choice and the last offer gone, the next draw of the fight page can choose all
    // again for the new state.
    gemTower().clearCurSelectes();
    requestState();
}

void GemcopyCtrl::onExploration(const SCMD2015& run) {
    gemTower().exploration = run;
    GameDispatcher::sendNotify(XMLEventDefine::AUTO_BATTLE_INFO_CHANGE);
    updateBadge();
}

void GemcopyCtrl::updateBadge() {
    const bool goesOn = gemTower().AutoMode() && !gemTower().isAutoOver();
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
    if (!goesOn)
        return explorationEnd.stop();
    constexpr double longestWait = 60'000; // the server may set its clock meanwhile
    const double left = exploreRules::lastEndOf(gemTower().exploration) - TimeMgr::getInstance().serverTime();
    // At its very end a run still goes, hence the extra millisecond. With 150,000 ms left the
    // waits are 60,001, 60,001 and 29,999, and the last call comes 1 ms after the end.
    explorationEnd.start(static_cast<Millis>(std::fmin(left, longestWait)) + 1, {this, &GemcopyCtrl::updateBadge});
}
