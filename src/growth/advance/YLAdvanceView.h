// The advance screen: an elite hero, its eight slots, and the buttons that spin them. `YLAdvanceCtrl` holds it.
// From a run's request to its end the screen stands still, since the hero's new records come before the reels turn.
#pragma once

#include "engine/loop/Timer.h"
#include "growth/advance/AdvancePreview.h"
#include "net/Asked.h"
#include "pages/ContentView.h"
#include "ui/windows/WindowSlot.h"

class EmblemMerList;
class YLAdvanceInfoView;
class YLAdvanceItem;

class YLAdvanceView : public ContentView {
public:
    YLAdvanceView();

private:
    struct Run {
        int mercId = 0, oldAdvanLv = 0;
        int spinning = 0; // reels
    };

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void onActive() override;
    void onDeactive() override;

    void choose(const MercBaseInfo& hero);
    void showHero();
    void showPrices();
    void updateButtons();

    void press(int times);
    void send(int times);
    void spinReels();
    void onReelStopped();
    bool hasGainedTier() const;
    void showOutcome();
    void endRun();

    Ref<EmblemMerList> heroes;
    AdvancePreview preview;
    std::vector<Ref<YLAdvanceItem>> slots;
    CentredLine onePrice, tenPrice;
    WindowSlot<YLAdvanceInfoView> help;
    std::optional<Run> run;
    Asked targets;
    Timer celebration;
};
