// The hero hall's entrance: alone or in a pair, with the runs left of each.
#pragma once

#include "pages/ContentView.h"

class YingLingDianEntranceView : public ContentView {
public:
    void onActive() override { showRunsLeft(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showRunsLeft();
};
