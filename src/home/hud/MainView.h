// The HUD, the window that stays on screen after the login: the status bar above, the main buttons below and the
// content area between them. The main view's controller owns it. Updates do nothing until its layout has been built.
#pragma once

#include "pages/ContentHost.h"
#include "pages/MainStatusEvent.h"
#include "ui/windows/PopContainer.h"

class ColorTxt;
class MainContent;

class MainView : public PopContainer, public ContentHost {
public:
    MainView();

    void load(); // "complete" may come inside this call, so listen first

    void setContentType(int type, int panelKey = -1) override;
    MainContent& createContentPop();

    void contentNewTip(int type, ButtonMark::Show show);
    void forgetMarks(); // the buttons' marks, and the VIP level with its own

    void updateName(std::string_view roleName);
    void updateTtile();
    void updateLevelExp(int level, double ratio);
    void updatePower(int power, int max);
    void updateEconomy(int gold, int diamond, int crystal);
    void updateVipLev(int lev); // a rise lights the new-level mark
    void setVipNew(bool isNew);

    void dispose() override; // for good; the content area is left whole

protected:
    void init() override;
    void onInitView() override;
    void onLogout() override;

private:
    struct Bar {
        Ref<DisplayObject> fill;
        double fullWidth = 0;

        void show(double share) const;
    };
    // A button may lack any of these.
    struct ButtonSigns {
        Ref<DisplayObject> dot, bubble, chosenPlate;
        Ref<TextField> count;
    };

    void findStatusControls();
    void findMainButtons();
    void bindTouches();
    void showVipDigits(int lev);
    void markChosenButton();

    void onStatusBarTap(const TouchEvent& event);
    void onVipTap();
    void onTexturesBack();

    Ref<MainContent> content;
    Ref<BitmapEx> background;

    // Found once, before the content area joins: its pages have controls of any name.
    Control<TextField> nameLabel, levelLabel, energyLabel, goldLabel, diamondLabel, crystalLabel;
    Control<DisplayObject> vipPlate, vipNewMark;
    Control<Canvas> vipDigit, vipTens, vipUnits;
    Ref<ColorTxt> titles;
    Bar experienceBar, energyBar;
    std::map<int, ButtonSigns> buttons; // by content type

    std::optional<int> shownVipLevel;
};
