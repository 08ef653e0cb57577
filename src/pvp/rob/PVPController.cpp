/*
 * Carries the rob's traffic between the server, `PVPManager` and the battle. A granted fight
 * enters its scene and leaves its report id in the model; the battle's end or leaving the scene
 * trades that id for a request for the result, and the answer goes out as `SHOW_PVP_RESULT`. A
 * report id other than 0 means a result not yet asked for, and `untold` counts those asked for but
 * not yet announced.
 */
#include "pvp/rob/PVPController.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "battle/run/fightChecks.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "pvp/rob/PVPManager.h"
#include "tips/question.h"
#include "tips/warn.h"

#include <utility>

namespace {

constexpr int busyText = 388, noRobText = 389, noRevengeText = 390, tooPoorText = 811, purchaseText = 1289;

} // namespace

PVPController::PVPController() {
    PVPManager& model = PVPManager::getInstance();
    _Socket.addCmdListener(1900, {&model, &PVPManager::setRobInfo});
    _Socket.addCmdListener(1901, {this, [this] { request(OVERVIEW); }});
    _Socket.addCmdListener(1902, {this, &PVPController::onFightGranted});
    _Socket.addCmdListener(1903, {this, &PVPController::onResult});
    _Socket.addCmdListener(1904, {&model, &PVPManager::setReportList});
    _Socket.addCmdListener(1906, {&model, &PVPManager::setWeekAward});
    _Socket.addCmdListener(1907, {&model, &PVPManager::addReport});
    GameDispatcher::addNotify(SceneEvent::EXIT_SCENE, {this, &PVPController::onSceneLeft});
    // A result asked for before the log-out is not announced to whoever logs in next.
    whenLoggedOut({this, [this] { untold = 0; }});
}

void PVPController::init() {
    request(OVERVIEW);
    requestReports();
}

void PVPController::buyAttempts() {
    send(1901);
    // The overview is asked for right after the purchase, and while that request is open
    // `offerAttempts` makes no second offer.
    purchase = send(1900, Int8(OVERVIEW));
}

void PVPController::rob(int accountId) {
    if (MinorController::getInstance().isFreeOrWarns(busyText) && hasAttemptOrOffers(noRobText))
        MinorController::getInstance().askForFight(1902, accountId);
}

Asked PVPController::requestResult() {
    int& reportId = PVPManager::getInstance().reportId;
    if (reportId != 0) {
        ++untold;
        // The id is set to 0 as it is used, so the battle's end and the leaving of the scene ask
        // for one result only once between them. A later call just returns the request already
        // made.
        askForResult(std::exchange(reportId, 0));
    }
    return result;
}

void PVPController::takeRevenge(int reportId) {
    MinorController& run = MinorController::getInstance();
    // The order matters: the checks warn or offer a purchase, and the request goes out only when
    // all of them hold. The report is deleted only after the request was accepted for sending, so
    // a refused check leaves it in the list.
    if (run.isFreeOrWarns(busyText) && hasAttemptOrOffers(noRevengeText) && hasTeamOrWarns() &&
        run.askForFight(1905, reportId)) {
        revengeShownFirst.note();
        PVPManager::getInstance().deleteReport(reportId);
    }
}

void PVPController::markReportsRead() {
    PVPManager::getInstance().setAllReportRead();
    send(1908, Int8(0));
}

// Three cases: with free attempts left it returns true and offers nothing; with none left but a
// total other than 0 it offers more and returns false; with both at 0 it warns and returns false.
bool PVPController::hasAttemptOrOffers(int noneAtAllText) {
    const std::optional<SCMD1900>& overview = PVPManager::getInstance().robInfo();
    if (!overview)
        return false;
    const int left = overview->a1_freeRobNum.value;
    if (holdsOrWarns(left != 0 || overview->a2_totalRobNum.value != 0, noneAtAllText))
        offerAttempts();
    return left > 0;
}

void PVPController::offerAttempts() {
    const std::optional<SCMD1900>& overview = PVPManager::getInstance().robInfo();
    if (!overview || overview->a1_freeRobNum.value > 0 || purchase.isOpen())
        return;
    const EconomyInfo& purse = EconomyManager::getInstance().economy();
    const int price = overview->b_shuijingNum;
    // Crystals and diamonds count together, so 30 and 20 are enough for a price of 50. The sum is
    // made in 64 bits because two large ints could overflow.
    if (holdsOrWarns(std::int64_t{purse.crystal} + purse.diamond >= price, tooPoorText))
        ask(LanguageConfig::substitute(purchaseText, price, overview->e_canBuyNum.value),
            {this, &PVPController::buyAttempts});
}

void PVPController::onFightGranted(const SCMD1902& fight) {
    MinorController::getInstance().enterPushedScene(fight.a_sceneId.value);
    // Set only after the scene is entered, so that a scene left during that call does not take the
    // new fight's id for its own.
    PVPManager::getInstance().reportId = fight.b_reportId;
}

// Due means either not asked for yet or asked for and still open.
bool PVPController::isResultDue() const {
    return PVPManager::getInstance().reportId != 0 || result.isOpen();
}

// Until it has come. The first notice may have been about something else, but a second one means it: the server knows
// of no such battle.
void PVPController::askForResult(int reportId, bool wasRefused) {
    // Asks again after every failure until two refusals have come. `wasRefused` is handed on
    // through other failures, so refused, failed, refused ends the asking just as two refusals in
    // a row do.
    result = sendAnyway(1903, reportId);
    result.otherwise({this, [this, reportId, wasRefused](bool isRefused) {
                          if (!isRefused || !wasRefused)
                              askForResult(reportId, isRefused || wasRefused);
                      }});
}

void PVPController::onResult(const SCMD1903& record) {
    // Repeated requests can bring more than one answer; those beyond the number awaited are
    // dropped.
    if (untold == 0)
        return;
    --untold;
    GameDispatcher::sendNotify(PVPEvent::SHOW_PVP_RESULT, record);
}

void PVPController::onSceneLeft() {
    if (PVPManager::getInstance().reportId == 0)
        return;
    MSSceneManger& stages = MSSceneManger::getInstance();
    // A fight's id may be waiting while another kind of scene is left, so the result is asked for
    // only if the current scene is a PVP one.
    if (const CopyVo* copy = stages.getCopyVo(stages.sceneId); copy && copy->type == SceneType::PVP)
        requestResult();
}
