/*
 * Reads three tables in its constructor and answers lookups from memory afterwards. The recharge
 * tiers are narrowed to the channel while they are read, so users of chargeDic need no filter of
 * their own.
 */
#include "welfare/WelfareXmlMgr.h"

#include "boot/channel/PlatformSDK.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"

#include <algorithm>

namespace {

// Two channels sell only the tiers of their own group.
constexpr std::pair<int, int> tierGroupByChannel[] = {{14, 1}, {74, 3}};

std::map<int, WelfareChargeVo> readTiers() {
    std::map<int, WelfareChargeVo> tiers;
    for (const WelfareChargeVo& tier : readOptionalTable<WelfareChargeVo>("welfare_cz.xml"))
        tiers[tier.id] = tier;
    // On channel 14 only the tiers of group 1 remain, on 74 only those of group 3. Any other
    // channel matches no pair and keeps them all.
    for (const auto& [channel, group] : tierGroupByChannel)
        if (channel == PlatformSDK::PLATFORM_NAME)
            std::erase_if(tiers, [group = group](const auto& entry) { return entry.second.channel != group; });
    return tiers;
}

} // namespace

WelfareXmlMgr& WelfareXmlMgr::getInstance() {
    static auto& instance = forever(new WelfareXmlMgr);
    return instance;
}

WelfareXmlMgr::WelfareXmlMgr()
    : chargeDic(readTiers()), notices(XMLParser::parseItemToDic(&WelfareNoticeVo::id, "welfare_gg.xml")),
      awards(readOptionalTable<WelfareAwardVo>("welfare_jl.xml")) {}

WelfareNoticeVo* WelfareXmlMgr::getNoticeVo(int id) {
    return findIn(notices, id);
}

// An id alone does not pick a row: the progress must match too, and the first such row wins.
WelfareAwardVo* WelfareXmlMgr::getAwardVo(int id, int progress) {
    const auto found = std::ranges::find_if(
        awards, [&](const WelfareAwardVo& row) { return row.id == id && row.progress == progress; });
    return found == awards.end() ? nullptr : &*found;
}

// The pointers lead to the stored rows, so later changes to a row show through them.
std::vector<const WelfareNoticeVo*> WelfareXmlMgr::getNotices() const {
    std::vector<const WelfareNoticeVo*> rows;
    for (const auto& [id, row] : notices)
        rows.push_back(&row);
    return rows;
}
