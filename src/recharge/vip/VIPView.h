// The VIP screen: the player's level and progress, a page of privileges for each level from there on, and the gift
// packs that are still on sale.
#pragma once

#include "ui/windows/PopWindow.h"

class PackStrip;

class VIPView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;
    void askServer() override;

private:
    void turnPage(int step);
    void choosePack(int level);
    void openContent(int index) const;
    void openStorefront();

    void showProgress();
    void showPage();
    void showArrow(const std::string& side, bool shown, int level);
    void showStrip();
    void showPack();

    Ref<PackStrip> strip;
    double barWidth = 0;
    int pageLevel = 1;
    int packLevel = 0; // the chosen pack's; 0 for none
};
