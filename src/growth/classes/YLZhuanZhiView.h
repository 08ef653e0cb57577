// The class-change page: the player's own hero and the five classes of its grade. `YLZhuanZhiCtrl` holds it.
#pragma once

#include "engine/loop/Timer.h"
#include "pages/ContentView.h"

class YLMercView;

class YLZhuanZhiView : public ContentView {
public:
    void onActive() override;

private:
    static constexpr int noSlot = -1;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    void showZhuanZhi();
    void showClasses(const std::vector<int>& classes);
    void choose(int slot);

    // The steps of a change.
    void playChange();
    void revealChange();

    int chosenSlot = noSlot;
    Ref<YLMercView> before, after;
    Timer nextStep;
};
