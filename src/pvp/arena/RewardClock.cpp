/*
 * Shows in a label when the daily reward falls due and how long that is from now. `run` hooks
 * `tick` to the page's frames; the label stays empty until the arena's base info has come, and is
 * then rewritten only when the number of seconds changes.
 */
#include "pvp/arena/RewardClock.h"

#include "core/time/TimeMgr.h"
#include "engine/text/TextField.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/arena/arenaTexts.h"
#include "ui/view/Listening.h"

void RewardClock::run(Ref<TextField> target, Listening& on) {
    label = std::move(target);
    label->setText({});
    // The label was just emptied, so the last number is forgotten too; otherwise an equal one
    // would leave it blank.
    shownSeconds.reset();
    on.frame({this, &RewardClock::tick});
    tick();
}

void RewardClock::tick() {
    const std::optional<SCMD5100>& mine = ArenaManager::getInstance().baseInfo();
    if (!mine)
        return;
    const int moment = mine->c_rewardTime.value;
    const int seconds = arenaRules::secondsUntilDaily(moment, TimeMgr::getInstance().serverTimeSec());
    if (std::exchange(shownSeconds, seconds) != seconds)
        label->setText(arenaTexts::rewardTime(moment, seconds));
}
