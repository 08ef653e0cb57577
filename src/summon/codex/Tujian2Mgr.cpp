/*
 * Records the collected heroes in two parallel lists, templates and identities, and works out from
 * them how full a chapter is. The chapter queries all rest on `getChapInfo`, which drops hidden
 * rows and those outside the filter. `getChap` sums up what is left, while `getFirst` and
 * `getNext` walk through it. Results are copies, counted afresh at each call.
 */
#include "summon/codex/Tujian2Mgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "heroes/roster/YLStartManager.h"
#include "summon/codex/TuJianCmd.h"

#include <algorithm>

Tujian2Mgr::Tujian2Mgr() : chapters([] { return XMLParser::parseItem2DicArr(&TujianVo::id, "tujian_new.xml"); }) {}

void Tujian2Mgr::collect(int cfgId) {
    // A template that the tables lack enters neither list, so an index means the same hero in
    // both. Duplicates do not matter, as the queries only ask for a count above zero.
    if (const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(cfgId)) {
        _hasArr.push_back(cfgId);
        _hasArrMain.push_back(kind->mainId);
    }
}

void Tujian2Mgr::collectOnly(const List<SCMD3011>& heroes) {
    // Set for an empty list too: having no heroes differs from not knowing yet.
    isKnown = true;
    _hasArr.clear();
    _hasArrMain.clear();
    for (const SCMD3011& hero : heroes)
        collect(hero.a_cfg.value);
}

bool Tujian2Mgr::hasTemplate(int cfgId) const {
    return std::ranges::count(_hasArr, cfgId) > 0;
}

bool Tujian2Mgr::hasAnyFormOf(int cfgId) const {
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(cfgId);
    return kind && std::ranges::count(_hasArrMain, kind->mainId) > 0;
}

std::vector<TujianVo> Tujian2Mgr::getChapInfo(int chapId, int type) const {
    std::vector<TujianVo> listed;
    if (const std::vector<TujianVo>* rows = findIn(*chapters, chapId))
        for (const TujianVo& row : *rows)
            if (row.is_show != 0 && TuJianCmd::isInGroup(row.attri, type - EVERY_HERO))
                listed.push_back(row);
    return listed;
}

std::optional<TujianVo> Tujian2Mgr::getChap(int chapId, int type) const {
    const std::vector<TujianVo> rows = getChapInfo(chapId, type);
    if (rows.empty())
        return std::nullopt;
    TujianVo chapter = rows.front();
    chapter.tot = static_cast<int>(rows.size());
    for (const TujianVo& row : rows)
        chapter.own += hasTemplate(row.cfg);
    return chapter;
}

std::vector<TujianVo> Tujian2Mgr::getAllChap(int type) const {
    std::vector<TujianVo> listed;
    for (const auto& [id, rows] : *chapters)
        if (const std::optional<TujianVo> chapter = getChap(id, type))
            listed.push_back(*chapter);
    return listed;
}

std::optional<TujianVo> Tujian2Mgr::getFirst(int type) const {
    const std::vector<TujianVo> listed = getAllChap(type);
    // The row is fetched anew, because those in `listed` carry a `tot` and would not equal a plain
    // row in `getNext`.
    return listed.empty() ? std::nullopt : std::optional(getChapInfo(listed.front().id, type).front());
}

std::optional<TujianVo> Tujian2Mgr::getNext(const std::optional<TujianVo>& current, int chapId, int type) const {
    const std::vector<TujianVo> rows = getChapInfo(chapId, type);
    if (rows.empty())
        return getFirst(type);
    const auto here = std::find(rows.begin(), rows.end(), current);
    if (here == rows.end())
        return rows.front();
    if (here + 1 != rows.end())
        return here[1];
    // Chapters without a listed row are left out, so `front` has one to give. With chapters 1, 2
    // and 4, the end of 2 leads to 4, and that of 4 round to 1.
    for (const TujianVo& chapter : getAllChap(type))
        if (chapter.id > chapId)
            return getChapInfo(chapter.id, type).front();
    return getFirst(type);
}
