/*
 * Keeps the player's bag in step with the server. Player actions change the bag first, notify the
 * screens and then send the request, without waiting for an answer. Ids changed this way are noted
 * in shownFirst, which onItems consults before it stores a server record. Changes replace whole
 * objects in baseDic, and ITEM_CHANGE follows once the bag is complete. The remaining handlers
 * pass on market stock, other players' items and rewards.
 */
#include "items/bag/ItemController.h"

#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/market/MarketMgr.h"
#include "net/CustomSocket.h"
#include "pages/sources/GuildSource.h"
#include "tips/awards/AwardTip.h"
#include "tips/awards/AwardTip3.h"
#include "tips/awards/awardRules.h"
#include "tips/warn.h"

namespace {

constexpr int newItemsFlag = 6;
constexpr int lastFairyRank = 888; // until the server sends the real one

constexpr int soldForText = 412, goldText = 413, heroIsLentText = 414;
constexpr int composedTitle = 415, rewardsTitle = 416, giftTitle = 417;

// Either row may be missing. A hero whose record has not arrived gets the right values with it.
void changeHeroValues(int mercId, const ItemCfg* gained, const ItemCfg* lost) {
    const SCMD1501Info* held = YLStartManager::getInstance().getExInfoByMercId(mercId);
    if (!held)
        return;
    // Only the difference between the two rows is applied: an attack of 500, with 80 gained and 30
    // lost, becomes 550. The sum is done in double so that it cannot overflow an int on the way.
    const auto changed = [&](int value, int ItemCfg::*field) {
        return toInt32(static_cast<double>(value) + (gained ? gained->*field : 0) - (lost ? lost->*field : 0));
    };
    // The held record is const, so a changed copy is handed to the roster's controller.
    SCMD1501Info hero = *held;
    hero.h_att = changed(hero.h_att, &ItemCfg::att);
    hero.i_def = changed(hero.i_def, &ItemCfg::def);
    hero.e_maxHp = changed(hero.e_maxHp, &ItemCfg::hp);
    YLStartController::getInstance().setMercEx({hero});
}

ItemRef itemAt(const ItemManager::Slots& slots, int position) {
    const ItemRef* item = findIn(slots, position);
    return item ? *item : nullptr;
}

} // namespace

ItemController::ItemController() : bag(ItemManager::getInstance()) {
    _Socket.addCmdListener(1200, {this, &ItemController::onItems});
    _Socket.addCmdListener(1202, {this, &ItemController::onItemsGone});
    _Socket.addCmdListener(1210, {this, &ItemController::onMarketStock});
    _Socket.addCmdListener(1213, {this, &ItemController::onOthersItem});
    _Socket.addCmdListener(1216, {this, &ItemController::onComposed});
    _Socket.addCmdListener(1298, {this, &ItemController::onGiftContents});
    _Socket.addCmdListener(1299, {this, &ItemController::onRewards});
}

void ItemController::initItem() {
    askForBag();
    send(1210);
}

void ItemController::put_on(int mercId, int worldId) {
    const ItemRef item = bag.get_item_by_id(worldId);
    const ItemCfg* row = item ? bag.get_cfg(item->cfg_id) : nullptr;
    // An item that this hero already wears is left alone; otherwise it would be found as its own
    // replacement.
    if (mercId == 0 || worldId == 0 || !row || item->role_id == mercId)
        return;

    // Looked up before the bag changes, while the slot still holds the old item.
    const ItemRef replaced = wornInPlaceOf(mercId, *row);
    const bool isFairy = row->type_1 == ItemType::FAIRY;
    std::vector<ItemBase> changed{*item};
    changed.front().role_id = mercId;
    // A fairy takes over the place of the one it replaces, so the order among the hero's fairies
    // stays.
    if (isFairy)
        changed.front().rank = replaced ? replaced->rank : lastFairyRank;
    if (replaced) {
        // The reference points into the vector, so nothing may be appended while it is in use.
        ItemBase& freed = changed.emplace_back(*replaced);
        freed.role_id = 0;
        if (isFairy)
            freed.rank = 0;
    }

    // Both items go in with one call, so listeners never see the slot filled twice or empty in
    // between.
    setItemBase(std::move(changed));
    changeHeroValues(mercId, row, replaced ? bag.get_cfg(replaced->cfg_id) : nullptr);
    send(1203, CCMD1203{static_cast<unsigned>(mercId), static_cast<unsigned>(worldId), 0});
}

ItemRef ItemController::wornInPlaceOf(int mercId, const ItemCfg& row) {
    // Worn kinds are matched by type_2 within their own category. Other kinds replace nothing.
    switch (row.type_1) {
    case ItemType::EQUIPMENT: return itemAt(bag.get_role_equipments(mercId), row.type_2);
    case ItemType::EMBLEM: return itemAt(bag.get_role_emblems(mercId), row.type_2);
    case ItemType::TREASURE: return itemAt(bag.get_role_treasure_only(mercId), row.type_2);
    case ItemType::FAIRY: return bag.get_role_fairy_by_type(mercId, row.type_2);
    default: return nullptr;
    }
}

void ItemController::take_off(int mercId, int worldId) {
    const ItemRef item = bag.get_item_by_id(worldId);
    const ItemCfg* row = item ? bag.get_cfg(item->cfg_id) : nullptr;
    // Only the hero who wears the item can take it off.
    if (mercId == 0 || worldId == 0 || !row || item->role_id != mercId)
        return;
    // A lent hero keeps its gear: the player is warned before anything is changed or sent.
    if (GuildSource::isLent(mercId))
        return warn(heroIsLentText);

    ItemBase freed = *item;
    freed.role_id = 0;
    setItemBase({freed});
    changeHeroValues(mercId, nullptr, row);
    send(1205, CCMD1205{static_cast<unsigned>(mercId), static_cast<unsigned>(worldId)});
}

void ItemController::sell_item(std::vector<int> worldIds) {
    // The sum is made before the deletion, because the rows are found through items still in the
    // bag. 64 bits leave room for many high prices.
    std::int64_t gold = 0;
    for (const int worldId : worldIds)
        if (const ItemRef item = bag.get_item_by_id(worldId))
            if (const ItemCfg* row = bag.get_cfg(item->cfg_id))
                gold += row->silver;

    deleteItemBase(worldIds);
    warn(LanguageConfig::Get(soldForText) + std::to_string(gold) + LanguageConfig::Get(goldText));
    // The ids are moved out only here, after their last other use.
    send(1204, CCMD1204{std::move(worldIds)});
}

void ItemController::set_state(int worldId, int state) {
    const ItemRef item = bag.get_item_by_id(worldId);
    if (!item)
        return;
    ItemBase changed = *item;
    changed.state = state;
    setItemBase({changed});
    send(1214, CCMD1214{static_cast<unsigned>(worldId), state});
}

void ItemController::buy(std::string_view marketVersion, int offerId, int count) {
    send(1211, CCMD1211{marketVersion, offerId, count});
}

void ItemController::get_other_info(int type, int accountId, int worldId) {
    send(1213, CCMD1213{type, static_cast<unsigned>(accountId), static_cast<unsigned>(worldId)});
}

void ItemController::store(ItemBase item) {
    // The key is taken before the item is moved into its new shared object.
    const int worldId = item.world_id;
    bag.baseDic[worldId] = std::make_shared<const ItemBase>(std::move(item));
}

void ItemController::setItemBase(std::vector<ItemBase> items) {
    for (ItemBase& item : items) {
        // Noted here and not in store, because onItems also uses store, for records that come from
        // the server.
        shownFirst.note(item.world_id);
        store(std::move(item));
    }
    GameDispatcher::sendNotify(ItemEvent::ITEM_CHANGE);
}

void ItemController::deleteItemBase(const std::vector<int>& worldIds) {
    for (const int worldId : worldIds) {
        shownFirst.note(worldId);
        bag.baseDic.erase(worldId);
    }
    // Sent even for an empty list, which deleteItemByNum relies on.
    GameDispatcher::sendNotify(ItemEvent::ITEM_CHANGE);
}

void ItemController::deleteItemByNum(int cfgId, int count) {
    std::vector<int> usedUp;
    for (const auto& [worldId, item] : bag.baseDic) {
        // Stacks are used up in the bag's order. Taking 7 from stacks of 5 and 8 removes the first
        // and leaves count at 2; the second keeps 6, and count falls to -6, so later stacks are
        // skipped.
        if (item->cfg_id != cfgId || count <= 0)
            continue;
        ItemBase rest = *item;
        rest.stack_num -= count;
        // Read before store, which replaces the very pointer that item refers to.
        count -= item->stack_num;
        shownFirst.note(worldId);
        // Storing under a key already present is fine during the loop, but erasing would
        // invalidate the iterator, so used-up ids are collected for later.
        if (rest.stack_num > 0)
            store(std::move(rest));
        else
            usedUp.push_back(worldId);
    }
    // Also called when no stack was used up, since its notification announces the reduced ones.
    deleteItemBase(usedUp);
}

void ItemController::announcePush() {
    GameDispatcher::sendNotify(MGEvents::EVENT_FLAG_UPDATE, FlagUpdate{newItemsFlag, bag.get_new_num() > 0});
    GameDispatcher::sendNotify(ItemEvent::ITEM_CHANGE);
}

void ItemController::onItems(const SCMD1200& record) {
    Log::Add("1200物品更新");
    for (const SCMDItemBase& item : record.item_list) {
        // Noted even when the record is then left out; the item does exist on the server, and
        // dropWhatHasGone must not count it as missing.
        rollCall.note(item.a_world_id);
        if (!shownFirst.leavesOut(item.a_world_id))
            store(ItemBase::from(item));
    }
    announcePush();
}

void ItemController::dropWhatHasGone() {
    const auto isWorn = [](const ItemRef& item) { return item->isWorn(); };
    // Without missing items nothing is deleted, and no notification goes out.
    if (const std::vector<int> gone = rollCall.missingFrom(bag.baseDic, isWorn); !gone.empty())
        deleteItemBase(gone);
}

void ItemController::onItemsGone(const SCMD1202& record) {
    Log::Add("1202物品删除");
    // Erased directly and not through deleteItemBase, as this is the server's own word and needs
    // no note in shownFirst. An id that the bag lacks is simply passed over.
    for (const int worldId : record.item_list)
        bag.baseDic.erase(worldId);
    announcePush();
}

void ItemController::onMarketStock(const SCMD1210& record) {
    MarketMgr& market = MarketMgr::getInstance();
    // The record brings the whole stock, so old entries are cleared first, and listeners are told
    // once at the end.
    market.clearBase();
    for (const SCMD1210Info& stock : record.list)
        market.setBase(stock);
    GameDispatcher::sendNotify(ItemEvent::MARKET_CHANGE);
}

void ItemController::onOthersItem(const SCMD1213& record) {
    // Other types are ignored. The item is built for the listeners alone and never enters the bag;
    // fields that are not set here keep their defaults.
    if (record.g_type.value == ItemEventType::ITEM_GET_TYPE_TRADE)
        GameDispatcher::sendNotify(ItemEvent::OTHERS_ITEM, ItemBase{.world_id = record.a_world_id,
                                                                    .cfg_id = record.b_cfg_id.value,
                                                                    .role_id = record.c_role_id,
                                                                    .is_bind = record.d_is_bind.value,
                                                                    .stack_num = record.e_stack_num.value,
                                                                    .attri = record.f_attri});
}

void ItemController::onComposed(const SCMD1216& record) {
    // The value does double duty: above 0 it means success, and it is also what the tip receives
    // as the item.
    if (record.is_success.value > 0)
        AwardTip::getInstance().showTip(AwardType::item, record.is_success.value, 1,
                                        LanguageConfig::Get(composedTitle));
}

void ItemController::onGiftContents(const SCMD1298& record) {
    // These three kinds go to listeners as a notification; the contents of other gifts are shown
    // at once in a tip.
    switch (record.b_type.value) {
    case GIFT_CHARGE:
    case GIFT_CONSUMPTION:
    case GIFT_INVITE: return GameDispatcher::sendNotify(ItemEvent::GIFT_CONTENTS, record);
    default: return AwardTip3::getInstance().showTip(record.a_list, LanguageConfig::Get(giftTitle));
    }
}

void ItemController::onRewards(const SCMD1299& record) {
    AwardTip3::tellReceived(record.list, LanguageConfig::Get(rewardsTitle));
}
