/*
 * Hands the start-up its task steps; on a reset the task model is disposed first, and the hiding
 * that follows looks up no task, as its id is 0.
 */
#include "home/task/taskSlots.h"

#include "home/startup/startUpSlots.h"
#include "home/task/TaskController.h"
#include "home/task/TaskManager.h"
#include "home/task/TaskMediator.h"
#include "home/task/TaskView.h"

void fillTaskSlots() {
    fillSlot(ControllerSlot::TaskMediator, [] { TaskMediator::getInstance(); });
    fillSlot(ResetSlot::TaskManager, [] {
        TaskManager::getInstance().dispose();
        TaskView::getInstance().hide();
    });
    fillSlot(BatchSlot::Tasks, [] { TaskController::getInstance().init(); });
}
