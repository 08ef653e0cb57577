// The magic crystal's page: the price, the prize counting up under a shower of diamonds, and a ticker of other
// winners, whom the page makes up. `MagicCrystalCtrl` holds it.
#pragma once

#include "core/display/EffectSlot.h"
#include "pages/ContentView.h"

class DropEffect;

class MJView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showPrice();
    void showWon(int text, int amount);
    void showWinner();
    void draw();
    void onFrame();
    void endShow();
    bool isRunning() const { return !shower.empty(); }

    int price = 0, shownAmount = 0; // of the running draw
    std::vector<Ref<DropEffect>> shower;
    EffectSlot glow;
};
