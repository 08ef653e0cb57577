// An active combo in a line-up's list, framed while it is `YLMateMgr::_curCombo`. Its name is "combo" and the row's id.
#pragma once

#include "ui/lists/ItemCell.h"

struct MercComboVo;

class YLMateBtn : public ItemCell<const MercComboVo*> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_mate_btn.ui";

    YLMateBtn() : ItemCell(LAYOUT) {}

private:
    void showItem(const MercComboVo* const& combo) override;
};
