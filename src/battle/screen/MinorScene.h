// The copy screen: the one window on which every run and battle is shown. It runs nothing by itself; the run
// controller and the playback drive it through `CopyScreen`, also while it is closed.
#pragma once

#include "battle/run/CopyScreen.h"
#include "ui/windows/Eclipse.h"
#include "ui/windows/PopWindow.h"

class MinorScene : public PopWindow, public CopyScreen {
public:
    static MinorScene& getInstance();

    MinorScene();
    ~MinorScene() override;

    Field& field() override;
    Items& items() override;
    Fight& fight() override;

    void requestMap() override;
    void clearCopy() override;

    bool isShown() const override { return isWanted(); }
    void setShown(bool shown) override { setIsPop(shown); }
    void setType(int type) override;
    void updateTxt(int explorationRate) override;
    void updateWeather(int weather) override;
    void updateEnemyName() override;

protected:
    void init() override;

private:
    void onInitView() override;
    void onClose() override;
    void initMap();
    void onMapLoaded();
    void onExplorationChanged();

    struct Parts;
    Parts& built() const; // throws before the layout has come

    Eclipse eclipse{*this}; // the main screen stays open beneath
    std::unique_ptr<Parts> parts;
    int copyType = 0;
    bool mapWanted = false; // while the layout is still to come
};
