/*
 * Keeps the attempts, the week's standing and the reports, and tells the other parts of each
 * change. Every change to the reports ends in announceReports, which sends the list's
 * notification, the tab's count and, through checkNewLabel, the main button's mark. These three
 * are worked out from the same list, so it must be altered before they are sent.
 */
#include "pvp/rob/PVPManager.h"

#include "battle/run/MinorDispatcher.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "pvp/arena/ArenaManager.h"

#include <algorithm>

namespace {

constexpr int robGate = 10;

} // namespace

PVPManager::PVPManager() {
    // The badge and the mark go with the last role's reports.
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [this] { announceReports(); }});
    // The stage that opens the plunder may be told after them.
    MinorDispatcher::getInstance().addEventListener(SceneEvent::COPY_INFO_CHANGE, {this, [this] { checkNewLabel(); }});
}

void PVPManager::setRobInfo(const SCMD1900& value) {
    overview = value;
    GameDispatcher::sendNotify(PVPEvent::ROB_INFO_CHANGE);
}

void PVPManager::setWeekAward(const SCMD1906& value) {
    week = value;
    GameDispatcher::sendNotify(PVPEvent::WEEK_AWARD_INFO_CHANGE);
}

std::vector<SCMD1904Node> PVPManager::getReportListByType(int type) const {
    std::vector<SCMD1904Node> found;
    // The copy keeps the order of the list, and the caller may move it away without touching the
    // held reports.
    std::ranges::copy_if(reports, std::back_inserter(found),
                         [type](const SCMD1904Node& report) { return type == 0 || report.b_type.value == type; });
    return found;
}

int PVPManager::newDefendReportNum() const {
    return static_cast<int>(std::ranges::count_if(reports, [](const SCMD1904Node& report) {
        // New attacks are left out; only defences count for the badge and the mark.
        return report.b_type.value == SCMD1904Node::DEFENCE && report.i_isNew.value == 1;
    }));
}

void PVPManager::setReportList(const SCMD1904& list) {
    // Set before the announcement, since PVPMainView::showReports reads it to tell an empty list
    // from one that hasn't come.
    knowsReports = true;
    reports = list.a_reportList;
    announceReports();
}

void PVPManager::addReport(const SCMD1904Node& report) {
    // Dropped without an announcement, as nothing has changed.
    if (report.i_isNew.value != 1)
        return;
    reports.insert(reports.begin(), report);
    announceReports();
}

void PVPManager::deleteReport(int id) {
    // An id that isn't held leaves the list as it is, but the announcement still goes out.
    if (const auto found = std::ranges::find(reports, id, &SCMD1904Node::a_reportId); found != reports.end())
        reports.erase(found);
    announceReports();
}

void PVPManager::setAllReportRead() {
    for (SCMD1904Node& report : reports)
        report.i_isNew = 0;
    announceReports();
}

void PVPManager::announceReports() const {
    GameDispatcher::sendNotify(PVPEvent::REPORT_LIST_CHANGE);
    // Sent with a count of 0 too, which is how the badge goes away.
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_3, PopKey::PVP_DEFREPORT, newDefendReportNum()});
    checkNewLabel();
}

void PVPManager::checkNewLabel() const {
    // The arena's records count only while hasCompetency() holds.
    const bool hasArenaNews = ArenaSource::hasCompetency() && ArenaManager::getInstance().newReportNum() > 0;
    const bool hasNews = newDefendReportNum() > 0 || hasArenaNews;
    // Sent whether true or false, so the mark also goes out. With no new defence but two new arena
    // records it is on, provided that checkOpen passes the gate.
    GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                               ButtonMark{ContentType::TYPE_3, hasNews && EntryMgr::getInstance().checkOpen(robGate)});
}
