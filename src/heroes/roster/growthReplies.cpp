/*
 * Passes the outcome of feeding, breakthrough, star-up, composing and decomposing on to models,
 * screens and reward tips. Where a model takes the result, it does so before the notification, so
 * listeners find it in place. `onFed` and `onBreakthrough` send their clearing notification
 * whatever the result was.
 */
#include "heroes/roster/growthReplies.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/StarUpSource.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "tips/awards/AwardTip.h"
#include "tips/awards/AwardTip3.h"
#include "tips/awards/awardRules.h"

#include <algorithm>

namespace {

constexpr int success = 1;
constexpr int oneRewardText = 90, rewardListText = 91;

} // namespace

void growthReplies::onFed(const SCMD1511& record, const std::vector<int>& food) {
    YLShengJiMrg& levelUp = YLShengJiMrg::getInstance();
    // A result of 0 or less is not stored, so it cannot overwrite a `LEVEL_GAINED` set by
    // `onLevelUp`.
    if (record.a_result > 0)
        levelUp.SJ_RESULT = record.a_result;
    std::vector<int> chosenSince = levelUp.xishengMerc();
    // Removes only what was fed: with 4 and 7 eaten and 7 and 9 chosen by now, 9 stays chosen.
    std::erase_if(chosenSince, [&](int mercId) { return std::ranges::count(food, mercId) > 0; });
    levelUp.setXishengMerc(std::move(chosenSince));
    GameDispatcher::sendNotify(YLCommonEvent::MERC_XISHENG_CLEAR);
}

void growthReplies::onBreakthrough(const SCMD1517& record) {
    if (record.a_result.value == success)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_TP_EFFECT);
    GameDispatcher::sendNotify(YLCommonEvent::MERC_TUPO_CLEAR_ALL);
}

void growthReplies::onStarUp(const SCMD1520& record) {
    StarUpSource::noteResult(record.is_success);
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
    if (record.is_success == success)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_CP_EFFECT);
}

void growthReplies::onComposed(const SCMD1215& record) {
    if (record.is_success.value == success)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_STUFF_CP_SUCCESS);
}

void growthReplies::onDecomposed(const SCMD1523& record) {
    std::vector<SCMD1299Info> rewards;
    for (const SCMD1523Info& entry : record.a_arr)
        rewards.push_back({Int8(AwardType::item), entry.a_id, entry.b_num});
    // One reward gets its own tip, several share a list, and an empty answer shows nothing.
    if (rewards.size() == 1)
        AwardTip::getInstance().showTip(AwardType::item, rewards[0].b_cfg.value, rewards[0].c_num,
                                        LanguageConfig::Get(oneRewardText));
    else if (!rewards.empty())
        AwardTip3::tellReceived(rewards, LanguageConfig::Get(rewardListText));
}
