// The two panels that tell how far an exploration has come: while it goes, and when it is over. The button of either
// takes what has been earned, which ends the run. `ExplorePanels` holds them.
#pragma once

#include "core/display/EffectSlot.h"
#include "towers/explore/exploreRules.h"
#include "ui/view/ModuleBaseView.h"

class ExploreReport : public ModuleBaseView {
public:
    void updateInfo(); // costs nothing while floor and points stay

protected:
    struct Look {
        std::string_view layout, floorLabel, floorText;
    };

    explicit ExploreReport(const Look& look) : look(look) {}

    void init() override;
    void onInitView() override;

private:
    Look look;
    std::optional<AutoInfo> drawn;
};

class GemCopyAutoIn : public ExploreReport {
public:
    GemCopyAutoIn() : ExploreReport({"copy/copy_autofight_in.ui", "_N_label_rank", "当前探索到:{0}"}) {}

    void PlayEffect(); // unless it plays already
    void OnCircleEffEnd() { effect.stop(); }

private:
    EffectSlot effect;
};

class GemCopyAutoOver : public ExploreReport {
public:
    GemCopyAutoOver() : ExploreReport({"copy/copy_autofight_final.ui", "_N_label_result", "挑战至第{0}失败"}) {}
};
