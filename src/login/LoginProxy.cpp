/*
 * Keeps the server list and the enter-game bulletins, and reads the heroes offered to a new role.
 * Both setters first store the new data and then send a notification, so a listener that reads
 * back at once gets the new state. Servers lie in a map by id, and the queries rely on that order
 * to split them into two groups at `secondGroupStart`.
 */
#include "login/LoginProxy.h"

#include "core/fields/record.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/XMLParser.h"

#include <algorithm>
#include <cmath>

BOOST_DESCRIBE_STRUCT(SelectRoleCfg, (), (id, cfg, name, des, des2))

namespace {

constexpr int secondGroupStart = 2000;

ServerEntry toEntry(const Value& server) {
    return {.id = server["id"].toInt(),
            .name = server["name"].toText(),
            .ip = server["ip"].toText(),
            .port = server["port"].toInt(),
            .status = server["status"].toText(),
            .op_message = server["op_message"].toText(),
            .online_state = server["online_state"].toInt(),
            .payId = server["payId"].toText(),
            .new_tips = server["new_tips"].toText(),
            .open_time = server["open_time"].toInt()};
}

// Not-a-number would leave the bulletins without an order.
double sortNumber(const Value& value) {
    const double number = value.toNumber();
    return std::isnan(number) ? 0 : number;
}

std::vector<SelectRoleCfg> readStartingHeroes() {
    std::vector<SelectRoleCfg> heroes;
    for (const auto& [id, row] : XMLParser::parseItemToDic(&SelectRoleCfg::id, "login_select_role.xml"))
        heroes.push_back(row);
    return heroes;
}

} // namespace

LoginProxy::LoginProxy() : startingHeroes(&readStartingHeroes) {}

void LoginProxy::setServerListConfig(const Value::Array& given) {
    // Servers absent from the new list must vanish, and pointers from `getServer` or
    // `newestServerVo` end here.
    servers.clear();
    for (const Value& server : given) {
        const ServerEntry entry = toEntry(server);
        // Where an id comes twice, the later entry wins.
        servers.insert_or_assign(entry.id, entry);
    }
    GameDispatcher::sendNotify(MGEvents::Event_SERVER_LIST_CHANGE);
}

std::vector<ServerEntry> LoginProxy::getList() const {
    std::vector<ServerEntry> list;
    for (auto entry = servers.rbegin(); entry != servers.rend(); ++entry)
        list.push_back(entry->second);
    // Has to be stable to keep the descending order within both groups: 2003, 2001, 5, 1 becomes
    // 5, 1, 2003, 2001.
    std::ranges::stable_partition(list, [](const ServerEntry& server) { return server.id < secondGroupStart; });
    return list;
}

const ServerEntry* LoginProxy::newestServerVo() const {
    // The first id from 2000 up, or the end; the entry before it is the highest of the first
    // group. At the beginning there is none before it, as with an empty list.
    const auto secondGroup = servers.lower_bound(secondGroupStart);
    return secondGroup == servers.begin() ? nullptr : &std::prev(secondGroup)->second;
}

const ServerEntry* LoginProxy::getServer(int id) const {
    const auto found = servers.find(id);
    return found != servers.end() ? &found->second : nullptr;
}

const std::string& LoginProxy::getState(int onlineState) const {
    constexpr int firstStateText = 1121, otherStateText = 1124;
    // States 0 to 2 map to the texts 1121 to 1123, any other to 1124.
    return LanguageConfig::Get(onlineState >= 0 && onlineState <= 2 ? firstStateText + onlineState : otherStateText);
}

void LoginProxy::setEnterGameNotice(Value::Array bulletins) {
    std::ranges::stable_sort(bulletins, {}, [](const Value& bulletin) {
        // Pairs sort ascending, so `is_top` is negated to bring the larger first: is_top 1 with id
        // 7 gives (-1, 7), ahead of (0, 3).
        return std::pair(-sortNumber(bulletin["is_top"]), sortNumber(bulletin["id"]));
    });
    enterGameNotice_ = std::move(bulletins);
    GameDispatcher::sendNotify(MGEvents::Event_EnterGameNotice_Change);
}
