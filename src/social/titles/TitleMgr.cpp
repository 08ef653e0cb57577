/*
 * Keeps the table of titles and the last two replies of the server, and turns them into coloured
 * texts and lists of holders. The setters replace a whole reply and then notify, so listeners
 * already find the new data. The queries go through `holders` or `own` and look up each title's
 * row by ranking and title id; those for the window's rows return filtered copies and leave the
 * reply whole.
 */
#include "social/titles/TitleMgr.h"

#include "core/color/Color.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

namespace {

constexpr const char* joint = "· ";

std::map<std::pair<int, int>, TitleInfoVo> readTitles() {
    std::map<std::pair<int, int>, TitleInfoVo> titles;
    // A title id counts only within its ranking, so the key needs both. Of two rows with the same
    // pair the later wins.
    for (const TitleInfoVo& row : readOptionalTable<TitleInfoVo>({"title.xml", "item"}))
        titles[{row.titleType, row.titleId}] = row;
    return titles;
}

} // namespace

std::string TitleInfoVo::bonusText() const {
    return ItemManager::get_attri_format({{.type = ItemManager::des_to_type(attrType), .value = attrValue}});
}

TitleMgr::TitleMgr() : titleDic(&readTitles) {
    *titleDic; // it is read with the model
}

void TitleMgr::setOwnTitles(const SCMD4800& record) {
    own = record.a_myTitleLis;
    GameDispatcher::sendNotify(TitleEvent::TITLE_MY_CHANGE);
}

void TitleMgr::setHolders(const SCMD4803& record) {
    holders = record.a_titleRankList;
    GameDispatcher::sendNotify(TitleEvent::TITLE_RANK_CHANGE);
}

const TitleInfoVo* TitleMgr::getTitleBuyTypeAndId(int type, int id) const {
    return findIn(*titleDic, std::pair(type, id));
}

const TitleInfoVo* TitleMgr::titleOf(const SCMD4803Info& holder) const {
    return getTitleBuyTypeAndId(holder.a_titleType.value, holder.c_titleId.value);
}

std::vector<TextSegment> TitleMgr::getMyTitle() const {
    std::vector<TextSegment> names;
    // The last entry is known by its address, so the loop must take the entries by reference; with
    // copies no address would match.
    for (const SCMD4800Info& held : own)
        if (const TitleInfoVo* title = getTitleBuyTypeAndId(held.a_titleType.value, held.b_titleId.value))
            names.push_back({title->titleName + (&held == &own.back() ? "" : LanguageConfig::phrase(joint)),
                             Color::StarColor(title->titleColor)});
    return names;
}

std::vector<TextSegment> TitleMgr::getMyAttrs() {
    // The sort is stable, so titles of one ranking keep their order among themselves. It works on
    // `own` itself, so a later getMyTitle follows the new order too.
    std::ranges::stable_sort(own, {}, [](const SCMD4800Info& held) { return held.a_titleType.value; });
    std::vector<TextSegment> bonuses;
    for (const SCMD4800Info& held : own)
        if (const TitleInfoVo* title = getTitleBuyTypeAndId(held.a_titleType.value, held.b_titleId.value))
            bonuses.push_back({title->bonusText(), Color::StarColor(title->titleColor)});
    return bonuses;
}

std::vector<SCMD4803Info> TitleMgr::getShowItemInfos() const {
    std::vector<SCMD4803Info> top = holders;
    // The fourth place stays as the one that speaks for the shared title: of places 1, 3, 4, 5 and
    // 10, the first three remain. A place of 0 goes too.
    std::erase_if(top,
                  [](const SCMD4803Info& one) { return one.b_rank.value < 1 || one.b_rank.value > firstSharedPlace; });
    return top;
}

std::vector<SCMD4803Info> TitleMgr::getTourToTenTitleByType(int type) const {
    std::vector<SCMD4803Info> sharing = holders;
    std::erase_if(sharing, [type](const SCMD4803Info& one) {
        return one.a_titleType.value != type || one.b_rank.value < firstSharedPlace || one.b_rank.value > lastPlace;
    });
    return sharing;
}

std::vector<TextSegment> TitleMgr::titlesHeldBy(int holderId, bool isGuild) const {
    std::vector<TextSegment> names;
    bool hasHeroTitle = false;
    for (const SCMD4803Info& holder : holders) {
        const TitleInfoVo* title = titleOf(holder);
        // d_playerId holds a guild's id in the guild ranking and an account's in the others.
        // Without the test of the ranking, player 7 would also be given the titles of guild 7.
        if (!title || holder.d_playerId.value != holderId || (title->titleType == TitleInfoVo::GUILDS) != isGuild)
            continue;
        // The flag is touched only for hero titles, as the left side settles the rest. One power
        // title and two hero titles thus give two names: the power title and the first hero title.
        if (title->titleType != TitleInfoVo::HEROES || !std::exchange(hasHeroTitle, true))
            names.push_back({title->titleName + LanguageConfig::phrase(joint), Color::StarColor(title->titleColor)});
    }
    return names;
}
