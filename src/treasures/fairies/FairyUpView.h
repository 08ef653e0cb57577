// The page on which a worn fairy is fed with unworn ones. `FairyCtrl` holds it.
// The eater is `EmblemMgr::UPLV_ITEM`, and the food `FairyMgr::_eatItems`.
#pragma once

#include "pages/ContentView.h"
#include "treasures/fairies/FairyGrid.h"
#include "treasures/fairies/WornFairies.h"
#include "treasures/feeding/FeedBlink.h"

class ColorTxt;
class FairyUpItem;

class FairyUpView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using FairyUpList = FairyGrid<FairyUpItem>;

    void showAll();
    void showFairies();
    void showEater(const ItemBase& fairy, std::int64_t fedExp);
    void showExperience(const feedRules::Forecast& forecast);
    void chooseEater(const FairyItem& slot);
    void toggleFood(const ItemRef& fairy);
    void showTouchedFood();
    void chooseCommonFood();

    WornFairies worn;
    Ref<FairyUpList> grid;
    Ref<ColorTxt> experienceLine;
    FeedBlink blink;
    int touchedFood = 0; // the fairy that was touched last, by its world id
};
