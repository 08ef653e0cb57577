#include "welfare/WelfareManager.h"

#include "core/time/TimeMgr.h"
#include "welfare/WelfareXmlMgr.h"

#include <algorithm>

namespace {

bool isNotEnded(const WelfareNoticeVo& entry) {
    return entry.endTime == 0 || entry.endTime > TimeMgr::getInstance().serverTimeSec();
}

} // namespace

void WelfareManager::addHDNotice(int id, std::uint32_t endTime, std::uint32_t prepareTime, bool isShow,
                                 bool isShowTips) {
    WelfareNoticeVo* row = WelfareXmlMgr::getInstance().getNoticeVo(id);
    if (!row)
        return;
    row->endTime = endTime;
    row->prepareTime = prepareTime;
    row->isShow = isShow;
    row->isShowTip = isShowTips;
    if (!getHDByType(id))
        registry.push_back(row);
}

void WelfareManager::removeHDNotice(int id) {
    std::erase(registry, getHDByType(id));
}

const WelfareNoticeVo* WelfareManager::getHDByType(int id) const {
    const auto found = std::ranges::find(registry, id, &WelfareNoticeVo::id);
    return found == registry.end() ? nullptr : *found;
}

bool WelfareManager::isBegin(const WelfareNoticeVo* entry) {
    const double now = TimeMgr::getInstance().serverTimeSec();
    return entry && entry->prepareTime < now && now < entry->endTime;
}

std::vector<int> WelfareManager::activeIdList() const {
    std::vector<int> ids = getHDOpenType();
    std::erase_if(ids, [this](int id) { return !activityIsBegin(id); });
    return ids;
}

std::vector<int> WelfareManager::getHDOpenType() const {
    std::vector<int> ids;
    for (const WelfareNoticeVo* entry : registry)
        if (isNotEnded(*entry))
            ids.push_back(entry->id);
    return ids;
}

std::vector<const WelfareNoticeVo*> WelfareManager::getMainpageHD() const {
    std::vector<const WelfareNoticeVo*> found;
    for (const WelfareNoticeVo* entry : registry)
        if (isNotEnded(*entry) && entry->sub_icon > 0)
            found.push_back(entry);
    return found;
}
