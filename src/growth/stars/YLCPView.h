// The star-up page: a hero, what it would become, and the materials. `YLCPCtrl` holds it.
#pragma once

#include "growth/Standstill.h"
#include "growth/stars/MaterialSlot.h"
#include "pages/ContentView.h"

class YLMercView;

class YLCPView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

    Standstill still{*this, {320, 232}, {this, &YLCPView::refresh}};

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    void onChanged();
    void refresh();
    void showResult(const std::optional<StarUp>& step);
    void showLevel(int level, int needed);
    void explainResult() const;
    void onPress();

    // The steps of a success.
    void consume();
    void clearConsumed();
    void announceResult();
    void revealResult();

    int MER_ID = 0; // the hero on the first card
    int _currentId = 0;
    std::optional<StarUp> lastPreview;

    Ref<YLMercView> source, result;
    std::array<MaterialSlot, StarUp::SLOTS> slots;
    Timer nextStep;
};
