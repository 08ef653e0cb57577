// The filter menu of the collection combos: a button for each group of bonuses. Its page holds it.
#pragma once

#include "ui/view/BaseView.h"

class TuJianMenu : public BaseView {
public:
    static constexpr std::string_view LAYOUT = "tujian/choose.ui";

private:
    void init() override;
    void onInitView() override;
};
