#include "home/task/TaskRewardView.h"

#include "core/assets/ColorImageMgr.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/Image.h"
#include "home/task/TaskManager.h"
#include "items/cards/IconBar.h"
#include "tips/tipDisplay.h"
#include "ui/view/centring.h"

namespace {

// No notification opens it. The key only lets the main screen stay up, where the player sees the amounts rise.
constexpr int windowKey = 1701;
constexpr int closeText = 1410;
constexpr int goldItem = 530, crystalItem = 531, diamondItem = 532, energyItem = 533;

std::vector<IconEntry> rewardsOf(const TaskVo& task) {
    std::vector<IconEntry> goods{
        {goldItem, task.gold}, {crystalItem, task.shuijing}, {diamondItem, task.zuanshi}, {energyItem, task.tili}};
    std::erase_if(goods, [](const IconEntry& entry) { return entry.num <= 0; });
    return goods;
}

} // namespace

void TaskRewardView::init() {
    PopContainer::init();
    setKey(windowKey);
    PopManager::getInstance().registerChildPopcon(PopKey::MAINVIEW, key());
    setUiRPath("task/task_reward.ui");
}

void TaskRewardView::onInitView() {
    addChildAt(makeVeil(ColorImageMgr::ALPHA_BLACK_88), 0);
    iconBar = container("_N_empty_goods")->add<IconBar>();
    setText("_N_btn_close_1", LanguageConfig::Get(closeText));
    bindTouchEvent("_N_btn_close_1", {this, [this] { setIsPop(false); }});
    updateTaskId(taskId);
}

void TaskRewardView::updateTaskId(int id) {
    taskId = id;
    if (!iconBar)
        return;
    const TaskVo* task = TaskManager::getInstance().getTaskVo(id);
    updateGoods(task ? rewardsOf(*task) : std::vector<IconEntry>{});
}

void TaskRewardView::updateGoods(const std::vector<IconEntry>& goods) {
    if (!iconBar)
        return;
    iconBar->showIcons(goods);
    iconBar->setX(centredIn(0, iconBar->rowWidth()));
}
