/*
 * Serves both boards: `sorted` ranks the notices by what can be taken there, and `follow` picks a
 * single destination for a tap.
 */
#include "welfare/activities/boardRules.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/system/Desktop.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"
#include "welfare/WelfareManager.h"

#include <algorithm>

ActivityRegistry::Notices boardRules::sorted(ActivityRegistry::Notices notices, int WelfareNoticeVo::*lastKey) {
    const auto weight = [lastKey](const WelfareNoticeVo* notice) {
        // The tuples are compared from the left and the greater comes first, so the last key is
        // negated to make it ascend: with all else equal, 3 goes before 7 because -3 is greater
        // than -7. It is widened first, as the lowest int has no positive counterpart.
        return std::tuple(WelfareManager::getInstance().getHDNum(notice->id), notice->isShowTip, notice->tips,
                          -std::int64_t{notice->*lastKey});
    };
    // Full ties keep the order in which they came.
    std::ranges::stable_sort(notices, std::greater(), weight);
    return notices;
}

// The first match wins: a notice with a panel ignores its address and its tip, and one with none
// of the three does nothing.
void boardRules::follow(const WelfareNoticeVo& notice) {
    if (notice.popkey == PopKey::UI_WELFARE_ZF) // the card draw is a pop-up over the board
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(notice.popkey));
    else if (notice.popkey == PopKey::ACHIEVEMENT_MAIN_PANEL) // from the tab beside the board, Back leaves both
        ShowContentEvent::send(ContentType::TYPE_CHENGJIU);
    else if (notice.popkey > 0)
        ShowContentEvent::sendForKey(notice.popkey);
    else if (!notice.url.empty())
        Desktop::getInstance().openAddress(notice.url);
    else if (!notice.click_tips.empty())
        warn(notice.click_tips);
}

std::string boardRules::clockLine(const TimeUtil::LocalDate& now) {
    constexpr int afterYear = 202, afterMonth = 203, afterDay = 204, lead = 205;
    using TimeUtil::timeNumToStr;
    return LanguageConfig::Get(lead) + std::to_string(now.year) + LanguageConfig::Get(afterYear) +
           timeNumToStr(now.month) + LanguageConfig::Get(afterMonth) + timeNumToStr(now.day) +
           LanguageConfig::Get(afterDay) + timeNumToStr(now.hour) + ":" + timeNumToStr(now.minute) + ":" +
           timeNumToStr(now.second);
}
