/*
 * Answers questions about floors and champions' slots from two XML tables and the server's last
 * word. The setters store first and announce afterwards, so a listener that reads back finds the
 * new value. The floor and the points are announced as events on the model, the champions as a
 * notification through `GameDispatcher`.
 */
#include "towers/emblem/HZCopyMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "towers/emblem/HZCopyEventDefine.h"

#include <algorithm>

namespace {

constexpr std::size_t floorsInBigLevel = 10;

} // namespace

HZCopyMgr::HZCopyMgr()
    : floors([] {
          return XMLParser::parseItemToDic(&HZCopyVo::id, {"emblem_copy.xml", "item"});
      }),
      champions([] {
          return XMLParser::parseItemToArray<HZLeiZhuVo>({"emble_leizhu.xml", "item"});
      }) {}

const HZCopyVo* HZCopyMgr::getHzCopyVo(int id) const {
    return findIn(*floors, id);
}

// `upper_bound` finds the first floor above `towerId`, and the one before it is the floor itself
// or the nearest below. With floors 1 to 3, a `towerId` of 5 gives floor 3, while 0 gives null
// because nothing precedes the first.
const HZCopyVo* HZCopyMgr::freshCopyVo() const {
    const auto above = floors->upper_bound(towerId);
    return above == floors->begin() ? nullptr : &std::prev(above)->second;
}

HZCopyMgr::Floors HZCopyMgr::getByBigLev(int bigLev) const {
    Floors found;
    for (const auto& [id, floor] : *floors)
        if (floor.bigLev == bigLev && found.size() < floorsInBigLevel)
            found.push_back(&floor);
    return found;
}

// Halves the big level of the shown floor: ten floors give five and five, seven would give three
// and four, as the division rounds down.
HZCopyMgr::Floors HZCopyMgr::getDivideArrByIndex(int half) const {
    const HZCopyVo* shown = freshCopyVo();
    if (!shown || (half != 0 && half != 1))
        return {};
    const Floors all = getByBigLev(shown->bigLev);
    const auto middle = all.begin() + std::ssize(all) / 2;
    return half == 0 ? Floors(all.begin(), middle) : Floors(middle, all.end());
}

const HZLeiZhuVo* HZCopyMgr::getLeiZhuCfgById(int id) const {
    const auto found = std::ranges::find(*champions, id, &HZLeiZhuVo::id);
    return found == champions->end() ? nullptr : &*found;
}

// The result points into the held list, which `setLeiZhuArr` replaces, so look it up afresh
// instead of keeping it.
const SCMD2804* HZCopyMgr::getLeiZhuVoById(int id) const {
    if (leiZhuArr)
        for (const SCMD2804& slot : *leiZhuArr)
            if (slot.a_leiZhuId.value == id)
                return &slot;
    return nullptr;
}

void HZCopyMgr::setCurTowerId(int id) {
    towerId = id;
    dispatchEventWith(HZCopyEventDefine::HZTOWER_CHANGE);
}

void HZCopyMgr::setCurTowerIntegral(int points) {
    integral = points;
    dispatchEventWith(HZCopyEventDefine::HZTOWER_INTEGRAL_CHANGE);
}

void HZCopyMgr::setLeiZhuArr(const SCMD2806& all) {
    leiZhuArr = all.a_leiZhuArr;
    GameDispatcher::sendNotify(HZCopyEventDefine::HZLEIZHU_CHANGE);
}

// A slot that comes before the list is dropped. One whose id is not in the list changes nothing,
// yet the notification still goes out.
void HZCopyMgr::updateLeiZhu(const SCMD2804& changed) {
    if (!leiZhuArr)
        return;
    for (SCMD2804& slot : *leiZhuArr)
        if (slot.a_leiZhuId.value == changed.a_leiZhuId.value)
            slot = changed;
    GameDispatcher::sendNotify(HZCopyEventDefine::HZLEIZHU_CHANGE);
}
