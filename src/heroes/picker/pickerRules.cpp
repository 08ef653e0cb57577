/*
 * Works out which heroes a mode shows and in what order. `list` takes the mode's candidates and
 * applies the current sort option, which may order them, narrow them or choose some of them, and
 * then sorts by the last option that was an order. It writes to the mode's record as it goes, so a
 * call can change the choice. `rowWithCurrentHero` serves screens that show one hero at a time and
 * makes sure that one is chosen.
 */
#include "heroes/picker/pickerRules.h"

#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/YLSortHelper.h"
#include "heroes/roster/HeroSet.h"
#include "pages/sources/GuildSource.h"

using namespace YLSelectInstance;

namespace {

YLSortHelper::Comparator* orderOf(int option) {
    using namespace YLSortHelper;
    switch (option) {
    case SortOption::usual: return NormalSort;
    case SortOption::highLevelFirst: return sortLv;
    case SortOption::lowLevelFirst: return sortLvDown;
    case SortOption::highStarFirst: return sortStar;
    case SortOption::lowStarFirst: return sortStarDown;
    case SortOption::strongestFirst: return NormalSort2;
    case SortOption::foodFirst: return NormalSortSJXS;
    case SortOption::materialsLast: return NormalSortTPSub;
    // Null marks an option that filters or chooses instead of ordering; `list` relies on this to
    // tell them apart.
    default: return nullptr;
    }
}

// The template of a hero that may be chosen as food unasked; else null.
const MercInitCfgVo* ordinaryKind(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind && !kind->isElite() && !GuildSource::isLent(hero.mercId) ? kind : nullptr;
}

bool hasUpToThreeStars(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = ordinaryKind(hero);
    return kind && kind->star <= 3;
}

void chooseOnce(YLSelectVo& mode, std::vector<MercBaseInfo> heroes, bool (*suits)(const MercBaseInfo&)) {
    // The flag is set on the first pass, and later passes return here. Without it, each redraw
    // would undo what the player has since added or taken out. Modes with a fixed limit never get
    // this far, and their flag stays untouched.
    if (mode.selectNum != YLSelectVo::ANY_NUMBER || std::exchange(mode.hasEffect, true))
        return;
    // `heroes` is a copy, so the unsuitable ones leave the choice but stay visible in the list.
    std::erase_if(heroes, std::not_fn(suits));
    mode.selectIds = idsOf(heroes);
}

} // namespace

bool pickerRules::isCheapFood(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = ordinaryKind(hero);
    // A material card qualifies whatever its stars; other heroes need two or fewer. Elite and lent
    // ones are already ruled out.
    return kind && (kind->star <= 2 || kind->isMaterialCard());
}

std::vector<MercBaseInfo> pickerRules::candidates(int mode) {
    switch (mode) {
    case MERC_SELECT_EQUIP:
    case MERC_SELECT_MAIN:
    case MERC_SELECT_SUB:
    case MERC_SELECT_MATE:
    case MERC_SELECT_SHENGJI_MAIN:
    case MERC_SELECT_SKILL_AOYI:
    case MERC_SELECT_SKILL_LEAD: return YLFilterHelper::getMercs(mode);
    case MERC_SELECT_SHENGJI_SUB:
        // Food leaves out the line-up, the player's own hero and locked heroes, and lets material
        // cards in.
        return YLFilterHelper::getMercs(mode, {.hasBattle = false, .hasMain = false, .has0 = true, .hasLock = false});
    case MERC_SELECT_CP_MAIN: return YLFilterHelper::getCp();
    case MERC_SELECT_TUPO_MAIN: return YLFilterHelper::getTpMainMercs(0);
    case MERC_SELECT_TUPO_SUB: return YLFilterHelper::getTpSubMercs();
    case MERC_SELECT_YL_EXCHANGE: return YLFilterHelper::getYingLingExchangeArr();
    // Modes without a case above get an empty list.
    default: return {};
    }
}

std::vector<MercBaseInfo> pickerRules::list(int mode) {
    YLSelectVo& record = YLSelectManager::getInstance().getSelectInfo(mode);
    std::vector<MercBaseInfo> heroes = candidates(mode);
    // Remembers the order for the options that aren't one. After `lowLevelFirst`, a tap on
    // `onlyLineUp` leaves `supSort` as it was, so the line-up still runs from the lowest level up.
    if (orderOf(record.curSort))
        record.supSort = record.curSort;
    else if (record.curSort == SortOption::chooseCheapFood)
        chooseOnce(record, heroes, isCheapFood);
    else if (record.curSort == SortOption::chooseUpToThreeStars)
        chooseOnce(record, heroes, hasUpToThreeStars);
    else if (record.curSort == SortOption::onlyLineUp)
        std::erase_if(heroes, [](const MercBaseInfo& hero) { return hero.isChuZhan <= 0; });
    else if (record.curSort == SortOption::onlyReadyToBreakThrough)
        heroes = YLFilterHelper::getTpMainMercs(1);
    else if (record.curSort == SortOption::onlyReadyToStarUp)
        heroes = YLFilterHelper::getCanCp();
    // `supSort` starts as `usual` and is set above just to options that have a comparator, so
    // `orderOf` doesn't give null here.
    return YLSortHelper::sorted(std::move(heroes), orderOf(record.supSort));
}

std::vector<MercBaseInfo> pickerRules::rowWithCurrentHero(int mode, const HeroFilter& keep) {
    YLSelectManager& choices = YLSelectManager::getInstance();
    std::vector<MercBaseInfo> heroes = YLSortHelper::sorted(YLFilterHelper::getMercs(mode, keep));
    // `getSelections` drops a hero that has gone, so the first of the row takes its place. An
    // empty row stores 0, which `getSelectMerc` reads as nobody. A choice that still exists is
    // kept even if the filter leaves it out of the row.
    if (choices.getSelections(mode).empty())
        choices.setSelectArr(mode, {heroes.empty() ? 0 : heroes.front().mercId});
    return heroes;
}
