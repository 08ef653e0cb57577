/*
 * Leads the player from a task to the page where it can be advanced. Most kinds of target map
 * straight to a page; a stage goes through `gotoCopy`, which first looks the stage up and then
 * decides between the boss trial, a tip and the information page.
 */
#include "home/task/TaskHelp.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "battle/run/StageRequests.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "home/task/TaskVo.h"
#include "pages/ShowContentEvent.h"
#include "tips/warn.h"

namespace {

constexpr int stageClosedText = 879;

void openBossTrial() {
    ShowContentEvent::send(ContentType::TYPE_2, PopKey::BOSSTEST_MAIN_PANEL);
}

} // namespace

void TaskHelp::gotoCopy(int copyId) {
    MSSceneManger& stages = MSSceneManger::getInstance();
    const CopyVo* copy = stages.getCopyVo(copyId);
    if (!copy)
        return;
    // Tested before `isOpen`, so a boss trial stage leads to the trial's page even while it is
    // closed, without the tip.
    if (copy->type == SceneType::BOSS_TEST)
        return openBossTrial();
    if (!stages.progressOf(copyId).isOpen)
        return warn(stageClosedText);
    // The request below takes no argument, so the chosen stage has to be set in the manager first.
    stages.copyVo = copy;
    StageRequests::openCopyInfoUI();
}

void TaskHelp::gotoTarget(const TaskVo& task) {
    // A type without a case here falls through and opens nothing. Only `stage` reads `targetId`;
    // the other cases open the same page for every task of their type.
    switch (task.targetType) {
    case TaskTarget::chapters: return ShowContentEvent::send(ContentType::TYPE_2, PopKey::COPY_CHAPTER);
    case TaskTarget::story: return GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::STORY_ENTRY));
    case TaskTarget::guild: return ShowContentEvent::send(ContentType::TYPE_SOCIAL, PopKey::GUILD);
    case TaskTarget::tradingPost: return ShowContentEvent::send(ContentType::WELFARE_MAIN, PopKey::UI_TRADE_BUY);
    case TaskTarget::heroLevel: return ShowContentEvent::send(ContentType::TYPE_YL, PopKey::YINGLING_SHENGJI);
    case TaskTarget::equipment: return openBossTrial();
    case TaskTarget::summon: return ShowContentEvent::send(ContentType::TYPE_5);
    case TaskTarget::stage: return gotoCopy(task.targetId);
    }
}
