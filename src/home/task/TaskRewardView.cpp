/*
 * Lists the rewards of one task as a row of icons. `updateTaskId` stores the id and asks for a
 * refresh; `fill` then reads the task's row, turns it into icon entries and hands them to
 * `updateGoods`.
 */
#include "home/task/TaskRewardView.h"

#include "home/task/TaskManager.h"
#include "items/cards/IconBar.h"
#include "ui/view/centring.h"

namespace {

// No notification opens it. The key only lets the main screen stay up, where the player sees the amounts rise.
constexpr int windowKey = 1701;
constexpr int okText = 1410;
constexpr int goldItem = 530, crystalItem = 531, diamondItem = 532, energyItem = 533;

std::vector<IconEntry> rewardsOf(const TaskVo& task) {
    std::vector<IconEntry> goods{
        {goldItem, task.gold}, {crystalItem, task.shuijing}, {diamondItem, task.zuanshi}, {energyItem, task.tili}};
    // Currencies that the task does not pay get no icon: 100 gold, 0 crystals, 5 diamonds and 0
    // energy leave two entries, 530 with 100 and 532 with 5.
    std::erase_if(goods, [](const IconEntry& entry) { return entry.num <= 0; });
    return goods;
}

} // namespace

void TaskRewardView::init() {
    PopWindow::init();
    setUp({.key = windowKey,
           .layout = "task/task_reward.ui",
           .style = PopManager::WIN_TYPE_CUSTOM,
           .closeButton = "_N_btn_close_1",
           .closeText = okText});
}

void TaskRewardView::onInitView() {
    iconBar = container("_N_empty_goods")->add<IconBar>();
}

void TaskRewardView::updateTaskId(int id) {
    taskId = id;
    refresh();
}

void TaskRewardView::fill() {
    const TaskVo* task = TaskManager::getInstance().getTaskVo(taskId);
    // An id without a row gives an empty list, which replaces the icons of the task before.
    updateGoods(task ? rewardsOf(*task) : std::vector<IconEntry>{});
}

void TaskRewardView::updateGoods(const std::vector<IconEntry>& goods) {
    // The mediator sets the id before it opens the window, so this can run before the layout
    // exists; the id stays stored for a later `fill`.
    if (!iconBar)
        return;
    iconBar->showIcons(goods);
    // Follows `showIcons`, because the width of the row depends on the icons in it.
    iconBar->setX(centredIn(0, iconBar->rowWidth()));
}
