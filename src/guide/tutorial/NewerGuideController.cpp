/*
 * Turns events of the game into tutorial steps and keeps the steps that run. An event asks the
 * model for an awake row that is due; launch makes a step of it, and the step's own start and end
 * ask for the rows that follow. On entering a copy with a due row the hand-out of battle steps is
 * paused, and it starts again once the guide layer is empty. The login flag and the finished test
 * stand before every event that is heard through whileAwake.
 */
#include "guide/tutorial/NewerGuideController.h"

#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/stageRows.h"
#include "core/display/LayerMgr.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/display/Sprite.h"
#include "guide/tutorial/SingleGuide.h"
#include "guide/tutorial/windowKey.h"
#include "login/session/whenLoggedOut.h"
#include "ui/windows/PopManager.h"

namespace {

constexpr Millis resumeDelay = 500;

std::string listed(const std::vector<int>& ids) {
    std::string text;
    for (const int id : ids)
        text += (text.empty() ? "" : ",") + std::to_string(id);
    return text;
}

} // namespace

NewerGuideController::NewerGuideController() {
    GameDispatcher::addNotify(MGEvents::EVENT_GAME_LOGINED_IN, {this, [this] { loggedIn = true; }});
    whenLoggedOut({this, &NewerGuideController::sleep});

    const auto onOpened = [this](Event& event) {
        launchIfDue(model.GetNextGuideByPanelKey(windowKeyOf(event)), "2没有触发引导。");
    };
    const auto onClosed = [this](Event& event) {
        launchIfDue(model.GetNextGuideByCPanelKey(windowKeyOf(event)), "3没有触发引导。");
    };
    const auto onCopyOpen = [this](Event& event) {
        launchIfDue(model.GetNext_TrgedByCopyOpen(event.data.get<const CopyVo*>()->id), "1没有触发引导。");
    };
    GameDispatcher& game = GameDispatcher::getInstance();
    whileAwake(game, PopManager::POPUP_CONTAINER, {this, onOpened});
    whileAwake(game, PopManager::POPBACK_CONTAINER, {this, onClosed});
    whileAwake(MinorDispatcher::getInstance(), SceneEvent::COPY_OPEN, {this, onCopyOpen});
    // This count comes back through the next listener: the model sends GUILD_TRIGGER_ENDnCOPY with
    // the row that has become due, and that row is launched.
    whileAwake(game, MGEvents::GUIDE_TRIGGER_EndACopy, {&model, &NewerGuideModel::IncrPassedCopy});
    whileAwake(game, MGEvents::GUIDE_TRIGGER_ENDnCOPY,
               {this, [this](Event& event) { launch(*event.data.get<const GuideConfigVo*>()); }});
    whileAwake(game, MGEvents::GUIDE_TRIGGER_GUIDE_ENTER_COPY, {this, &NewerGuideController::onEnterCopy});
}

// The handler is copied into the listener, and both conditions are tested when the event comes,
// not when the listener is added. So nothing needs to be removed at a logout or added again at a
// login.
void NewerGuideController::whileAwake(EventDispatcher& sender, std::string_view name, const EventHandler& handler) {
    sender.addEventListener(name, {this, [this, handler](Event& event) {
                                       if (loggedIn && !model.IsNewGuideFinished())
                                           handler(event);
                                   }});
}

// The steps go without ending, so their rows come again.
void NewerGuideController::sleep() {
    loggedIn = holdsRun = false;
    resumeCheck.stop();
    for (const Ref<SingleGuide>& step : std::exchange(running, {}))
        step->Dispose();
}

// The pause must come before the launch. A row without an end finishes inside launchIfDue, and
// release starts the check that resumes the run only if holdsRun is already set.
void NewerGuideController::onEnterCopy() {
    const GuideConfigVo* row = model.GetNext_TrgedByEnterCopy();
    if (row) {
        holdsRun = true;
        StepHandOut::getInstance().pause();
    }
    launchIfDue(row, "4没有触发引导。");
}

// While a step still shows, its own end brings the next check.
void NewerGuideController::resumeRun() {
    if (!LayerMgr::GuideLayer->children().empty())
        return;
    // The flag falls only when the run really goes on. As long as the layer is occupied it stays
    // set, so the next release starts the check again.
    holdsRun = false;
    StepHandOut::getInstance().start();
}

void NewerGuideController::launchIfDue(const GuideConfigVo* row, std::string_view otherwise) {
    row ? launch(*row) : SLOG::DEBUG(otherwise);
}

void NewerGuideController::launchFollower(const GuideConfigVo* row) {
    if (row)
        SLOG::DEBUG("触发了跟随引导");
    launchIfDue(row, "没有跟随引导被 触发");
}

// The step is stored and its listeners are added before Start, because Start announces the
// beginning and may announce the end before it returns. The local reference keeps the step alive
// if release drops it meanwhile. The listeners take a plain pointer, so that the step does not
// hold itself.
void NewerGuideController::launch(const GuideConfigVo& row) {
    const auto step = make<SingleGuide>(row);
    running.push_back(step);
    step->addEventListener(SingleGuide::EVENT_STARTED, {this, [this, &row] { onStarted(row); }});
    step->addEventListener(SingleGuide::EVENT_ENDED, {this, [this, ended = step.get()] { onEnded(*ended); }});
    step->addEventListener(SingleGuide::EVENT_STUCK, {this, [this, stuck = step.get()] { onStuck(*stuck); }});
    step->Start();
}

// The follower is launched from inside the first step's Start, so both can be on screen together.
void NewerGuideController::onStarted(const GuideConfigVo& row) {
    SLOG::DEBUG("引导开始。ID:" + std::to_string(row.id));
    launchFollower(model.GetNext_TrgedByBegin(row.id));
}

// row refers to the table and not to the step, so it can still be used after release has let the
// step go. The follower is looked for last, since a row that this end has just woken may be the
// one that follows.
void NewerGuideController::onEnded(const SingleGuide& step) {
    const GuideConfigVo& row = step.Data;
    SLOG::DEBUG("上个引导完成了");
    release(step);
    // The dead come first: an id that stands in both lists stays dead, because ChgGuideStat does
    // not wake a dead row.
    model.ChgGuideStat(row.InvalidWho, GuideStatVo::GUIDE_STAT_DEAD);
    model.ChgGuideStat(row.ValidWho, GuideStatVo::GUIDE_STAT_AWAKE);
    SLOG::DEBUG("引导结束。ID:" + std::to_string(row.id) + "开放引导：" + listed(row.ValidWho) +
                "关闭引导。ID:" + listed(row.InvalidWho));
    launchFollower(model.GetNext_TrgedByEnd(row.id));
}

// Something lies over the target, or the target is not what the row takes it for: the mask would lock the player in.
// The step goes without ending, so its lesson comes again.
void NewerGuideController::onStuck(SingleGuide& step) {
    // Dispose goes before release, which may drop the last reference to the step.
    step.Dispose();
    release(step);
}

// onEnded launches the follower after this call. The delay gives it time to fill the guide layer,
// and resumeRun then finds the layer occupied and leaves the run paused.
void NewerGuideController::release(const SingleGuide& step) {
    std::erase_if(running, [&](const Ref<SingleGuide>& held) { return held.get() == &step; });
    if (holdsRun)
        resumeCheck.start(resumeDelay, {this, &NewerGuideController::resumeRun});
}
