// One button of the GM panel; its label says what it does (see gmLabels.h). The panel's grid holds it.
#pragma once

#include "ui/view/BaseView.h"

class GmItem : public BaseView {
public:
    static constexpr std::string_view layoutPath = "gm/gmItem.ui";

    explicit GmItem(std::string label) : label(std::move(label)) {}

protected:
    void init() override;
    void onInitView() override;

private:
    void onTouch(TouchEvent& event);

    std::string label;
};
