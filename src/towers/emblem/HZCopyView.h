// The emblem tower's page: the present floor on its strip, the price of a reset, the champion, and over all that the
// panels of the auto-explore. `EmblemTowerCtrl` holds it while it shows.
#pragma once

#include "pages/ContentView.h"

class CycleScrollPanel;
class ExplorePanels;
struct HZCopyVo;

class HZCopyView : public ContentView {
public:
    void updateView();

    void onActive() override;
    void OnPutIntoPool() override;
    void dispose() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void bindButtons();
    void showReset(const HZCopyVo& floor);
    void showChampion();

    Ref<CycleScrollPanel> strip;
    Ref<ExplorePanels> explore;
};
