/*
 * Draws the current task on the page's label and answers taps on the background. Its state is one
 * task id, 0 meaning none, with weak references to the label and two marks. setTxt, updateTask and
 * hide change that state and end in draw, which works everything out afresh. A tap looks the task
 * up again before it claims the reward or leads to the target.
 */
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
    // The closing bracket is added for both kinds, so the stage wording has to bring its own
    // opening one; other tasks read like (3/10).
    const std::string opening = task.targetType == TaskTarget::stage ? LanguageConfig::Get(exploredText) : "(";
    return opening + std::to_string(tasks.GetNowCount(task.id)) + '/' + std::to_string(task.count) + ')';
}

} // namespace

TaskView& TaskView::getInstance() {
    static auto& instance = forever(new TaskView);
    return instance;
}

void TaskView::init(const Ref<TextField>& label, const Ref<DisplayObject>& background, const Marks& marks) {
    background->addTouchListener({this, &TaskView::onTouch});
    label->touchable = false;
    for (const Ref<DisplayObject>& mark : {marks.go, marks.claim})
        if (mark)
            mark->touchable = false;
    // The marks are stored before setTxt, because that draws at once and sets their visibility.
    goMark = marks.go;
    claimMark = marks.claim;
    setTxt(label);
}

void TaskView::setTxt(const Ref<TextField>& label) {
    label_ = label;
    draw();
}

void TaskView::updateTask(int taskId) {
    currentId = taskId;
    draw();
}

void TaskView::hide() {
    updateTask(0);
}

const TaskVo* TaskView::current() const {
    return currentId == 0 ? nullptr : TaskManager::getInstance().getTaskVo(currentId);
}

void TaskView::draw() {
    const Ref<TextField> label = txt();
    if (!label)
        return;
    const TaskVo* task = current();
    const bool isFinished = task && TaskManager::getInstance().isFinished(*task);
    // Visibility goes by the id, the text by the row: an id without a row leaves an empty label
    // and hides both marks.
    label->setVisible(currentId != 0);
    label->setText(task ? task->des + progressText(*task) : "");
    label->setColor(isFinished ? Color::COLOR_GREEN : Color::COLOR_WHITE);
    if (const Ref<DisplayObject> mark = goMark.lock())
        mark->setVisible(task && !isFinished);
    if (const Ref<DisplayObject> mark = claimMark.lock())
        mark->setVisible(isFinished);
}

void TaskView::onTouch(TouchEvent& event) {
    // The release is tested first, so other touch phases never bring up the gate's tip.
    if (!TouchEventCheck::isRelease(event) || !EntryMgr::getInstance().checkOpenAndShowTip(tasksGate))
        return;
    const TaskVo* task = current();
    if (!task)
        return;
    if (TaskManager::getInstance().isFinished(*task))
        TaskController::getInstance().claimReward(task->id);
    else
        TaskHelp::gotoTarget(*task);
}
