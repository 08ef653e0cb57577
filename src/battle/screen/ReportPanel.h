// The panel for the battle's report, which can be shown short or tall. Nothing writes into it.
#pragma once

#include "ui/view/BaseView.h"

class ReportPanel : public Owner {
public:
    explicit ReportPanel(const BaseView& screen);

    void toggle() { panel->setVisible(!panel->visible()); }
    void toggleHeight();

private:
    Ref<DisplayObject> panel, arrow, ground;
};
