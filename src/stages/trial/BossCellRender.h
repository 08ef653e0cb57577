// A boss's row, with the buttons that enter and sweep it. Its list holds it.
#pragma once

#include "ui/lists/ItemCell.h"

struct BossConstVo;

class BossCellRender : public ItemCell<const BossConstVo*> {
public:
    static constexpr const char* LAYOUT = "bosstest/bossshilian_item2.ui";

    BossCellRender() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const BossConstVo* const& boss) override;
    void bindButton(std::string_view button, void (*action)(int copyId));
};
