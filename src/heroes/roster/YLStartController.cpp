/*
 * Turns server messages into changes of `YLStartManager`'s two maps, and the player's wishes into
 * requests. `initMercInfo` starts the exchange; base records that come before the first extended
 * ones wait in `early` and are replayed by `onExtendedRecords`. Changes made here pass through
 * `setMercBase` or `setMercEx`, which note the hero in `shownFirst` before they store and notify.
 * Records from the server ask `shownFirst.leavesOut` before they may overwrite a hero. Replies
 * about growth go to `growthReplies`.
 */
#include "heroes/roster/YLStartController.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/roster/growthReplies.h"
#include "net/CustomSocket.h"
#include "net/records/items.h"
#include "tips/priceQuestion.h"
#include "tips/warn.h"

#include <algorithm>

namespace {

constexpr int tooFewCrystalsText = 92, lockedText = 1678, unlockedText = 1679;

// `Record` is deduced from the reply function, so a handler takes just the record type that its
// function expects. The listener is passed along as the handler's owner.
template <class Record>
CommandHandler heardBy(const Owner* listener, void (*reply)(const Record&)) {
    return {listener, [reply](const Record& record) { reply(record); }};
}

} // namespace

YLStartController::YLStartController() : roster(YLStartManager::getInstance()) {
    _Socket.addCmdListener(1500, {this, &YLStartController::onHeroes});
    _Socket.addCmdListener(1501, {this, &YLStartController::onExtendedRecords});
    _Socket.addCmdListener(1502, {this, &YLStartController::onHeroesGone});
    // A lambda rather than `heardBy`, because `onFed` also needs `eaten`, which has to be read
    // when the answer comes and not at registration.
    _Socket.addCmdListener(1511, {this, [this](const SCMD1511& record) { growthReplies::onFed(record, eaten); }});
    _Socket.addCmdListener(1517, heardBy(this, growthReplies::onBreakthrough));
    _Socket.addCmdListener(1518, {this, &YLStartController::onNewCount});
    _Socket.addCmdListener(1519, {this, &YLStartController::onLevelUp});
    _Socket.addCmdListener(1520, heardBy(this, growthReplies::onStarUp));
    _Socket.addCmdListener(1215, heardBy(this, growthReplies::onComposed));
    _Socket.addCmdListener(1522, {this, &YLStartController::onPoint});
    _Socket.addCmdListener(1523, heardBy(this, growthReplies::onDecomposed));
}

void YLStartController::initMercInfo() {
    // Base records still waiting from an earlier request are dropped; otherwise they would be
    // replayed along with those asked for here.
    early.clear();
    send(1500, CCMD1500{});
    send(1518, CCMD1518{});
    send(1522, CCMD1522{});
}

void YLStartController::read_new() {
    if (roster.new_mun() <= 0)
        return;
    // Zeroed before sending, so a second call ends at the check above and the flag for new heroes
    // goes out at once.
    roster.setNew_mun(0);
    sendAnyway(1519, CCMD1519{});
}

void YLStartController::setMercBase(const std::vector<MercBaseInfo>& heroes) {
    for (const MercBaseInfo& hero : heroes) {
        // Marks the hero as changed here; `onHeroes` and `onExtendedRecords` ask about this mark
        // before they overwrite an entry.
        shownFirst.note(hero.mercId);
        roster.baseMercDic[hero.mercId] = hero;
    }
    GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
}

// Only for changes made on this side. The server's own records go straight to `storeValues`, since
// noting them would mark them as local changes.
void YLStartController::setMercEx(const std::vector<SCMD1501Info>& records) {
    for (const SCMD1501Info& record : records)
        shownFirst.note(static_cast<int>(record.a_mercId));
    storeValues(records);
}

void YLStartController::storeValues(const std::vector<SCMD1501Info>& records) {
    for (const SCMD1501Info& record : records)
        roster.exMercDic.insert_or_assign(static_cast<int>(record.a_mercId), record);
    GameDispatcher::sendNotify(YLCommonEvent::MERC_EXINFO_CHANGE);
}

// Edits a copy and hands it to `setMercBase`, so that the change is noted and announced. With
// `state` 0 the position becomes 0 whatever `pos` says.
void YLStartController::place(int mercId, int state, int pos) {
    if (const MercBaseInfo* known = roster.getBaseInfoByMercId(mercId)) {
        MercBaseInfo hero = *known;
        hero.isChuZhan = state;
        hero.pos = state > 0 ? pos : 0;
        setMercBase({hero});
    }
}

void YLStartController::changeCaptain(int mercId, int state) {
    if (!roster.getBaseInfoByMercId(mercId))
        return;
    // Empties the captain's place before it is filled. With A as captain and B at position 3 of
    // the battle team, a call for B benches both, and the `place` below then puts B at position 1.
    if (state > 0)
        for (const MercBaseInfo& member : roster.getTeamMember(MercBaseInfo::BATTLE_TEAM))
            if (member.pos == MercBaseInfo::CAPTAIN_POS || member.mercId == mercId)
                place(member.mercId, MercBaseInfo::BENCH, 0);
    place(mercId, state, MercBaseInfo::CAPTAIN_POS);
    send(1521, CCMD1521{static_cast<unsigned>(mercId), Int8(state)});
}

void YLStartController::changeTeam(int mercId, int state) {
    if (!roster.getBaseInfoByMercId(mercId))
        return;
    // The new position is one past the highest that `getTeamMember(0)` shows: 1, 2 and 5 give 6,
    // so gaps stay open. If it returns nobody the hero gets 1, the captain's position. When a hero
    // is taken out, `place` ignores the number.
    int lastPos = 0;
    for (const MercBaseInfo& hero : roster.getTeamMember(0))
        lastPos = std::max(lastPos, hero.pos);
    place(mercId, state, lastPos + 1);
    send(1515, CCMD1515{static_cast<unsigned>(mercId), Int8(state)});
}

void YLStartController::changeMercLock(int mercId) {
    const MercBaseInfo* known = roster.getBaseInfoByMercId(mercId);
    if (!known)
        return;
    MercBaseInfo hero = *known;
    // A value other than 1 counts as unlocked and becomes 1. The request below carries the
    // resulting state, not a wish to toggle.
    hero.isLock = hero.isLock == 1 ? 0 : 1;
    warn(hero.isLock ? lockedText : unlockedText);
    setMercBase({hero});
    send(1548, CCMD1548{static_cast<unsigned>(mercId), Int8(hero.isLock)});
}

void YLStartController::swapPlaces(int id1, int id2) {
    const MercBaseInfo *first = roster.getBaseInfoByMercId(id1), *second = roster.getBaseInfoByMercId(id2);
    if (!first || !second)
        return;
    // Both copies are finished before one `setMercBase` call stores them, so listeners are told
    // once, after both heroes have moved.
    std::vector<MercBaseInfo> exchanged{*first, *second};
    // State and position move together: a benched hero exchanged with one at position 3 takes over
    // that state and position, and the other goes to the bench.
    std::swap(exchanged[0].isChuZhan, exchanged[1].isChuZhan);
    std::swap(exchanged[0].pos, exchanged[1].pos);
    setMercBase(exchanged);
    sendAnyway(1535, CCMD1535{id1, id2});
}

void YLStartController::levelUp(int mercId, const std::vector<MercBaseInfo>& food) {
    const std::vector<int> ids = idsOf(food);
    // The callback holds its own copy of the ids, as `food` belongs to the caller. `eaten` is set
    // at the answer, so it names the heroes of that request and not of one sent later.
    send(1511, CCMD1511{static_cast<unsigned>(mercId), ids}).then({this, [this, ids] { eaten = ids; }});
}

Asked YLStartController::breakThrough(int mercId, const std::vector<MercBaseInfo>& materials) {
    return send(1517, CCMD1517{static_cast<unsigned>(mercId), idsOf(materials)});
}

void YLStartController::do_cp(int cfgId, int count, int productId) {
    // Product and count are stored in the callback and not at sending, so the previous result
    // stays readable while the request is out.
    send(1215, CCMD1215{cfgId, count}).then({this, [this, productId, count] {
                                                 roster._cp_id = productId;
                                                 roster._cp_num = count;
                                             }});
}

// Too little gold or too few diamonds go out unasked: the server's refusal brings the offer to buy more.
void YLStartController::zhaoHuan(const MercZhaoHuanCfgVo* kind, bool retry) {
    if (!kind)
        return;
    // The first price above 0 decides, in the order gold, diamonds, crystals. A kind with none of
    // them sends nothing.
    if (kind->gold > 0) {
        // At a price of 500, a player with 300 sends the request directly, while one with 500 is
        // asked first unless `retry` is set.
        if (AccountInfo::money < kind->gold || retry)
            return summon(kind->type);
        askSummonPrice(kind->type, SaleTip::GOLD, kind->gold);
    } else if (kind->zuanshi > 0) {
        if (AccountInfo::diamond < kind->zuanshi)
            return summon(kind->type);
        askSummonPrice(kind->type, SaleTip::DIAMOND, kind->zuanshi);
    } else if (kind->shuijing > 0) {
        // Unlike the other two currencies, a lack of crystals ends here with a warning and no
        // request.
        if (AccountInfo::crystal < kind->shuijing)
            return warn(tooFewCrystalsText);
        askSummonPrice(kind->type, SaleTip::CRYSTAL, kind->shuijing);
    }
}

void YLStartController::askSummonPrice(int type, int currency, int price) {
    askPrice({.type = currency, .money = std::to_string(price)}, {this, [this, type] { summon(type); }});
}

void YLStartController::zhaoHuanFree(const MercZhaoHuanCfgVo* kind, int times) {
    if (!kind)
        return;
    summon(kind->type);
    send(1526);
    if (times > 0)
        send(1528);
}

void YLStartController::summon(int type) {
    // The kind and the awaited page are set before the request goes out, so both are ready when
    // the answer comes.
    roster.currentZhaoHuanVo = roster.getZhVo(type);
    summonResult.ask();
    send(1514, CCMD1514{Int8(type)});
}

// Screens expect both records of a hero, so base records wait until extended ones have come.
void YLStartController::onHeroes(const SCMD1500& record) {
    if (!roster.init)
        return early.push_back(record);
    for (const SCMD1500Info& entry : record.a_mercList) {
        const MercBaseInfo hero = heroFrom(entry);
        // Noted before the skip below: a hero that is left out is still on the server's list, and
        // `dropWhoHasGone` must not take it for missing.
        rollCall.note(hero.mercId);
        if (shownFirst.leavesOut(hero.mercId))
            continue;
        // Has to come before the assignment below, which would replace the old level. A hero not
        // yet known brings no level change.
        const MercBaseInfo* known = roster.getBaseInfoByMercId(hero.mercId);
        if (known && known->mercLv != hero.mercLv)
            GameDispatcher::sendNotify(YLCommonEvent::MERC_LV_CHANGE, MercLevelChange{hero.mercId, hero.mercLv});
        roster.baseMercDic[hero.mercId] = hero;
    }
    GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
    roster.resetFlag = false;
}

void YLStartController::onExtendedRecords(const SCMD1501& record) {
    // Must be set before the replay at the end, or `onHeroes` would put the records back into
    // `early`.
    roster.init = true;
    std::vector<SCMD1501Info> news = record.a_mercList;
    std::erase_if(news,
                  [this](const SCMD1501Info& hero) { return shownFirst.leavesOut(static_cast<int>(hero.a_mercId)); });
    storeValues(news);
    // Skipped while no base records have been applied, since `onHeroes` announces them when they
    // are.
    if (!roster.resetFlag)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
    // The exchange empties `early` before the first record is applied; the loop runs over the old
    // contents in order of arrival.
    for (const SCMD1500& heroes : std::exchange(early, {}))
        onHeroes(heroes);
}

void YLStartController::onHeroesGone(const SCMD1502& record) {
    std::vector<int> gone;
    for (const SCMD1502Merc& hero : record.a_mercList)
        gone.push_back(static_cast<int>(hero.a_mercId));
    drop(gone);
}

void YLStartController::dropWhoHasGone() {
    const auto isInLineUp = [](const MercBaseInfo& hero) { return hero.isChuZhan != MercBaseInfo::BENCH; };
    // Compares the roster with the heroes noted in `onHeroes`. If nobody is missing, no
    // notification goes out.
    if (const std::vector<int> gone = rollCall.missingFrom(roster.baseMercDic, isInLineUp); !gone.empty())
        drop(gone);
}

void YLStartController::drop(const std::vector<int>& mercIds) {
    // Both records of a hero go together, so neither outlives the other. An id that is not in the
    // maps is passed over, and listeners hear of the whole list once.
    for (const int mercId : mercIds) {
        roster.baseMercDic.erase(mercId);
        roster.exMercDic.erase(mercId);
    }
    GameDispatcher::sendNotify(YLCommonEvent::MERC_INFO_CHANGE);
}

void YLStartController::onNewCount(const SCMD1518& record) {
    roster.setNew_mun(record.a.value);
}

void YLStartController::onLevelUp(const SCMD1519& record) {
    roster.lastLevelUp = record;
    // As a negative value this cannot be confused with missing experience, which `onFed` stores
    // only when it is above 0.
    YLShengJiMrg::getInstance().SJ_RESULT = YLShengJiMrg::LEVEL_GAINED;
}

void YLStartController::onPoint(const SCMD1522& record) {
    _point = record.point;
    GameDispatcher::sendNotify(YLCommonEvent::MERC_POINT_CHANGE);
}
