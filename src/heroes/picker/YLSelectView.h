// The hero picker: the candidates of `YLSelectManager`'s current mode, a sort menu and a line about the choice.
// `YLSelectCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/widgets/FloatingMenu.h"

class ColorTxt;
class YLSelectList;
struct MercBaseInfo;

class YLSelectView : public ContentView {
private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    void showMode();
    void buildMenu();
    void showList();
    void showSummary(int mode);

    void onShowRequested();
    void onHeroesChanged();
    void onHeroTapped(const MercBaseInfo& hero);
    void onSortButton();
    void onSortChosen(Event& event);

    Ref<YLSelectList> list;
    Ref<ColorTxt> summary;
    FloatingMenu sortMenu;
};
