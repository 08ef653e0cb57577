/*
 * Listens to the task model's notifications and passes them on to `TaskView` and the reward
 * pop-up. It keeps no task data itself: handlers take the task id from the event, and the views
 * look up the rest. It also answers the request to show a stage, whose event carries the stage's
 * id.
 */
#include "home/task/TaskMediator.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "home/task/TaskEvent.h"
#include "home/task/TaskHelp.h"
#include "home/task/TaskRewardView.h"
#include "home/task/TaskView.h"

TaskMediator::TaskMediator() {
    GameDispatcher::addNotify(TaskEvent::TASK_REC_CHANGE, {this, &TaskMediator::onReceivedChange});
    GameDispatcher::addNotify(TaskEvent::TASK_PRO_CHANGE, {this, &TaskMediator::onProgress});
    GameDispatcher::addNotify(TaskEvent::TASK_FINISH, {this, &TaskMediator::onPaid});
    GameDispatcher::addNotify(TaskEvent::TASK_ALL_FINISH, {this, [] { TaskView::getInstance().hide(); }});
    GameDispatcher::addNotify(MGUIEvent::EVENT_SHOW_STAGE,
                              {this, [](const Event& event) { TaskHelp::gotoCopy(event.data.toInt()); }});
}

void TaskMediator::disposeViewResource() {
    // The handlers go first, since a payout arriving later would reach for the pop-up again
    // through `onPaid`. Only the constructor registers them.
    dropHandlers();
    rewardView.dispose();
}

void TaskMediator::onReceivedChange(Event& event) {
    // The type has to match what `TaskManager` sends with this name. A removal is skipped, because
    // `submitReturn` follows it with `TASK_FINISH`, which leads to `onPaid`.
    const auto& change = event.data.get<TaskChange>();
    if (change.state == TaskChange::State::add)
        TaskView::getInstance().updateTask(change.taskId);
}

void TaskMediator::onProgress(Event& event) {
    TaskView::getInstance().updateTask(event.data.toInt());
}

void TaskMediator::onPaid(Event& event) {
    // The id is set before the opening, so that the pop-up does not come up with the previous
    // task's rewards.
    rewardView->updateTaskId(event.data.toInt());
    rewardView.open();
}
