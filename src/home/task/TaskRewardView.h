// The pop-up that lists what a task has paid, by its row: the currencies themselves follow the server's pushes.
// The task mediator makes it and opens it anew for every payout.
#pragma once

#include "items/cards/IconEntry.h"
#include "ui/windows/PopWindow.h"

class IconBar;

class TaskRewardView : public PopWindow {
public:
    void updateTaskId(int id); // an id without a row shows no rewards
    void updateGoods(const std::vector<IconEntry>& goods);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    int taskId = 0;
    Ref<IconBar> iconBar; // null until the layout is built
};
