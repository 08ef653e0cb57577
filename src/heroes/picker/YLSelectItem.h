// A hero's row in the picker. A tap on its portrait opens the hero's details.
#pragma once

#include "heroes/roster/MercBaseInfo.h"
#include "ui/lists/ItemCell.h"
#include "ui/view/GradeFrame.h"

struct MercInitCfgVo;
struct SCMD1501Info;

class YLSelectItem : public ItemCell<MercBaseInfo> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_select_item.ui";

    YLSelectItem() : ItemCell(LAYOUT) {}

    bool isPortraitTouched(const TouchEvent& event) const;

private:
    void onInitView() override;
    void showItem(const MercBaseInfo& hero) override;
    void showTemplate(const MercInitCfgVo& kind);
    void showValues(const SCMD1501Info* values);
    void showStanding(const MercBaseInfo& hero);
    void showLoan(int mercId);
    void openDetails();

    GradeFrame portrait;
};
