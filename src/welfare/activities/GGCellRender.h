// One notice on either board, with the count of what can be taken there. A tap anywhere follows it.
#pragma once

#include "ui/lists/ItemCell.h"
#include "welfare/WelfareNoticeVo.h"

class GGCellRender : public ItemCell<const WelfareNoticeVo*> {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_content_item.ui";

    GGCellRender() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const WelfareNoticeVo* const& notice) override;
};
