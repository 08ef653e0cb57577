// A copy on its area's page: flag, crown, name and search rate. A tap opens its info. The page holds it.
#pragma once

#include "ui/lists/ItemCell.h"

struct CopyVo;

class CopyFlagItem : public ItemCell<const CopyVo*> {
public:
    static constexpr const char* LAYOUT = "copy/copy_flagitem.ui";

    CopyFlagItem() : ItemCell(LAYOUT) {}

    void playOpening();

private:
    void onInitView() override;
    void showItem(const CopyVo* const& copy) override;
    void openInfo();
};
