/*
 * Serves hero templates and attributes from tables loaded on demand, and writes the player's
 * nickname into the names of the main heroes. The rows are changed in place, so whoever holds a
 * pointer to one sees the new name too. The name from the table is kept in `tableNames`, from
 * which `nameChange` restores it; the next fetch then puts in the nickname of that moment.
 */
#include "heroes/YLStartManager.h"

#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"

#include <algorithm>

namespace {

constexpr int mainRolesValue = 30;
constexpr std::string_view nicknameMark = "主角";

// "[1,2]" as numbers; a piece that is no number gives 0.
std::vector<int> idList(std::string text) {
    std::erase_if(text, [](char c) { return c == '[' || c == ']'; });
    std::vector<int> ids;
    // The `<=` admits a last empty piece: "1,2" gives 1 and 2, while "1," gives 1 and 0.
    for (std::size_t from = 0; from <= text.size();) {
        const std::size_t comma = std::min(text.find(',', from), text.size());
        ids.push_back(toInt32(parseNumber(text.substr(from, comma - from))));
        from = comma + 1;
    }
    return ids;
}

void putNicknameInto(std::string& name) {
    const std::string& nickname = AccountInfo::nickName;
    // The search goes on behind the inserted nickname; otherwise a nickname that contains the mark
    // would be replaced without end.
    for (auto at = name.find(nicknameMark); at != name.npos; at = name.find(nicknameMark, at + nickname.size()))
        name.replace(at, nicknameMark.size(), nickname);
}

template <class Row>
Row* rowOf(std::optional<ConfigDictionary<Row>>& table, const char* file, int id) {
    if (!table)
        table = ConfigProcessor::InitConfig<Row>(std::string(ConfigManager::CONFIG_BIN_PATH) + file);
    return table->GetItem(id);
}

} // namespace

YLStartManager& YLStartManager::getInstance() {
    static auto& instance = forever(new YLStartManager);
    return instance;
}

YLStartManager::YLStartManager()
    : mainRoles(idList(EntryMgr::getInstance().getSysValue(mainRolesValue).value_or(""))) {}

const MercInitCfgVo* YLStartManager::getMercInitCfgVo(int mercCfgId) {
    MercInitCfgVo* hero = rowOf(templates, "yl_cs.cfg", mercCfgId);
    const bool isMainHero = hero && std::ranges::find(mainRoles, hero->mainId) != mainRoles.end();
    // `try_emplace` saves the table's name before it is overwritten, and succeeds only on the
    // first fetch since the last `nameChange`.
    if (isMainHero && tableNames.try_emplace(mercCfgId, hero->name).second)
        putNicknameInto(hero->name);
    return hero;
}

const MercAttCfgVo* YLStartManager::getAttCfgByMercId(int mercCfgId) {
    return rowOf(attributes, "yl_att.cfg", mercCfgId);
}

void YLStartManager::nameChange() {
    // The exchange empties the map, so that later fetches count as first ones again. An entry
    // exists only after `templates` was loaded, so the table is there.
    for (auto& [id, name] : std::exchange(tableNames, {}))
        templates->GetItem(id)->name = std::move(name);
}

void YLStartManager::dispose() {
    nameChange();
}
