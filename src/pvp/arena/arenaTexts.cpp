/*
 * Puts together the arena's display lines from language texts, server records and the rules in
 * `arenaRules`. Callers pass in the current time and their own id, so nothing is remembered here.
 * Lists of servers and ranks go through `joined`, and numbers with a unit through `counted`.
 */
#include "pvp/arena/arenaTexts.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "engine/text/utf.h"
#include "items/bag/ItemManager.h"
#include "login/LoginProxy.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/cards/serverLabel.h"

#include <climits>

namespace {

constexpr int hoursText = 264, secondsText = 265, minutesText = 266, rewardTimeText = 1771;
constexpr int iChallengedText = 1835, challengedMeText = 1774, youWonText = 1775, youLostText = 1776;
constexpr int giftsText = 1811, groupText = 1788, ranksText = 1789;

std::string counted(int number, int unitText) {
    return std::to_string(number) + LanguageConfig::Get(unitText);
}

// The first entry is told by its address, not its value, so equal entries still get their
// separator. `entries` has to be the container itself, and an empty one gives an empty text.
std::string joined(const auto& entries, std::string_view between, auto textOf) {
    std::string all;
    for (const auto& entry : entries)
        all.append(&entry == &entries.front() ? "" : between).append(textOf(entry));
    return all;
}

} // namespace

std::string arenaTexts::timeLeft(int seconds) {
    constexpr int hour = TimeUtil::SECONDS_ONE_HOUR, minute = TimeUtil::SECONDS_ONE_MIN;
    // 125 seconds become 2 minutes and 5 seconds; 3725 become 1 hour and 2 minutes, the last 5
    // seconds being dropped.
    if (seconds < hour)
        return counted(seconds / minute, minutesText) + counted(seconds % minute, secondsText);
    return counted(seconds / hour, hoursText) + counted(seconds % hour / minute, minutesText);
}

// Only the hour and minute of `moment` are shown, so the line also fits when `secondsLeft` counts
// to the moment's return on a later day.
std::string arenaTexts::rewardTime(int moment, int secondsLeft) {
    const TimeUtil::LocalDate date = TimeUtil::localDate(moment);
    const std::string clock = TimeUtil::timeNumToStr(date.hour) + ":" + TimeUtil::timeNumToStr(date.minute);
    return LanguageConfig::substitute(rewardTimeText, clock) + timeLeft(secondsLeft);
}

// The wording turns on who challenged: my own challenge puts the phrase before the opponent's
// name, and one against me puts it after. The outcome is told from my side in both cases.
std::string arenaTexts::recordLine(const SCMD5104Node& record, int myId, double now) {
    const std::string who = record.a_challengerID.value == myId
                                ? LanguageConfig::Get(iChallengedText) +
                                      LanguageConfig::phrase("{0}({1})，", record.e_challengeName,
                                                             counted(record.f_challengeServerID.value, serverWordText))
                                : LanguageConfig::phrase("{0}({1})", record.b_challengerName,
                                                         serverText(record.c_challengerServerID.value)) +
                                      LanguageConfig::Get(challengedMeText);
    // A past moment has negative seconds left, so the sign is turned to get an age. The lower
    // bound is there because the lowest int has no positive counterpart to turn into.
    const int age = -std::max(arenaRules::secondsUntil(record.h_challengeTime.value, now), -INT_MAX);
    return who + LanguageConfig::Get(arenaRules::isMyWin(record, myId) ? youWonText : youLostText) + "(" +
           TimeUtil::getBeyondTimeLabel(age) + ")";
}

std::string arenaTexts::supportGifts(const List<SCMD5106Node>& items) {
    std::string line = LanguageConfig::Get(giftsText);
    for (const SCMD5106Node& entry : items)
        if (const ItemCfg* item = ItemManager::getInstance().get_cfg(entry.a_itemID.value))
            line += LanguageConfig::phrase("{0}*{1}", item->name, entry.b_nums.toString()) +
                    (&entry == &items.back() ? "" : " ");
    return line;
}

std::string arenaTexts::groupServers(const SCMD5103Node& group) {
    const std::string servers = joined(group.b_serverList, "|", [](const SCMD5103NodeServerItem& server) {
        return serverText(server.a_serverID.value);
    });
    // A lone server stands without the group's word and brackets, and an empty group gives an
    // empty text.
    if (group.b_serverList.size() < 2)
        return servers;
    return LanguageConfig::Get(groupText) + "[" + servers + "]" + LanguageConfig::Get(serverWordText);
}

// A group of one shows the server's whole name; a larger one shows just the first character of
// each, to keep the line short.
std::string arenaTexts::groupNames(const SCMD5103Node& group) {
    return joined(group.b_serverList, "|", [&](const SCMD5103NodeServerItem& server) -> std::string_view {
        const ServerEntry* known = LoginProxy::getInstance().getServer(server.a_serverID.value);
        // An unknown server adds no name but keeps its separator, so the others hold their places
        // in the row.
        if (!known)
            return {};
        const std::string_view name = known->name;
        return group.b_serverList.size() == 1 ? name : utf::first(name, 1);
    });
}

std::string arenaTexts::groupRanks(const SCMD5103Node& group) {
    // The ranks stand in the order in which the server sent them.
    return LanguageConfig::Get(ranksText) +
           joined(group.c_rankList, ",", [](const SCMD5103NodeRankItem& place) { return place.a_rank.toString(); });
}
