/*
 * Keeps system values, feature gates and hero indexes in one instance that can exist before its
 * tables are read. The first `getInstance` reads gates and heroes, then the system values, and the
 * latter step marks everything as loaded and notifies listeners. Gate checks combine the player's
 * level with the state of a stage, and the number and switch queries all go through `getSysValue`.
 */
#include "core/tables/EntryMgr.h"

#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/ClassChangeSource.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/StageSource.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"

#include <algorithm>

BOOST_DESCRIBE_STRUCT(OpenCfg, (), (id, lv, dun, open_des, enopen_des, sort))

namespace {

constexpr int inviteSwitch = 166;
constexpr int closedGateText = 1155;

struct SysValueCfg {
    int id = 0;
    std::string value;
};
BOOST_DESCRIBE_STRUCT(SysValueCfg, (), (id, value))

struct RoleIndexCfg {
    int id = 0;
    int index = 0;
};
BOOST_DESCRIBE_STRUCT(RoleIndexCfg, (), (id, index))

bool stageConditionHolds(const OpenCfg& gate) {
    if (gate.dun == 0)
        return true;
    // A stage that cannot be found keeps the gate closed and leaves a warning in the log.
    const auto stage = StageSource::find(gate.dun);
    if (!stage)
        SLOG::WARN("Gate " + std::to_string(gate.id) + " asks for the unknown stage " + std::to_string(gate.dun));
    return stage && stage->isOpen;
}

} // namespace

// Gives the instance without reading tables, so that `isLoaded` and `setWarnTip` can be used
// before loading.
EntryMgr& EntryMgr::held() {
    static auto& instance = forever(new EntryMgr);
    return instance;
}

EntryMgr& EntryMgr::getInstance() {
    EntryMgr& instance = held();
    if (!instance.loaded) {
        // Gates must come first: `parseSysXml` notifies listeners, and with no gates read yet
        // `checkOpen` would tell them that every feature is open.
        instance.parseXml();
        instance.parseSysXml();
    }
    return instance;
}

bool EntryMgr::isLoaded() {
    return held().loaded;
}

void EntryMgr::setWarnTip(Handler<std::string_view> show) {
    held().warnTip = std::move(show);
}

void EntryMgr::parseXml() {
    // Both files are read before either member changes, so a failure in one leaves the earlier
    // gates and indexes in place.
    const auto heroes = XMLParser::parseItemToArray<RoleIndexCfg>("main_role_index.xml");
    gates = XMLParser::parseItemToDic(&OpenCfg::id, {"sys_open.xml", "item"});
    roleIndexes.clear();
    for (const RoleIndexCfg& hero : heroes)
        roleIndexes[hero.id] = hero.index;
}

void EntryMgr::parseSysXml() {
    if (loaded)
        return;
    // For a repeated id the last row wins. If reading throws, `loaded` stays false.
    for (SysValueCfg& row : XMLParser::parseItemToArray<SysValueCfg>({"sys.xml", "item"}))
        values[row.id] = std::move(row.value);
    loaded = true; // before the listeners ask for the instance
    GameDispatcher::sendNotify(MGEvents::EVENT_SYS_CFG_INITED);
}

std::optional<std::string> EntryMgr::getSysValue(int id) const {
    const std::string* found = findIn(values, id);
    return found ? std::optional(*found) : std::nullopt;
}

double EntryMgr::getSysNumber(int id) const {
    return parseNumber(getSysValue(id).value_or(""));
}

int EntryMgr::getSysInt(int id) const {
    return toInt32(getSysNumber(id));
}

bool EntryMgr::isOpenInvite() const {
    // A missing row means open; a row that is present must hold exactly 1.
    return !values.contains(inviteSwitch) || getSysInt(inviteSwitch) == 1;
}

bool EntryMgr::isOpenLoadMask() const {
    return getSysInt(LOADMASK_KEY) > 0;
}

const OpenCfg* EntryMgr::getOpenVo(int id) const {
    return findIn(gates, id);
}

bool EntryMgr::checkOpen(int id) const {
    const OpenCfg* gate = getOpenVo(id);
    // The level is compared first, so a player below it causes no stage lookup and no warning.
    return !gate || (AccountInfo::level >= gate->lv && stageConditionHolds(*gate));
}

bool EntryMgr::checkOpenAndShowTip(int id) const {
    if (checkOpen(id))
        return true;
    // The gate cannot be null here, since `checkOpen` returns true for an id without a row.
    warnTip(getOpenVo(id)->enopen_des + LanguageConfig::Get(closedGateText));
    return false;
}

int EntryMgr::getSysIdByKey(int popKey) {
    using namespace PopKey;
    // Panels that are not listed here have no gate. A panel listed twice would get the earlier
    // gate.
    constexpr struct {
        int gate;
        int panels[4];
    } guarded[] = {
        {1, {MAIL}},
        {3, {YINGLING_SHENGJI, YINGLING_TUPO, YINGLING_CP}},
        {4, {UI_SKILL_AOYI, UI_SKILL_LEAD}},
        {5, {UI_EQUIP, UI_EQUIP_COMPOSE, UI_GEM, UI_GEM_CP}},
        {6, {UI_TRADE_BUY, UI_TRADE_SELL}},
        {7, {GUILD, FRIEND_MAIN_PANEL, RANK}},
        {8, {UI_RANK_YL, UI_RANK_GUILD, UI_RANK_GUILD_INTER, UI_RANK_PERSON}},
        {9, {YINGLING_STUFF, YINGLING_DECOMPOSE, YINGLING_CHIP, YINGLING_EQUIP}},
        {10, {PVP_ROBMAIN, PVP_ATKREPORT, PVP_DEFREPORT, PVP_WEEKAWARD}},
        {11, {CHAT_PANEL, CHAT_HELP, CHAT_APPLY}},
        {12, {UI_WELFARE_DA}},
        {13, {YINGLING_ZHAOHUAN, YINGLING_ZHAOHUAN_FREE, UI_WELFARE_CZ, UI_MARKET}},
    };
    for (const auto& [gate, panels] : guarded) {
        if (popKey != 0 && std::ranges::count(panels, popKey) > 0) // 0 fills the shorter rows
            return gate;
    }
    return 0;
}

int EntryMgr::get_role_index(int heroTemplateId) const {
    // A hero's own index takes precedence; only a hero without one borrows that of its base form.
    // With neither, the result is 0.
    if (const int* index = findIn(roleIndexes, heroTemplateId))
        return *index;
    const std::optional<int> baseForm = ClassChangeSource::baseFormOf(heroTemplateId);
    return baseForm ? valueIn(roleIndexes, *baseForm) : 0;
}
