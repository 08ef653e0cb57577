/*
 * Keeps which tasks are available, which are received and how far they have got, and announces
 * changes on `GameDispatcher`. A task is listed by `addCanTask`, moved to the received ones by
 * `recRecturn`, counted by `updateTask` and removed by `submitReturn`. The state changes before
 * the matching notification goes out, so a handler that reads the model finds the new state.
 */
#include "home/task/TaskManager.h"

#include "core/config/ConfigManager.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/ConfigProcessor.h"
#include "engine/base/findIn.h"
#include "home/task/TaskEvent.h"
#include "net/records/tasks.h"

using State = TaskChange::State;

TaskManager::TaskManager()
    : table([] {
          return ConfigProcessor::InitConfig<TaskVo>(std::string(ConfigManager::CONFIG_INIT_BIN_PATH) + "task.cfg");
      }) {}

int TaskManager::GetNowCount(int taskId) const {
    const int* count = findIn(progress, taskId);
    return count ? *count : 0;
}

void TaskManager::setFinishAll(bool value) {
    finishAll_ = value;
    if (value)
        GameDispatcher::sendNotify(TaskEvent::TASK_ALL_FINISH);
}

void TaskManager::initTask(const SCMD1703& state) {
    // Both lists empty means that nothing is left to do; otherwise the flag is not touched.
    if (state.a_received.empty() && state.b_can.empty())
        return setFinishAll(true);
    for (const SCMD1703Recd& task : state.a_received) {
        const int id = task.a_taskId.value;
        // The count is held twice: `isFinished` reads `progress`, while `getAllRec` gives out the
        // record. If the row asks for 5, a count of 5 is finished and 4 is not.
        SetNowCount(id, task.b_nowCount.value);
        received[id] = {id, task.b_nowCount.value};
        GameDispatcher::sendNotify(TaskEvent::TASK_REC_CHANGE, TaskChange{State::add, id});
    }
    for (const SCMD1703Can& task : state.b_can)
        addCanTask(task.a_taskId.value);
}

void TaskManager::recRecturn(int taskId) {
    received[taskId] = {taskId, 0};
    available.erase(taskId);
    GameDispatcher::sendNotify(TaskEvent::TASK_REC_CHANGE, TaskChange{State::add, taskId});
    GameDispatcher::sendNotify(TaskEvent::TASK_CAN_CHANGE, TaskChange{State::remove, taskId});
}

void TaskManager::submitReturn(int taskId) {
    received.erase(taskId);
    // The removal is announced before the payout, and both carry the same task id.
    GameDispatcher::sendNotify(TaskEvent::TASK_REC_CHANGE, TaskChange{State::remove, taskId});
    GameDispatcher::sendNotify(TaskEvent::TASK_FINISH, taskId);
}

void TaskManager::addCanTask(int taskId) {
    // The set ignores an id that it already holds, but the announcement is sent again.
    available.insert(taskId);
    GameDispatcher::sendNotify(TaskEvent::TASK_CAN_CHANGE, TaskChange{State::add, taskId});
}

void TaskManager::updateTask(int taskId, int nowCount) {
    Received* task = findIn(received, taskId);
    // Leaves before either count is touched, so progress for a task that is not received changes
    // nothing and is not announced.
    if (!task)
        return;
    task->nowCount = nowCount;
    SetNowCount(taskId, nowCount);
    GameDispatcher::sendNotify(TaskEvent::TASK_PRO_CHANGE, taskId);
}
