/*
 * Works out the raid's phase by comparing the server's clock with the window that the derived
 * model supplies. The phase itself is not stored, so each call follows the clock and a changed
 * window at once. The setters store first and dispatch afterwards, so their listeners read the new
 * state.
 */
#include "raids/timed/BossRaidManager.h"

#include "battle/run/MinorController.h"
#include "core/tables/XMLParser.h"
#include "core/time/TimeMgr.h"
#include "welfare/WelfareNoticeVo.h"

namespace {

double now() {
    return TimeMgr::getInstance().serverTimeSec();
}

} // namespace

BossRaidManager::BossRaidManager()
    : awardRows([this] {
          // terms() is pure virtual in this class and must not be called during construction; the
          // lambda leaves the call for later.
          return XMLParser::parseItemToArray<BossAwardVo>({terms().awardTable, "item"});
      }) {}

bool BossRaidManager::isOpen() const {
    return (window() && now() < prepareTime()) || isStart();
}

bool BossRaidManager::isStart() const {
    const double time = now();
    // Without a window both times are 0, so nothing lies between them and the raid does not run.
    return prepareTime() < time && time < endTime();
}

std::uint32_t BossRaidManager::prepareTime() const {
    const WelfareNoticeVo* entry = window();
    return entry ? entry->prepareTime : 0;
}

std::uint32_t BossRaidManager::endTime() const {
    const WelfareNoticeVo* entry = window();
    return entry ? entry->endTime : 0;
}

bool BossRaidManager::inCD() const {
    return cdTime > now();
}

bool BossRaidManager::isInScene() const {
    return MinorController::getInstance().isInFight(terms().copyType);
}

bool BossRaidManager::isFighting() const {
    return isInScene() && MinorController::isSceneShown();
}

void BossRaidManager::setRanks(std::vector<SCMD2405Rank> given) {
    ranking = std::move(given);
    dispatchEventWith(RANK_CHANGE);
}

void BossRaidManager::setModes(bool autoCd, bool autoFight) {
    clearsItself = autoCd;
    fightsItself = autoFight;
    dispatchEventWith(MODES_CHANGE);
}
