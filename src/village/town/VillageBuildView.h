// The town grid, the village window's first page: twelve plots, the lines between those that form combos, and a strip
// of those combos, which take turns to be marked. It keeps still while a finger holds a building.
#pragma once

#include "core/color/ColorTxt.h"
#include "ui/lists/SimpleList.h"
#include "village/town/PlotDrag.h"
#include "village/town/VillageBuildComboItem.h"

class VillageBuildView : public ModuleBaseView {
public:
    void updateInfo();   // the teams, the plots and the strip
    void updateTimers(); // only while one is on show
    void updateEffect(); // the lines and the marked plots
    void updateFrame();
    void hideAllEffect();
    void breakOffDrag();

protected:
    void init() override;
    void onInitView() override;

private:
    using VillageBuildComboList = SimpleList<int, VillageBuildComboItem>;

    // Two plots side by side, or one above the other.
    struct Line {
        int first, second;
        Ref<VillageBuildingEffect> effect;
    };

    void buildPlots();
    void buildLines();
    void showTeams();
    void showStrip();
    void markCombo(int index, int forFrames);

    PlotDrag::Plots plots;
    std::vector<Line> lines;
    std::unique_ptr<PlotDrag> drag; // null until the layout is there
    Ref<VillageBuildComboList> strip;
    Ref<ColorTxt> teamLine;
    std::vector<TextSegment> teamText;
    int framesUntilNextMark = 0;
    bool countsDown = false;
};
