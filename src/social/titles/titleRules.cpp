/*
 * Joins a holder's entry with its title's row in TitleMgr into finished texts and a colour.
 * Without a row it returns the defaults: empty texts, white, and no card to open.
 */
#include "social/titles/titleRules.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "social/titles/TitleMgr.h"

namespace {

constexpr int placeText = 1283, andOthersText = 1284;

} // namespace

TitleLine titleRules::describe(const SCMD4803Info& holder) {
    const TitleInfoVo* title = TitleMgr::getInstance().titleOf(holder);
    if (!title)
        return {};
    // Place 4 reads "4~10" and its holder's name gets text 1284 after it; place 2 reads "2" with
    // the bare name.
    const bool shared = holder.b_rank.value == TitleMgr::firstSharedPlace;
    return {.title = title->titleName,
            .bonus = title->bonusText(),
            .place = title->desc + LanguageConfig::substitute(placeText, shared ? "4~10" : holder.b_rank.toString()),
            .holder = holder.e_playerName + (shared ? LanguageConfig::Get(andOthersText) : ""),
            .color = Color::StarColor(title->titleColor),
            .standsForMany = shared};
}
