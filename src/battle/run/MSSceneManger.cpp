/*
 * Turns the server's stage records into what the pages ask for: which areas and copies are open,
 * how far they are searched, and what is new. Each record is stored before its events go out, so
 * listeners read the new state. The lists of copies are worked out on each call from progress and
 * the table rows. A copy gets into progress only if it has a row, and the queries rely on that
 * when they use the row unchecked.
 */
#include "battle/run/MSSceneManger.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "core/notify/GameDispatcher.h"

#include <algorithm>
#include <ranges>

std::vector<AreaVo*> MSSceneManger::getAreaList() {
    std::vector<AreaVo*> open;
    for (auto& [id, area] : areas)
        if (area.isOpen)
            open.push_back(&area);
    std::ranges::reverse(open);
    return open;
}

MSSceneManger::Copies MSSceneManger::getCopyListByAreaId(int areaId) const {
    Copies list = openCopies(areaId, false);
    if (const CopyVo* keyMaze = offeredKeyMaze(areaId))
        list.push_back(keyMaze);
    std::ranges::sort(list, {}, &CopyVo::id);
    return list;
}

MSSceneManger::Copies MSSceneManger::getYSOpenCopyList(int areaId) const {
    return openCopies(areaId, true);
}

MSSceneManger::Copies MSSceneManger::getNewCopyList() {
    Copies list;
    // The list can hold a key-maze that the server has named for the area but that isn't in
    // progress, so isOpen has to be tested here.
    for (const AreaVo* area : getAreaList())
        for (const CopyVo* copy : getCopyListByAreaId(area->id))
            if (const CopyProgress made = progressOf(copy->id); made.isOpen && made.searchRate == 0)
                list.push_back(copy);
    return list;
}

std::vector<int> MSSceneManger::getAllOpenId() const {
    std::vector<int> ids;
    for (const auto& [id, made] : progress | std::views::reverse)
        ids.push_back(id);
    return ids;
}

bool MSSceneManger::isAllCopyComplete(int areaId) const {
    const std::optional<SCMD2011> limit = copyLevLimit();
    // A copy that waits for the player's level isn't open yet, so the test below would miss it and
    // take the area for complete once the open ones are searched.
    const CopyVo* waiting = limit ? getCopyVo(limit->a_limitCopyId) : nullptr; // for the player's level
    if (waiting && waiting->areaId == areaId)
        return false;
    // An area without open copies counts as complete, as all_of holds for an empty list.
    return std::ranges::all_of(openCopies(areaId, false), [this](const CopyVo* copy) {
        return progressOf(copy->id).searchRate >= CopyVo::FULL_RATE;
    });
}

bool MSSceneManger::isShowGotoYaoshiCopyText() {
    const std::vector<AreaVo*> open = getAreaList();
    // With 4 as the highest open area, this needs 4 complete and a row for 5. After the last area
    // of the table there is no such row, and the answer is false.
    return !open.empty() && isAllCopyComplete(open.front()->id) && areas.contains(open.front()->id + 1);
}

std::vector<HideVo> MSSceneManger::getHideList(int state) const {
    std::vector<HideVo> list = hidden;
    std::erase_if(list, [state](const HideVo& entry) { return state != 0 && entry.state != state; });
    return list;
}

const SCMD2012YCInfo* MSSceneManger::getYSCopyInfo(int areaId) const {
    return findIn(keyMazes, areaId);
}

std::optional<int> MSSceneManger::getResTimes(int copyId) const {
    if (!tries)
        return std::nullopt;
    // A copy with an entry has its own count, and the rest share c_tiems. If d_list gives 2 for
    // copy 7 and c_tiems is 5, copy 7 has 2 and copy 8 has 5.
    const auto listed = std::ranges::find(tries->d_list, copyId, &SCMD2013Info::a_id);
    return (listed != tries->d_list.end() ? listed->b_times : tries->c_tiems).value;
}

std::optional<SCMD2011> MSSceneManger::copyLevLimit() const {
    if (levelLimit && progressOf(levelLimit->a_limitCopyId).isOpen)
        return std::nullopt;
    return levelLimit;
}

void MSSceneManger::setAreaVo(AreaVo* area) {
    selectedArea = area;
    MinorDispatcher::simpleDispatch(SceneEvent::AREA_SELECTED, area);
}

void MSSceneManger::selectAreaOf(const CopyVo& copy) {
    if (AreaVo* area = findIn(areas, copy.areaId); area && area->isOpen)
        setAreaVo(area);
}

void MSSceneManger::initCopy(const SCMD2001& record) {
    const AreaVo* const freshBefore = freshArea;
    for (const SCMD2001Copy& entry : record.a_copyList) {
        // A copy without a row is left out, since openCopies reads the row of each key in progress
        // without a check.
        const CopyVo* copy = getCopyVo(entry.a_copyId.value);
        if (!copy)
            continue;
        progress[copy->id] = {.searchRate = entry.b_explorationStatus.unsignedValue(),
                              .hideExplorationRate = entry.c_hideExplorationRate.unsignedValue(),
                              .isOpen = true,
                              .isHideOpen = entry.d_isHideOpen.value == 1};
        // The exchange marks the area open and returns how it was, so only the first copy of a
        // closed area moves freshArea. If one record opens areas 3 and 4 in this order, 4 stays.
        if (AreaVo* area = findIn(areas, copy->areaId); area && !std::exchange<bool>(area->isOpen, true))
            freshArea = area;
    }

    const bool areaOpened = freshArea != freshBefore;
    if (areaOpened && freshBefore)
        newArea = freshAreaVo();
    if (areaOpened)
        MinorDispatcher::simpleDispatch(SceneEvent::AREA_INFO_CHANGE);
    else if (freshArea && isAllCopyComplete(freshArea->id))
        MinorDispatcher::simpleDispatch(SceneEvent::AREA_INFO_CHANGE_2);
    // Only a record with a single copy is taken as news of that copy.
    if (record.a_copyList.size() == 1)
        if (const CopyVo* copy = getCopyVo(record.a_copyList.front().a_copyId.value))
            announceChangeOf(*copy);
    MinorDispatcher::simpleDispatch(SceneEvent::COPY_INFO_CHANGE);
}

void MSSceneManger::initExplorationStatus(const SCMD2002& record) {
    takeSceneState(record);
    BattleConditionMgr& battle = BattleConditionMgr::getInstance();
    battle.maxAnger = record.e_maxAnger.value;
    battle.teamAnger = record.f_startAnger.value;
    MinorDispatcher::simpleDispatch(SceneEvent::EXPLORATE_INFO_CHANGE);
}

void MSSceneManger::updateHideList(const SCMD2008& record) {
    hidden.clear();
    for (const SCMD2008Node& entry : record.c_hideList)
        if (const CopyVo* copy = getCopyVo(entry.a_id.value))
            hidden.push_back({copy->id, copy->name, copy->lev, entry.c_discover, entry.b_state.value});
    GameDispatcher::sendNotify(SceneEvent::HIDE_INFO_CHANGE);
}

void MSSceneManger::setCopyLevLimit(std::optional<SCMD2011> limit) {
    levelLimit = limit;
    MinorDispatcher::simpleDispatch(SceneEvent::COPY_LEV_LIMIT_CHANGE);
}

void MSSceneManger::setYSCopyInfo(const SCMD2012& record) {
    // Areas that the record doesn't name keep their entry. Copies without a row are left out, so
    // offeredKeyMaze finds a row for what is named here.
    for (const SCMD2012YCInfo& entry : record.a_ysCopys)
        if (getCopyVo(entry.b_copyId))
            keyMazes[entry.a_areaId.value] = entry;
    MinorDispatcher::simpleDispatch(SceneEvent::YSCOPY_INFO_CHANGE);
}

void MSSceneManger::setBuyInfo(const SCMD2013& record) {
    tries = record;
    MinorDispatcher::simpleDispatch(SceneEvent::COPY_INFO_CHANGE);
}

MSSceneManger::Copies MSSceneManger::openCopies(int areaId, bool ofKeyMazes) const {
    Copies list;
    for (const auto& [id, made] : progress) {
        const CopyVo* copy = getCopyVo(id);
        if (copy->areaId == areaId && (copy->type == SceneType::YAOSHI) == ofKeyMazes)
            list.push_back(copy);
    }
    return list;
}

const CopyVo* MSSceneManger::offeredKeyMaze(int areaId) const {
    if (const SCMD2012YCInfo* named = getYSCopyInfo(areaId))
        return getCopyVo(named->b_copyId);
    const Copies open = getYSOpenCopyList(areaId);
    const auto rateOf = [this](const CopyVo* copy) { return progressOf(copy->id).searchRate; };
    // The least searched one is offered, and among equals the lowest id, since min returns the
    // first: rates 40, 10, 10 for ids 5, 6, 7 give 6.
    return open.empty() ? nullptr : std::ranges::min(open, {}, rateOf);
}

void MSSceneManger::announceChangeOf(const CopyVo& copy) {
    const CopyProgress made = progressOf(copy.id);
    // An open hidden part goes first, whatever the searched rate. Without one, a rate above 0 is
    // mere progress and gets no event here.
    if (made.isHideOpen) {
        const bool complete = made.hideExplorationRate >= CopyVo::FULL_RATE;
        MinorDispatcher::simpleDispatch(complete ? SceneEvent::HIDE_COMPLETE : SceneEvent::HIDE_OPEN, &copy);
    } else if (made.searchRate == 0) {
        MinorDispatcher::simpleDispatch(SceneEvent::COPY_OPEN, &copy);
        setCopyLevLimit(std::nullopt);
    }
}
