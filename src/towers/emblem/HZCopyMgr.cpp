#include "towers/emblem/HZCopyMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "towers/emblem/HZCopyEventDefine.h"

#include <algorithm>

namespace {

constexpr std::size_t floorsInBigLevel = 10;

} // namespace

HZCopyMgr::HZCopyMgr() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &HZCopyMgr::dispose});
}

void HZCopyMgr::dispose() {
    towerId = integral = freeRestTimes = vipRestTimes = 0;
    leiZhuArr.reset();
}

const std::map<int, HZCopyVo>& HZCopyMgr::floors() {
    if (!floorTable)
        floorTable = XMLParser::parseItemToDic(&HZCopyVo::id, {"emblem_copy.xml", "item"});
    return *floorTable;
}

const HZCopyVo* HZCopyMgr::getHzCopyVo(int id) {
    return findIn(floors(), id);
}

const HZCopyVo* HZCopyMgr::freshCopyVo() {
    const auto above = floors().upper_bound(towerId);
    return above == floors().begin() ? nullptr : &std::prev(above)->second;
}

HZCopyMgr::Floors HZCopyMgr::getByBigLev(int bigLev) {
    Floors found;
    for (const auto& [id, floor] : floors())
        if (floor.bigLev == bigLev && found.size() < floorsInBigLevel)
            found.push_back(&floor);
    return found;
}

HZCopyMgr::Floors HZCopyMgr::getDivideArrByIndex(int half) {
    const HZCopyVo* shown = freshCopyVo();
    if (!shown || (half != 0 && half != 1))
        return {};
    const Floors all = getByBigLev(shown->bigLev);
    const auto middle = all.begin() + std::ssize(all) / 2;
    return half == 0 ? Floors(all.begin(), middle) : Floors(middle, all.end());
}

const std::vector<HZLeiZhuVo>& HZCopyMgr::getLeiZhuCofigArr() {
    if (!championTable)
        championTable = XMLParser::parseItemToArray<HZLeiZhuVo>({"emble_leizhu.xml", "item"});
    return *championTable;
}

const HZLeiZhuVo* HZCopyMgr::getLeiZhuCfgById(int id) {
    const std::vector<HZLeiZhuVo>& rows = getLeiZhuCofigArr();
    const auto found = std::ranges::find(rows, id, &HZLeiZhuVo::id);
    return found == rows.end() ? nullptr : &*found;
}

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

void HZCopyMgr::updateLeiZhu(const SCMD2804& changed) {
    if (!leiZhuArr)
        return;
    for (SCMD2804& slot : *leiZhuArr)
        if (slot.a_leiZhuId.value == changed.a_leiZhuId.value)
            slot = changed;
    GameDispatcher::sendNotify(HZCopyEventDefine::HZLEIZHU_CHANGE);
}
