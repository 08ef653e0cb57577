// The hero bag: heroes, fragments and other items under three tabs, over the main screen.
// `YLCailiaoCtrl` keeps it from its first use on.
#pragma once

#include "ui/windows/PopWindow.h"

class BagPage;

class YLBagMainView : public PopWindow {
private:
    struct Tab {
        int number;
        std::string_view label, picture;
        Ref<BagPage> page;
    };

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

    void showTab(int number);

    std::vector<Tab> tabs;
};
