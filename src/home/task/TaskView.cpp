#include "home/task/TaskView.h"

#include "core/color/Color.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "engine/display/TouchEvent.h"
#include "engine/text/TextField.h"
#include "home/task/TaskController.h"
#include "home/task/TaskHelp.h"
#include "home/task/TaskManager.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int tasksGate = 15;
constexpr int exploredText = 877, finishedText = 878;

std::string progressText(const TaskVo& task) {
    const TaskManager& tasks = TaskManager::getInstance();
    if (tasks.isFinished(task))
        return LanguageConfig::Get(finishedText);
    const std::string opening = task.targetType == TaskTarget::stage ? LanguageConfig::Get(exploredText) : "(";
    return opening + std::to_string(tasks.GetNowCount(task.id)) + '/' + std::to_string(task.count) + ')';
}

} // namespace

TaskView& TaskView::getInstance() {
    static auto& instance = forever(new TaskView);
    return instance;
}

void TaskView::init(const Ref<TextField>& label, const Ref<DisplayObject>& background) {
    background_ = background;
    background->addTouchListener({this, &TaskView::onTouch});
    label->touchable = false;
    setTxt(label);
}

void TaskView::setTxt(const Ref<TextField>& label) {
    label_ = label;
    draw();
}

void TaskView::updateTask(int taskId) {
    currentId = taskId;
    hidden = false;
    draw();
}

void TaskView::hide() {
    currentId = 0;
    hidden = true;
    draw();
}

void TaskView::draw() {
    const Ref<TextField> label = txt();
    if (!label || background_.expired())
        return;
    label->setVisible(!hidden);
    if (currentId == 0)
        return;
    TaskManager& tasks = TaskManager::getInstance();
    const TaskVo* task = tasks.getTaskVo(currentId);
    label->setText(task ? task->des + progressText(*task) : "");
    label->setColor(task && tasks.isFinished(*task) ? Color::COLOR_GREEN : Color::COLOR_WHITE);
}

void TaskView::onTouch(TouchEvent& event) {
    if (!TouchEventCheck::isRelease(event) || !EntryMgr::getInstance().checkOpenAndShowTip(tasksGate))
        return;
    TaskManager& tasks = TaskManager::getInstance();
    const TaskVo* task = currentId == 0 ? nullptr : tasks.getTaskVo(currentId);
    if (!task)
        return;
    if (tasks.isFinished(*task))
        TaskController::getInstance().send1701(task->id);
    else
        TaskHelp::gotoTarget(*task);
}
