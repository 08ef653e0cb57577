// One feature's button: its picture, a lock that bursts when the player first sees the feature open, and a red dot.
// A cell of the home page's grid. It counts its dot again on request, whether the page is on show or not.
#pragma once

#include "engine/loop/Timer.h"
#include "home/mainpage/buttons/featureRows.h"
#include "ui/view/ModuleBaseView.h"

class CustomButton;

class MainBtn : public ModuleBaseView {
public:
    static constexpr std::string_view layoutFile = "main/mainpage_btn.ui";

    explicit MainBtn(const FeatureRow& row) : row(&row) {}

    void setInfo(const FeatureRow& shown);
    bool isNew() const { return dot && dot->visible(); }

protected:
    void init() override;
    void onInitView() override;

private:
    void updateDot();
    void updateLock();
    void playOpening();
    void onTouch(TouchEvent& event);
    void openFeature();

    const FeatureRow* row;
    Control<CustomButton> button;
    Control<BitmapEx> lock;
    Control<DisplayObject> dot;
    Timer opening, tapped;
};
