// The home page: the task line, the icons of what is going on, the feature buttons and the teams. Nearly all of it
// leads elsewhere by a notification. Its controller keeps it for the whole run; it listens and pulses while active.
#pragma once

#include "home/mainpage/ActivityTicker.h"
#include "home/mainpage/BlinkCycle.h"
#include "pages/ContentView.h"
#include "ui/mvc/ForRole.h"

class EffectMovie;
class MainBtnList;
class MainMate1;
class MainMate2;
struct FeatureRow;

class MainpageView : public ContentView {
public:
    void setTitleBoxVisble();                         // until it is tapped
    void setNewTip(std::string_view type, bool show); // a type without a dot is ignored
    void updateOther();

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override { updateOther(); }

private:
    void bindTaps();
    void buildStrips();
    void buildEarEffect();

    void reevaluate();
    void updateIcons();
    void updateLevelRewardHint();
    void updateTeams();
    void updateFightPoint();
    void updatePreset();
    void showTitleBox(bool shown);
    void onTitleBoxTap();
    void checkMoreButtons();
    void pulse();

    std::vector<const FeatureRow*> rows;
    Ref<MainBtnList> grid;
    Ref<MainMate1> team;
    Ref<MainMate2> mates;
    Ref<EffectMovie> ears;
    std::optional<ActivityTicker> ticker;
    Control<DisplayObject> welfareBox, mysteryShop, diamondRanking, moreHint;

    BlinkCycle blink;
    bool hasNewsFurtherDown = false;
    ForRole<bool> hasNewTitle;
};
