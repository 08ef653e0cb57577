/*
 * Holds the rules for the guild's pages together with the texts that go with them. The checks of
 * posts and purchases depend on their arguments alone, while the others read the membership, the
 * player's level, the server's time or the tables when they are called. No result is kept, so a
 * caller has to ask again after a change.
 */
#include "guild/guildRules.h"

#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "engine/base/fraction.h"
#include "engine/base/saturated.h"
#include "guild/GuildManager.h"
#include "login/LoginRequest.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"

#include <algorithm>

namespace {

constexpr int callAgainInText = 1628, mayCallText = 1629;
constexpr int noGuildText = 1729, levelNeededText = 1756, unwritableNameText = 1683;
constexpr int builtText = 1733, topLevelText = 1734;
constexpr int guildTooLowText = 1741, tooLittleDevotionText = 1742, noneLeftText = 1743;
constexpr int lowestLevelValue = 179;

// Strings rather than single characters, since the blanks beyond ASCII take several bytes in
// UTF-8.
constexpr std::string_view whiteSpace[] = {
    " ",      "\t",     "\n",     "\v",     "\f",     "\r",     "\u00A0", "\u1680", "\u2000",
    "\u2001", "\u2002", "\u2003", "\u2004", "\u2005", "\u2006", "\u2007", "\u2008", "\u2009",
    "\u200A", "\u2028", "\u2029", "\u202F", "\u205F", "\u3000", "\uFEFF",
};

} // namespace

bool guildRules::isCallCoolingDown() {
    const std::optional<SCMD1100>& membership = GuildManager::getInstance().helpInfo();
    // `h_callTime` is the second at which the cooldown ends; at that very second the player may
    // call again.
    return membership && membership->h_callTime > TimeMgr::getInstance().serverTimeSec();
}

std::string guildRules::callTimeStr() {
    const std::optional<SCMD1100>& membership = GuildManager::getInstance().helpInfo();
    // Has to come first: `isCallCoolingDown` is false for an unknown membership too, which would
    // read as leave to call.
    if (!membership)
        return {};
    return isCallCoolingDown() ? LanguageConfig::Get(callAgainInText) + TimeUtil::getTimeStr(membership->h_callTime)
                               : LanguageConfig::Get(mayCallText);
}

bool guildRules::mayEditGuild(int ownPost) {
    return ownPost >= GuildPost::officer;
}

bool guildRules::mayManage(int ownPost, int membersPost) {
    // Equal posts cannot manage each other, so an officer has no power over another officer.
    return ownPost >= GuildPost::officer && ownPost > membersPost;
}

std::string guildRules::withoutWhiteSpace(std::string_view text) {
    std::string kept;
    while (!text.empty()) {
        const auto blank = std::ranges::find_if(whiteSpace, [&](std::string_view s) { return text.starts_with(s); });
        if (blank == std::end(whiteSpace))
            kept += text.front();
        // Drops a blank whole but steps over other text byte by byte: "a", a full-width blank and
        // "b" give "ab". Letters of several bytes survive, as no blank begins with a byte from the
        // middle of a UTF-8 letter.
        text.remove_prefix(blank == std::end(whiteSpace) ? 1 : blank->size());
    }
    return kept;
}

bool guildRules::checkGuild() {
    if (GuildManager::getInstance().hasGuild())
        return true;
    warn(noGuildText);
    return false;
}

bool guildRules::checkLevelForGuilds() {
    const int lowest = EntryMgr::getInstance().getSysInt(lowestLevelValue);
    if (AccountInfo::level >= lowest)
        return true;
    warn(LanguageConfig::substitute(levelNeededText, lowest));
    return false;
}

bool guildRules::checkName(std::string_view name) {
    if (LoginRequest::IsNickNameValid(name))
        return true;
    Alert::show(LanguageConfig::Get(unwritableNameText), {.modal = true});
    return false;
}

guildRules::Construction guildRules::construction(int level, int total) {
    // Adds in 64 bits and then saturates, so the highest possible level does not overflow.
    const int nextTotal = GuildManager::getInstance().getNextDevoteByLv(saturated(std::int64_t{level} + 1));
    const std::string built = LanguageConfig::Get(builtText) + std::to_string(total);
    // A next total of 0 means that no level follows, and the bar is full. Level 0 is excepted, so
    // it never passes for the top one.
    if (level > 0 && nextTotal == 0)
        return {built + LanguageConfig::Get(topLevelText), 1};
    return {built + "/" + std::to_string(nextTotal), fraction(total, nextTotal)};
}

// Gives only the first reason that applies: guild level, then devotion, then the limit. An unknown
// guild level bars the normal shop only. With a limit of 3, a player who has bought 2 may buy once
// more.
std::optional<int> guildRules::purchaseRefusal(const GuildShopVo& goods, int bought, std::optional<int> guildLevel,
                                               int devotion) {
    if (goods.type == SCMD1151Info::NORMAL && (!guildLevel || goods.openLv > *guildLevel))
        return guildTooLowText;
    if (devotion < goods.costDevote)
        return tooLittleDevotionText;
    if (goods.rangeNum <= bought)
        return noneLeftText;
    return std::nullopt;
}
