#include "home/sources/ActivitySource.h"

#include "core/time/TimeMgr.h"

#include <algorithm>

namespace {

const ActivitySource* provided = nullptr;

} // namespace

bool ActivitySource::activityIsBegin(int activityId) {
    return provided && provided->isRunning(activityId);
}

bool ActivitySource::isActivityOpenById(int activityId) {
    return provided && provided->isNotEnded(activityId);
}

bool ActivitySource::holds(int activityId) {
    return provided && std::ranges::count(provided->notices(), activityId, &WelfareNoticeVo::id) > 0;
}

std::vector<int> ActivitySource::getHDOpenType() {
    std::vector<int> ids;
    for (const WelfareNoticeVo& notice : noticesNotEnded())
        ids.push_back(notice.id);
    return ids;
}

std::vector<WelfareNoticeVo> ActivitySource::getMainpageHD() {
    std::vector<WelfareNoticeVo> found = noticesNotEnded();
    std::erase_if(found, [](const WelfareNoticeVo& notice) { return notice.sub_icon <= 0; });
    return found;
}

std::vector<WelfareNoticeVo> ActivitySource::noticesNotEnded() {
    if (!provided)
        return {};
    std::vector<WelfareNoticeVo> found = provided->notices();
    const double now = TimeMgr::getInstance().serverTimeSec();
    std::erase_if(found, [&](const WelfareNoticeVo& notice) { return notice.endTime != 0 && notice.endTime <= now; });
    return found;
}

void ActivitySource::provide(const ActivitySource* source) {
    provided = source;
}

ActivitySource::~ActivitySource() {
    if (provided == this)
        provided = nullptr;
}
