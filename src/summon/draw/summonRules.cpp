/*
 * Holds the decisions and wording of the summon pages, worked out from the roster, the tables and
 * the summon manager. Apart from the warning about a full roster, the functions only read and
 * return, so a page can call them at each redraw.
 */
#include "summon/draw/summonRules.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "login/SysController.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "tips/warn.h"

#include <algorithm>

namespace {

constexpr int singleDraw = 2, tenDraw = 3;
constexpr int rosterSizeValue = 37, rewardValue = 192;
constexpr int beforeMissingLuckText = 1285, afterMissingLuckText = 1286, fullLuckText = 1287, rewardText = 1865;

} // namespace

bool summonRules::hasRoomOrWarns(int refusalText) {
    // The limit itself counts as full: with a limit of 100, a roster of 99 passes and one of 100
    // is refused.
    if (YLStartManager::getInstance().GetMercNum() < EntryMgr::getInstance().getSysInt(rosterSizeValue))
        return true;
    warn(refusalText);
    return false;
}

bool summonRules::isUsedUp(const MercZhaoHuanCfgVo& freeKind) {
    // A kind whose times is 0 or less has no daily limit here and is never used up.
    return freeKind.times > 0 && YLZhaoHuanManager::getInstance().freeLeft(freeKind.type) <= 0;
}

bool summonRules::hasFirstTimeOffer(const MercZhaoHuanCfgVo& kind) {
    return kind.type == singleDraw && SysController::getInstance().getTypeValue(SysController::summonOffer) > 0;
}

bool summonRules::promisesFourStars(const MercZhaoHuanCfgVo& kind) {
    return kind.type == tenDraw || hasFirstTimeOffer(kind);
}

int summonRules::luckPercent(int current, int max) {
    if (current <= 0 || max <= 0)
        return 0;
    // A luck of 1 out of 500 would round down to 0 and is lifted to 1, while 700 out of 500 is cut
    // from 140 to 100. The product is 64 bits wide because a hundredfold luck can overflow an int.
    return static_cast<int>(std::clamp<std::int64_t>(std::int64_t{100} * current / max, 1, 100));
}

std::string summonRules::luckWords(int current, int max) {
    if (current >= max)
        return LanguageConfig::Get(fullLuckText);
    // The number between the two texts is what is still missing: 170 for a luck of 30 out of 200.
    return LanguageConfig::Get(beforeMissingLuckText) + std::to_string(std::int64_t{max} - current) +
           LanguageConfig::Get(afterMissingLuckText);
}

// The value is a list of pairs of an item and its count: "[{3001,5}]".
std::string summonRules::rewardWords() {
    // Without its brackets "[{3001,5}]" becomes "3001,5": the item is 3001 and the count "5". A
    // missing value becomes an empty text, which has no comma and so ends in an empty answer.
    std::string pairs = EntryMgr::getInstance().getSysValue(rewardValue).value_or("");
    std::erase_if(pairs, [](char sign) { return std::string_view("[]{}").find(sign) != std::string_view::npos; });
    const std::size_t comma = pairs.find(',');
    const ItemCfg* item = ItemManager::getInstance().get_cfg(toInt32(parseNumber(pairs.substr(0, comma))));
    if (!item || comma == std::string::npos)
        return {};
    // The count ends at the next comma, so of "3001,5,3002,1" only the first pair is told. If no
    // second comma follows, the length is larger than the text and substr takes the rest.
    const std::string count = pairs.substr(comma + 1, pairs.find(',', comma + 1) - comma - 1);
    return LanguageConfig::Get(rewardText) + LanguageConfig::phrase("{0}*{1}", item->name, count);
}
