// Speaks with the server about tasks, and hands what it says to the task model. One for the run; it listens from its
// first use on, which is the start-up batch that calls `init`.
#pragma once

#include "ui/mvc/MGController.h"

struct SCMD1700;
struct SCMD1701;
struct SCMD1704;
struct SCMD1705;

class TaskController : public Controller<TaskController> {
public:
    TaskController();

    void init() override;         // asks for the player's tasks
    void takeTask(int taskId);    // an available one
    void claimReward(int taskId); // of a finished one

private:
    void onReceived(const SCMD1700& task);
    void onPaid(const SCMD1701& task);
    void onAvailable(const SCMD1704& tasks);
    void onProgress(const SCMD1705& tasks);
};
