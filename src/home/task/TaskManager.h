// The player's tasks as the server last told them, and the task table. One for the run; every change is announced by a
// name of TaskEvent.h. The server's commands need no row, so any id is accepted.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "core/tables/Table.h"
#include "home/task/TaskVo.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <set>

struct SCMD1703;

class TaskManager : public Model<TaskManager> {
public:
    TaskManager();

    struct Received {
        int taskId = 0;
        int nowCount = 0;
    };

    const TaskVo* getTaskVo(int taskId) const { return table->GetItem(taskId); } // null without a row
    bool isFinished(const TaskVo& task) const { return GetNowCount(task.id) >= task.count; }
    const std::map<int, Received>& getAllRec() const { return received; }
    const std::set<int>& getAllCan() const { return available; }

    int GetNowCount(int taskId) const; // 0 until the server has named one
    void SetNowCount(int taskId, int value) { progress[taskId] = value; }

    bool finishAll() const { return finishAll_; } // the server has no task left
    void setFinishAll(bool value);                // only true is announced

    void initTask(const SCMD1703& state); // adds to what is there
    void recRecturn(int taskId);          // a task was received
    void submitReturn(int taskId);        // a task was paid out
    void addCanTask(int taskId);
    void updateTask(int taskId, int nowCount); // dropped unless the task is received

private:
    Table<ConfigDictionary<TaskVo>> table;
    ForLogin<std::map<int, Received>> received;
    ForLogin<std::set<int>> available;
    ForLogin<std::map<int, int>> progress;
    ForLogin<bool> finishAll_;
};
