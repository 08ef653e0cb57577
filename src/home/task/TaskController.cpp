/*
 * Turns task commands into calls on `TaskManager` and the player's wishes into requests. Taking
 * and claiming only send: the model changes when the answer with the same number arrives, so a
 * request that gets no answer leaves the tasks as they were. Commands 1704 and 1705 have no
 * request here; they report available tasks and progress.
 */
#include "home/task/TaskController.h"

#include "home/task/TaskManager.h"
#include "net/CustomSocket.h"
#include "net/records/tasks.h"

TaskController::TaskController() {
    _Socket.addCmdListener(1700, {this, &TaskController::onReceived});
    _Socket.addCmdListener(1701, {this, &TaskController::onPaid});
    _Socket.addCmdListener(1703, {this, [](const SCMD1703& state) { TaskManager::getInstance().initTask(state); }});
    _Socket.addCmdListener(1704, {this, &TaskController::onAvailable});
    _Socket.addCmdListener(1705, {this, &TaskController::onProgress});
}

void TaskController::init() {
    // The answer comes back under the same number and fills the model through `initTask`.
    send(1703, CCMD1703{});
}

void TaskController::takeTask(int taskId) {
    send(1700, CCMD1700{taskId});
}

void TaskController::claimReward(int taskId) {
    send(1701, CCMD1701{taskId});
}

void TaskController::onReceived(const SCMD1700& task) {
    TaskManager::getInstance().recRecturn(task.a_taskId.value);
}

void TaskController::onPaid(const SCMD1701& task) {
    TaskManager::getInstance().submitReturn(task.a_taskId.value);
}

void TaskController::onAvailable(const SCMD1704& tasks) {
    // One command can name several tasks; each is added and announced by itself, and an empty list
    // does nothing.
    for (const Int16& id : tasks.a_taskArr)
        TaskManager::getInstance().addCanTask(id.value);
}

void TaskController::onProgress(const SCMD1705& tasks) {
    for (const SCMD1705Info& task : tasks.a_taskArr)
        TaskManager::getInstance().updateTask(task.a_taskId.value, task.b_nowCount.value);
}
