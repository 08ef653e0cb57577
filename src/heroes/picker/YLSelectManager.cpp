/*
 * Keeps one record for each mode, with its menu, its limit and the ids chosen, and remembers which
 * mode is current. The records start from a fixed table. Entering a line-up mode overwrites the
 * captain, the members and the mates from the roster, so the mode has to be set before its choice
 * is read. Choices are held as ids and looked up in the roster at each use; `getSelections` also
 * removes stale ids from the record, while `getSelectMerc` leaves the record alone.
 */
#include "heroes/picker/YLSelectManager.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/sources/GuildSource.h"

using namespace YLSelectInstance;
using namespace SortOption;

namespace {

// The first option matters beyond its place in the menu: it becomes the mode's sort at the start.
// The four plain orders follow it, then the extras.
std::vector<int> menu(int first, std::initializer_list<int> extras = {}) {
    std::vector<int> options{first, highLevelFirst, lowLevelFirst, highStarFirst, lowStarFirst};
    options.insert(options.end(), extras);
    return options;
}

std::vector<YLSelectVo> allModes() {
    const auto text = &LanguageConfig::Get;
    const auto phrase = &LanguageConfig::phrase<>;
    const std::vector<int> plain = menu(usual, {onlyLineUp}), team = menu(strongestFirst);
    const std::vector<int> brief{usual, highLevelFirst, lowLevelFirst};
    // clang-format off
    return {
        {MERC_SELECT_EQUIP,          text(120),    plain},
        {MERC_SELECT_MAIN,           text(121),    team},
        {MERC_SELECT_SUB,            text(122),    team, 4, {MERC_SELECT_MAIN}},
        {MERC_SELECT_SHENGJI_MAIN,   text(123),    plain, 1, {MERC_SELECT_SHENGJI_SUB}},
        {MERC_SELECT_SHENGJI_SUB,    text(124),    menu(foodFirst, {chooseUpToThreeStars, chooseCheapFood}),
                                                   YLSelectVo::ANY_NUMBER, {MERC_SELECT_SHENGJI_MAIN}},
        {MERC_SELECT_CP_MAIN,        text(125),    menu(usual, {onlyLineUp, onlyReadyToStarUp})},
        {MERC_SELECT_TUPO_MAIN,      text(126),    menu(usual, {onlyLineUp, onlyReadyToBreakThrough}),
                                                   1, {MERC_SELECT_TUPO_SUB}},
        {MERC_SELECT_TUPO_SUB,       text(127),    menu(materialsLast), 1, {MERC_SELECT_TUPO_MAIN}},
        {MERC_SELECT_GEM,            text(128),    plain},
        {MERC_SELECT_SKILL_AOYI,     text(129),    plain},
        {MERC_SELECT_SKILL_LEAD,     text(130),    plain},
        {MERC_SELECT_EMBLEM_WEAR,    text(131),    plain},
        {MERC_SELECT_EMBLEM_STRONG,  text(132),    plain},
        {MERC_SELECT_EMBLEM_ADVANCE, text(133),    plain},
        {MERC_SELECT_EMBLEM_UPSTAR,  text(134),    plain},
        {MERC_SELECT_MATE,           text(135),    team, 5, {MERC_SELECT_SUB, MERC_SELECT_MAIN}},
        {MERC_SELECT_FAIRY_WEAR,     text(1188),   plain},
        {MERC_SELECT_FAIRY_UPLV,     text(1189),   plain},
        {MERC_SELECT_DELIVER_MAIN,   phrase("传递主英灵"), plain},
        {MERC_SELECT_SKILL_TALENT,   phrase("天赋"),       plain},
        {MERC_SELECT_DELIVER_SUB,    phrase("传递次英灵"), plain},
        {MERC_SELECT_TREASURE_WASH,  phrase("宝物洗练"),   plain},
        {MERC_SELECT_YL_EXCHANGE,    phrase("英灵置换"),   brief, 3},
        {MERC_SELECT_YL_ADVANCE,     phrase("英灵进阶"),   brief, 3},
        {MERC_SELECT_VOCATION_AWAKE, phrase("职业觉醒"),   plain},
        {MERC_SELECT_RUNE,           phrase("符文"),       brief, 3},
        {MERC_SELECT_RUNE_WEAR,      phrase("符文穿戴"),   brief, 3},
    };
    // clang-format on
}

// In these modes a hero lent to the guild can't stay chosen, so `getSelections` drops it.
bool usesHeroesUp(int mode) {
    return mode == MERC_SELECT_SHENGJI_SUB || mode == MERC_SELECT_TUPO_SUB || mode == MERC_SELECT_YL_EXCHANGE;
}

} // namespace

YLSelectManager::Modes::Modes() {
    for (YLSelectVo& mode : allModes()) {
        // The sort starts at the top of the menu, such as `foodFirst` for the food mode, and not
        // at the record's default `usual`.
        mode.curSort = mode.sortArr.front();
        emplace(mode.id, mode);
    }
}

void YLSelectManager::setTYPE(int mode) {
    TYPE_ = mode;
    // The other modes keep what was chosen in them before, even when the picker is opened again.
    if (mode != MERC_SELECT_MAIN && mode != MERC_SELECT_SUB && mode != MERC_SELECT_MATE)
        return;

    std::vector<int> captain, members, mates;
    for (const MercBaseInfo& hero : YLStartManager::getInstance().getTeamMember(0)) {
        // Mates are sorted out by their team alone. In the battle team the position decides: the
        // captain's place gives the captain, higher ones the members, and lower ones are passed
        // over.
        if (hero.isChuZhan == MercBaseInfo::MATES)
            mates.push_back(hero.mercId);
        else if (hero.isChuZhan == MercBaseInfo::BATTLE_TEAM && hero.pos >= MercBaseInfo::CAPTAIN_POS)
            (hero.pos == MercBaseInfo::CAPTAIN_POS ? captain : members).push_back(hero.mercId);
    }
    // All three are replaced together, even by empty lists, because a hero may have moved from one
    // to another and each choice also serves as a conflict for other modes.
    setSelectArr(MERC_SELECT_MAIN, std::move(captain));
    setSelectArr(MERC_SELECT_SUB, std::move(members));
    setSelectArr(MERC_SELECT_MATE, std::move(mates));
}

std::vector<int> YLSelectManager::getSelections(int mode) {
    // A reference, so the pruning below changes the record itself; just the returned list is a
    // copy.
    std::vector<int>& chosen = getSelectInfo(mode).selectIds;
    std::erase_if(chosen, [mode](int mercId) {
        return !YLStartManager::getInstance().getBaseInfoByMercId(mercId) ||
               (usesHeroesUp(mode) && GuildSource::isLent(mercId));
    });
    return chosen;
}

const MercBaseInfo* YLSelectManager::getSelectMerc(int mode) {
    const std::vector<int>& chosen = getSelectInfo(mode).selectIds;
    // A leading 0 stands for nobody and is never looked up. As nothing is pruned here, a first
    // hero that has left the roster gives null even if others are chosen after it.
    if (chosen.empty() || chosen.front() == 0)
        return nullptr;
    return YLStartManager::getInstance().getBaseInfoByMercId(chosen.front());
}

const std::string& YLSelectManager::getSortDes(int option) {
    constexpr int sortWord = 136; // the options' labels follow it
    // Option 1 gives text 137 and option 13 gives 149; a number outside that range gives text 136
    // itself.
    return LanguageConfig::Get(option >= usual && option <= chooseUpToThreeStars ? sortWord + option : sortWord);
}
