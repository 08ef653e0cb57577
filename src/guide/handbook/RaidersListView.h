// Any of the game guide's list pages: it is the one of `raidersPages` that has its key. RaidersCtrl holds it.
#pragma once

#include "pages/ContentView.h"

class RaidersListView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    class List;
    Ref<List> list;
};
