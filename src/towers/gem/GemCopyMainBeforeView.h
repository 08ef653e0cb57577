// The gem tower's entry page: where the player stands, and the way to the fight. `GemcopyCtrl` holds it while it shows.
#pragma once

#include "pages/ContentView.h"

class CycleScrollPanel;

class GemCopyMainBeforeView : public ContentView {
public:
    void onActive() override;
    void dispose() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void updateView();

    Ref<CycleScrollPanel> strip;
};
