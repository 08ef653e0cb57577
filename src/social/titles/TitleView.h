// The window of the titles: the player's own with their bonuses, and the holders of all.
#pragma once

#include "social/titles/TitleItem.h"
#include "social/titles/TitleItemBig.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"

class ColorTxt;

class TitleView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;
    void askServer() override;
    void onLogout() override;

private:
    void showOwnTitles();
    void showHolders();
    void onHolderTap(const SCMD4803Info& holder);
    void showCard(bool shown); // in the list's place

    Ref<ColorTxt> titles, bonuses;
    Ref<QVList<SCMD4803Info, TitleItem>> list;
    Ref<TitleItemBig> card;
};
