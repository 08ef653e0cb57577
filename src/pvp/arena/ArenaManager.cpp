/*
 * Takes in what the server says about the ladder, stores it and announces changes, and the pages
 * redraw from the getters when an event comes. The new value is therefore stored before its event
 * goes out. Updates of a single figure of mine need `base`, which a full standing fills; before
 * that they are dropped. The checks before a challenge or a support combine this data with the
 * server's clock and the system values.
 */
#include "pvp/arena/ArenaManager.h"

#include "battle/run/fightChecks.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/optionalTable.h"
#include "core/time/TimeMgr.h"
#include "engine/base/saturated.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/arena/arenaTexts.h"
#include "pvp/rob/PVPManager.h"
#include "tips/TextTip2.h"
#include "tips/warn.h"

using namespace ArenaEvent;

namespace {

constexpr int closedText = 1841, coolingDownText = 1773, noSupportsText = 1839, thanksText = 1810;

double now() {
    return TimeMgr::getInstance().serverTimeSec();
}

// When either system value is missing, no closing time applies and the ladder counts as open.
bool isOpenOrWarns() {
    const EntryMgr& values = EntryMgr::getInstance();
    const auto from = values.getSysValue(arenaRules::closesAtValue);
    const auto until = values.getSysValue(arenaRules::reopensAtValue);
    return holdsOrWarns(!from || !until || !arenaRules::isClosedAt(now(), *from, *until), closedText);
}

template <class Node>
std::vector<Node> byRank(const List<Node>& received) {
    // The sort works on a copy and is stable, so entries that share a rank stay in the order
    // received.
    std::vector<Node> list = received;
    std::ranges::stable_sort(list, {}, [](const Node& node) { return node.a_rank.value; });
    return list;
}

template <class Row>
const Row* firstRow(const Table<std::vector<Row>>& rows, auto fits) {
    // Where ranges overlap, the earlier row wins. The pointer leads into the table's own vector,
    // so it is good only while that vector stands unchanged.
    const auto found = std::ranges::find_if(*rows, fits);
    return found != rows->end() ? &*found : nullptr;
}

} // namespace

ArenaManager::ArenaManager()
    : rewardRows([] {
          return readOptionalTable<ArenaRankRewardCfg>({"arena_rank_reward.xml", "item"});
      }),
      pointRows([] {
          return readOptionalTable<ArenaRankPointCfg>({"arena_rank_point.xml", "item"});
      }) {
    // The badge and the mark go with the last role's new records.
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [this] { setNewReportNum(0); }});
}

bool ArenaManager::hasStarted() const {
    // False until a standing has come. The starting second itself already counts as started.
    return base && base->g_start_time.value <= now();
}

int ArenaManager::rankLimit() const {
    // Before the first standing the group counts as one server. The product is taken in 64 bits,
    // so it can't overflow before `saturated` turns it into an int. Three servers at 50 ranks each
    // give 150.
    const std::int64_t servers = base ? std::ssize(base->h_serverList) : 1;
    return saturated(servers * EntryMgr::getInstance().getSysInt(arenaRules::ranksPerServerValue));
}

int ArenaManager::coolDownLeft() const {
    return base ? arenaRules::secondsUntil(base->d_cd.value, now()) : 0;
}

int ArenaManager::supportsLeft() const {
    const std::int64_t limit = EntryMgr::getInstance().getSysInt(arenaRules::supportLimitValue);
    // Before a standing, no support counts as given. The result drops below zero if the limit is
    // smaller than the number given, which is why `canSupport` asks for more than zero and not for
    // a difference from it.
    return saturated(limit - (base ? base->e_has_support_nums.value : 0));
}

std::vector<SCMD5102Node> ArenaManager::getPersonListBySearch(std::string_view text) const {
    std::vector<SCMD5102Node> found;
    std::ranges::copy_if(players, std::back_inserter(found),
                         [text](const SCMD5102Node& player) { return arenaRules::matches(player, text); });
    return found;
}

void ArenaManager::setNewReportNum(int count) {
    // `exchange` stores the new count and hands back the old one, so setting the same count again
    // sends no notification.
    if (std::exchange(newRecords, count) == count)
        return;
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_3, PopKey::PVP_BEYOND_SERVER, count});
    PVPManager::getInstance().checkNewLabel();
}

bool ArenaManager::canChallenge(bool isUseDiamond) const {
    // The tests run from left to right and stop at the first refusal, so one attempt never warns
    // twice. Diamonds lift only the waiting time; the opening hours and the team are checked
    // either way.
    return isOpenOrWarns() && hasTeamOrWarns() && holdsOrWarns(isUseDiamond || coolDownLeft() <= 0, coolingDownText);
}

bool ArenaManager::canSupport() const {
    return isOpenOrWarns() && holdsOrWarns(supportsLeft() > 0, noSupportsText);
}

const ArenaRankRewardCfg* ArenaManager::getRewardCfg(int type, int rank) const {
    return firstRow(rewardRows, [=](const ArenaRankRewardCfg& row) { return row.type == type && row.inRange(rank); });
}

const ArenaRankPointCfg* ArenaManager::getPointCfg(int rank) const {
    return firstRow(pointRows, [=](const ArenaRankPointCfg& row) { return row.inRange(rank); });
}

void ArenaManager::setBaseInfo(const SCMD5100& standing) {
    base = standing;
    // This is a snapshot, taken once when the standing comes. If 60 seconds are left now,
    // `challengeCD` still says 60 ten seconds later, while `coolDownLeft` says 50.
    coolDown = coolDownLeft();
    showWhatMyRankOpens();
    dispatchEventWith(ARENA_STANDING_UPDATE);
}

void ArenaManager::setChallengeList(const SCMD5101& list) {
    targets = byRank(list.a_infoList);
    dispatchEventWith(ARENA_CHALLENGE_LIST_UPDATE);
}

void ArenaManager::setPersonRankList(const SCMD5102& list) {
    players = byRank(list.a_infoList);
    dispatchEventWith(ARENA_PERSON_RANK_LIST_UPDATE);
}

void ArenaManager::setServerRankList(const SCMD5103& list) {
    groups = byRank(list.a_infoList);
    // My group's place is its position in the sorted list, counted from 1, not the rank it
    // carries: among groups ranked 2, 5 and 9, the one ranked 5 gets place 2. A list without my
    // server leaves the old place standing.
    for (int position = 1; const SCMD5103Node& group : groups) {
        for (const SCMD5103NodeServerItem& server : group.b_serverList)
            if (base && server.a_serverID.value == AccountInfo::serverId)
                base->b_rankServer = position;
        ++position;
    }
    dispatchEventWith(ARENA_SERVER_RANK_LIST_UPDATE);
}

void ArenaManager::applyReports(const SCMD5104& list) {
    const std::int64_t oldCount = std::ssize(records);
    // Any type but ADDED replaces the records. `oldCount` is taken before the clearing, so only
    // the growth counts as new: 20 records replaced by 22 raise the count by 2, and 3 added to 20
    // raise it by 3.
    if (list.a_type.value != SCMD5104::ADDED)
        records.clear();
    records.insert(records.end(), list.b_infoList.begin(), list.b_infoList.end());
    std::ranges::stable_sort(records, {}, [](const SCMD5104Node& record) { return record.h_challengeTime.value; });
    setNewReportNum(saturated(newRecords + std::ssize(records) - oldCount));
    dispatchEventWith(ARENA_RECORD_LIST_UPDATE);
}

void ArenaManager::applySupport(const SCMD5106& support) {
    if (support.a_playerID.value == AccountInfo::id)
        return setTimesSupported(support.c_been_support_nums);

    for (SCMD5102Node& player : players)
        if (player.b_playerID == support.a_playerID && player.g_serverID == support.b_serverID)
            player.h_been_supported_nums = support.c_been_support_nums;
    dispatchEventWith(ARENA_PERSON_RANK_BEEN_SUPPORT_NUMS_UPDATE);
    if (base) {
        base->e_has_support_nums = support.d_has_support_nums;
        dispatchEventWith(ARENA_HAS_SUPPORT_NUMS_UPDATE);
    }
    if (!support.e_infoList.empty())
        TextTip2::getInstance().showTip(LanguageConfig::Get(thanksText), arenaTexts::supportGifts(support.e_infoList));
}

void ArenaManager::applyUpdate(const SCMD5107& update) {
    if (!base)
        return;
    // An unknown type changes nothing. A new cool-down is stored without an event, since the
    // ladder's page reads `coolDownLeft` on every frame.
    switch (update.a_type.value) {
    case UPDATE_TYPE_PERSON_RANK:
        // The rank must be stored before the tabs are renewed, because `isRanked` reads it from
        // `base`.
        base->a_rank = update.b_value;
        showWhatMyRankOpens();
        return dispatchEventWith(ARENA_PERSON_RANK_UPDATE);
    case UPDATE_TYPE_SERVER_RANK:
        base->b_rankServer = update.b_value.value;
        return dispatchEventWith(ARENA_SERVER_RANK_UPDATE);
    case UPDATE_TYPE_BEEN_SUPPORT_NUMS: return setTimesSupported(update.b_value);
    case UPDATE_TYPE_CHALLENGE_CD: base->d_cd = update.b_value; coolDown = coolDownLeft();
    }
}

// Who has lost his rank can't open the records.
void ArenaManager::showWhatMyRankOpens() const {
    PVPManager::getInstance().checkNewLabel();
    MainContent::renewTabs(ContentType::TYPE_3);
}

void ArenaManager::setTimesSupported(Int32 count) {
    if (!base)
        return;
    base->f_been_supported_nums = count;
    dispatchEventWith(ARENA_BEEN_SUPPORT_NUMS_UPDATE);
}
