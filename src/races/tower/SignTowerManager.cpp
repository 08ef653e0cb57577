/*
 * Keeps the player's floors and works out free entries, price and badge from today's count and the
 * tables. Whole and partial lists both end in `setSignTowerList`, which sorts and then announces
 * them. Free entries and price are computed at each call and not stored, so they follow
 * `hasEnterTimes` by themselves. `tellBadge` passes the count on whenever the user's data, the
 * entries or the run's state change.
 */
#include "races/tower/SignTowerManager.h"

#include "battle/run/MinorDispatcher.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "login/LoginMessage.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"

#include <algorithm>

namespace {

constexpr int freeEntriesADay = 208; // a system value

int floorOf(const SCMD5300Info& record) {
    return record.a_passId.value;
}

} // namespace

SignTowerManager::SignTowerManager()
    : floorTable([] {
          return XMLParser::parseItemToDic(&SignTowerVo::id, {"signTower_pass.xml", "item"});
      }),
      priceTable([] {
          return XMLParser::parseItemToDic(&SignTowerPayVo::id, {"signTower_pay.xml", "item"});
      }) {
    // A level or a stage opens it.
    GameDispatcher::addNotify(LoginMessage::userDataUpdate, {this, &SignTowerManager::tellBadge});
    GameDispatcher::addNotify(SignTowerEventDefine::SHOW_HASENTERTIMES_CHANGE, {this, &SignTowerManager::tellBadge});
    MinorDispatcher::getInstance().addEventListener(SceneEvent::COPY_INFO_CHANGE, {this, &SignTowerManager::tellBadge});
}

void SignTowerManager::setSignTowerList(List<SCMD5300Info> all) {
    floors = std::move(all);
    // Highest id first, so floors 1, 3, 2 become 3, 2, 1. It must precede the notification, whose
    // listeners read the list at once.
    std::ranges::stable_sort(floors, std::greater(), floorOf);
    GameDispatcher::sendNotify(SignTowerEventDefine::SIGNTOWER_LIST_CHANGE);
}

// Works on a copy, so that `floors` is replaced once and listeners hear one notification for the
// whole batch. A known id is overwritten and a new one appended; the sort in `setSignTowerList`
// then puts it in its place. If an id comes twice in `changed`, the later record wins.
void SignTowerManager::mergeFloors(const List<SCMD5300Info>& changed) {
    List<SCMD5300Info> all = floors;
    for (const SCMD5300Info& record : changed)
        if (const auto held = std::ranges::find(all, floorOf(record), floorOf); held != all.end())
            *held = record;
        else
            all.push_back(record);
    setSignTowerList(std::move(all));
}

void SignTowerManager::tellBadge() {
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_2, PopKey::COPY_SIGN_TOWER, badge()});
    dispatchEventWith(BADGE_COUNTED);
}

int SignTowerManager::badge() const {
    return EntryMgr::getInstance().checkOpen(GATE) ? freeEntriesLeft() : 0;
}

// With 3 free entries a day, 1 used leaves 2. Paid entries count as used too, so 5 used would give
// -2 without the lower bound of 0.
int SignTowerManager::freeEntriesLeft() const {
    const std::optional<int>& used = hasEnterTimes.last();
    return used ? std::max(0, EntryMgr::getInstance().getSysInt(freeEntriesADay) - *used) : 0;
}

// The price table counts entries from 1, so after 2 used entries it is row 3 that holds the next
// price. No value means that the count is unknown, which differs from a price of 0.
std::optional<int> SignTowerManager::priceOfNextEntry() const {
    const std::optional<int>& used = hasEnterTimes.last();
    return used ? std::optional(getPayBuyTime(*used + 1)) : std::nullopt;
}

const SignTowerVo* SignTowerManager::getSignTowerById(int id) const {
    return findIn(*floorTable, id);
}

int SignTowerManager::getPayBuyTime(int entry) const {
    const SignTowerPayVo* price = findIn(*priceTable, entry);
    return price ? price->payNum : 0;
}
