#include "heroes/roster/YLStartManager.h"

#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"
#include "engine/base/findIn.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"

#include <algorithm>
#include <numeric>

namespace {

constexpr int mainRolesValue = 30;
constexpr int mainTpRolesValue = 36;
constexpr int newHeroesFlag = 5;
constexpr std::string_view nicknameMark = "主角";

void putNicknameInto(std::string& name) {
    const std::string& nickname = AccountInfo::nickName;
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
    : mainRoles(idList(EntryMgr::getInstance().getSysValue(mainRolesValue).value_or(""))),
      mainTpRoles(idList(EntryMgr::getInstance().getSysValue(mainTpRolesValue).value_or(""))) {}

const MercBaseInfo* YLStartManager::getBaseInfoByMercId(int mercId) const {
    return findIn(baseMercDic, mercId);
}

const SCMD1501Info* YLStartManager::getExInfoByMercId(int mercId) const {
    return findIn(exMercDic, mercId);
}

std::vector<MercBaseInfo> YLStartManager::getMercArr() const {
    std::vector<MercBaseInfo> heroes;
    for (const auto& [id, hero] : baseMercDic)
        heroes.push_back(hero);
    return heroes;
}

std::vector<MercBaseInfo> YLStartManager::getTeamMember(int team) const {
    std::vector<MercBaseInfo> members = getMercArr();
    std::erase_if(members, [&](const auto& hero) { return team == 0 ? hero.isChuZhan <= 0 : hero.isChuZhan != team; });
    return members;
}

int YLStartManager::getTeamAvgLv(int team) const {
    const std::vector<MercBaseInfo> members = getTeamMember(team);
    int levels = 0;
    for (const MercBaseInfo& hero : members)
        levels += hero.mercLv;
    return members.empty() ? 0 : levels / static_cast<int>(members.size());
}

int YLStartManager::get_now_cost() {
    const std::vector<int> costs = getMerInitValuesByKey("cost", getTeamMember(MercBaseInfo::BATTLE_TEAM));
    return std::accumulate(costs.begin(), costs.end(), 0);
}

int YLStartManager::getLvLimit(const MercBaseInfo& hero) {
    const MercInitCfgVo* row = getMercInitCfgVo(hero.mercCfgId);
    const MercTuPoCfgVo* rule = row ? getTpVoByStar(row->star) : nullptr;
    return rule ? rule->defaultLvLimit + hero.tupoNum * rule->lvGrap : 0;
}

std::vector<int> YLStartManager::getMerInitValuesByKey(std::string_view key, const std::vector<MercBaseInfo>& heroes) {
    std::vector<int> values;
    for (const MercBaseInfo& hero : heroes)
        if (const MercInitCfgVo* row = getMercInitCfgVo(hero.mercCfgId))
            values.push_back(toInt32(FieldView::of(*row).find(key).value().number()));
    return values;
}

void YLStartManager::setNew_mun(int count) {
    new_mun_ = count;
    GameDispatcher::sendNotify(MGEvents::EVENT_FLAG_UPDATE, FlagUpdate{newHeroesFlag, count > 0});
}

const MercInitCfgVo* YLStartManager::getMercInitCfgVo(int mercCfgId) {
    MercInitCfgVo* hero = rowOf(templates, "yl_cs.cfg", mercCfgId);
    const bool isMainHero = hero && std::ranges::find(mainRoles, hero->mainId) != mainRoles.end();
    if (isMainHero && tableNames.try_emplace(mercCfgId, hero->name).second)
        putNicknameInto(hero->name);
    return hero;
}

const MercAttCfgVo* YLStartManager::getAttCfgByMercId(int mercCfgId) {
    return rowOf(attributes, "yl_att.cfg", mercCfgId);
}

const std::map<int, MercTuPoCfgVo>& YLStartManager::breakthroughRules() {
    if (!breakthroughs)
        breakthroughs = XMLParser::parseItemToDic(&MercTuPoCfgVo::id, "yl_tp.xml");
    return *breakthroughs;
}

const MercTuPoCfgVo* YLStartManager::getTpVoByStar(int star) {
    return findIn(breakthroughRules(), star);
}

bool YLStartManager::isBreakthroughMaterial(int mercCfgId) {
    return std::ranges::count(mainTpRoles, mercCfgId) > 0 ||
           std::ranges::any_of(breakthroughRules(), [&](const auto& rule) { return rule.second.tpId == mercCfgId; });
}

void YLStartManager::nameChange() {
    for (auto& [id, name] : std::exchange(tableNames, {}))
        templates->GetItem(id)->name = std::move(name);
}

void YLStartManager::dispose() {
    baseMercDic.clear();
    exMercDic.clear();
    init = false;
    resetFlag = true;
    nameChange();
}
