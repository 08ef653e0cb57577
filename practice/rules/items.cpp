// What the bag's commands change.
#include "practice/rules/items.h"

#include "engine/base/findIn.h"
#include "items/bag/ItemBase.h"
#include "items/bag/ItemOriCfg.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/sampleTables.h"

#include <algorithm>

namespace {

// This is the stored array itself and no copy: what is changed through it is changed in the
// account, but the client learns of it only by a push.
Value::Array& itemsOf(Session& session) {
    return session.state().edit("bag").editArray();
}

// Throws, by way of `bag::row`, if the item's id is not in the table.
const ItemCfg& rowOf(const Value& item) {
    return bag::row(item["b_cfg_id"].toInt());
}

// The id of the hero who wears the item, or 0 for an item that nobody wears.
int wearerOf(const Value& item) {
    return item["c_role_id"].toInt();
}

bool isUnworn(const Value& item, int cfgId) {
    return item["b_cfg_id"].toInt() == cfgId && wearerOf(item) == 0;
}

bool hasLevels(const ItemCfg& row) {
    return row.type_1 == ItemType::EMBLEM || row.type_1 == ItemType::FAIRY || row.type_1 == ItemType::TREASURE;
}

// Equipment and whatever has levels differ from piece to piece, so each piece needs an entry and a
// world id of its own.
bool stacks(const ItemCfg& row) {
    return row.type_1 != ItemType::EQUIPMENT && !hasLevels(row);
}

// Null, with the request refused, for an item that the account doesn't own.
Value* ownedItem(Session& session, unsigned worldId) {
    for (Value& item : itemsOf(session))
        if (item["a_world_id"].toInt64() == worldId)
            return &item;
    session.refuse("That item is not in your bag.");
    return nullptr;
}

void push(Session& session, const Value& item) {
    session.send(1200, SCMD1200{{fromValue<SCMDItemBase>(item)}});
}

// Numbers a hero's fairies from 1, in the order of their ranks.
void rankFairies(Session& session, int mercId) {
    // These are copies, so each new rank has to go back through `bag::change`. Equal ranks keep
    // their order in the bag. Ranks 1, 3 and 127 become 1, 2 and 3.
    std::vector<SCMDItemBase> worn = bag::itemsOn(session, mercId, ItemType::FAIRY);
    std::ranges::stable_sort(worn, {}, [](const SCMDItemBase& fairy) { return fairy.h_rank.value; });
    int rank = 0;
    for (SCMDItemBase& fairy : worn) {
        fairy.h_rank = ++rank;
        bag::change(session, fairy);
    }
}

const Rule putOn(1203, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1203>();
    const int mercId = static_cast<int>(wish.a_role_id);
    Value* item = ownedItem(session, wish.b_item_id);
    if (!item)
        return;
    const ItemCfg& row = rowOf(*item);
    int replacedRank = INT8_MAX; // a fairy of a new kind comes last
    // A hero wears one item of each pair of `type_1` and `type_2`, so the former one comes off
    // here. If the hero wears the wished item already, the loop takes it off too and keeps its
    // rank, which is why it is put on only afterwards.
    for (Value& other : itemsOf(session)) {
        if (wearerOf(other) == mercId && rowOf(other).type_1 == row.type_1 && rowOf(other).type_2 == row.type_2) {
            other.set("c_role_id", 0);
            replacedRank = other["h_rank"].toInt();
        }
    }
    item->set("c_role_id", mercId);
    if (row.type_1 == ItemType::FAIRY) {
        // The rank must be stored before `rankFairies` reads the bag. In a hero's set of 1, 2 and
        // 3, a fairy that replaces the second gets 2, while one of a new kind gets 127 and ends up
        // as 4.
        item->set("h_rank", replacedRank);
        rankFairies(session, mercId);
    }
    heroes::pushValues(session);
});

const Rule takeOff(1205, [](Session& session, const Request& request) {
    Value* item = ownedItem(session, request.as<CCMD1205>().b_item_id);
    if (!item)
        return;
    if (guilds::isLent(session, static_cast<unsigned>(wearerOf(*item))))
        return session.refuse("That hero is lent to a guild mate.");
    item->set("c_role_id", 0);
    heroes::pushValues(session);
});

const Rule sell(1204, [](Session& session, const Request& request) {
    const List<int> offered = request.as<CCMD1204>().arr;
    std::vector<int> worldIds;
    std::vector<SCMDItemBase> sold;
    int gold = 0;
    // Walking through the bag rather than the offer means that ids offered twice sell once, and
    // that unknown ids and worn items are passed over.
    for (const Value& item : itemsOf(session)) {
        const int worldId = item["a_world_id"].toInt();
        if (wearerOf(item) == 0 && std::ranges::count(offered, worldId) > 0) {
            worldIds.push_back(worldId);
            // Copied because `bag::discard` removes the entry, while the `OnItemSold` hooks still
            // need its contents.
            sold.push_back(fromValue<SCMDItemBase>(item));
            gold += rowOf(item).silver;
        }
    }
    if (sold.empty())
        return session.refuse("There is nothing to sell.");
    bag::discard(session, worldIds);
    purse::add(session, Currency::gold, gold);
    for (const SCMDItemBase& item : sold)
        OnItemSold::run(session, item);
});

const Rule setState(1214, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1214>();
    if (Value* item = ownedItem(session, wish.a_world_id)) {
        item->set("e_state", wish.b_state.value);
        push(session, *item);
    }
});

} // namespace

const ItemCfg* bag::findRow(int cfgId) {
    // Built at the first call and never changed afterwards, so the pointers and references handed
    // out stay valid while the program runs.
    static const std::map<int, ItemCfg> rows = [] {
        std::map<int, ItemCfg> byId;
        for (const ItemOriCfg& stored : sampleTables::rows<ItemOriCfg>("BIN/LoadJIT/item_main.xml"))
            byId[stored.id] = ItemCfg::from(stored);
        return byId;
    }();
    return findIn(rows, cfgId);
}

const ItemCfg& bag::row(int cfgId) {
    const ItemCfg* found = findRow(cfgId);
    if (!found)
        throw std::out_of_range("there is no item " + std::to_string(cfgId));
    return *found;
}

// Gives table rows, not the items themselves; two worn items of the same kind yield the same row
// twice.
std::vector<const ItemCfg*> bag::wornBy(Session& session, int mercId) {
    std::vector<const ItemCfg*> worn;
    for (const Value& item : itemsOf(session))
        if (wearerOf(item) == mercId)
            worn.push_back(&rowOf(item));
    return worn;
}

std::vector<SCMDItemBase> bag::itemsOn(Session& session, int mercId, int category) {
    std::vector<SCMDItemBase> worn;
    for (const Value& item : itemsOf(session))
        if (wearerOf(item) == mercId && rowOf(item).type_1 == category)
            worn.push_back(fromValue<SCMDItemBase>(item));
    return worn;
}

void bag::undress(Session& session, int mercId) {
    for (Value& item : itemsOf(session)) {
        if (wearerOf(item) == mercId) {
            item.set("c_role_id", 0);
            push(session, item);
        }
    }
}

int bag::count(Session& session, int cfgId) {
    int total = 0;
    for (const Value& item : itemsOf(session))
        if (isUnworn(item, cfgId))
            total += item["f_stack_num"].toInt();
    return total;
}

void bag::give(Session& session, int cfgId, int count) {
    // `row` throws for an unknown id here, before anything has changed.
    const bool stacked = stacks(row(cfgId));
    for (Value& item : itemsOf(session)) {
        if (stacked && isUnworn(item, cfgId)) {
            item.set("f_stack_num", item["f_stack_num"].toInt() + count);
            return push(session, item);
        }
    }
    // Reached when there is no stack to add to. A count of 3 makes one entry of 3 for what stacks,
    // as the first step uses up the whole count, and three entries of 1 for what doesn't.
    for (int left = count; left > 0; left -= stacked ? count : 1) {
        const int worldId = session.state()["nextWorldId"].toInt();
        // Moved on before the hooks run, so an item that a hook might give gets another world id.
        session.state().set("nextWorldId", worldId + 1);
        SCMDItemBase item{.a_world_id = worldId,
                          .b_cfg_id = cfgId,
                          .e_state = ItemState::NEW,
                          .f_stack_num = stacked ? count : 1,
                          .g_strong = hasLevels(row(cfgId)) ? 1 : 0};
        OnNewItem::run(session, item);
        push(session, itemsOf(session).emplace_back(toValue(item)));
    }
}

// Reports no shortage, so a caller that needs the full amount has to ask `bag::count` first.
void bag::take(Session& session, int cfgId, int count) {
    std::vector<int> usedUp;
    for (Value& item : itemsOf(session)) {
        if (count <= 0 || !isUnworn(item, cfgId))
            continue;
        const int rest = item["f_stack_num"].toInt() - count;
        // A negative rest is what the next stack still owes. Taking 5 from stacks of 3 and 4
        // leaves -2 in the first, so 2 remain to be taken; the second keeps 2, and the count of -2
        // ends the taking.
        count = -rest;
        item.set("f_stack_num", rest);
        if (rest > 0)
            push(session, item);
        else
            usedUp.push_back(item["a_world_id"].toInt());
    }
    // Done after the loop, because erasing entries inside it would invalidate the iteration.
    discard(session, usedUp);
}

std::optional<SCMDItemBase> bag::find(Session& session, int worldId) {
    for (const Value& item : itemsOf(session))
        if (item["a_world_id"].toInt() == worldId)
            return fromValue<SCMDItemBase>(item);
    return std::nullopt;
}

// Replaces the whole stored item, so begin with a fresh copy from `bag::find` or `bag::itemsOn`;
// an old one would undo what has changed since. An unknown world id refuses the request.
void bag::change(Session& session, const SCMDItemBase& item) {
    if (Value* stored = ownedItem(session, static_cast<unsigned>(item.a_world_id))) {
        *stored = toValue(item);
        push(session, *stored);
    }
}

// Worn items go as well; a caller that wants to spare them must leave them out, as `sell` does.
void bag::discard(Session& session, const std::vector<int>& worldIds) {
    if (worldIds.empty())
        return;
    std::erase_if(itemsOf(session),
                  [&](const Value& item) { return std::ranges::count(worldIds, item["a_world_id"].toInt()) > 0; });
    session.send(1202, SCMD1202{worldIds});
}
