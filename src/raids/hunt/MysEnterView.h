// The page on which a treasure map is spent. It gives way to the boss room as soon as a hunt is on. `MysCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class MysEnterView : public ContentView {
public:
    void onActive() override { showMapCounts(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void showMapCounts();
};
