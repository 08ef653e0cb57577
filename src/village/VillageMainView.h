// The village window: a header of figures, four pages side by side, and the tabs that slide from one to another.
// Its controller holds it.
#pragma once

#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"

class VillageBuildView;
class VillageComboView;
class VillageDunView;
class VillageToolView;

class VillageMainView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;
    void askServer() override;
    void onClose() override;
    void onLogout() override { rest(); }

private:
    using VillageMainList = SimpleList<Ref<DisplayObject>>;

    void buildPager();
    void slideTo(int index);
    void onPageReached();
    void showTabs();
    void showHeader();
    void showBadge(std::string_view ground, std::string_view label, int count);
    void onFrame();
    void onSecond();
    void rest();

    Ref<VillageMainList> pager;
    Ref<VillageBuildView> town;
    Ref<VillageDunView> dungeons;
    Ref<VillageToolView> tools;
    Ref<VillageComboView> catalogue;
    int page = 0;
};
