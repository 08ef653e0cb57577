// The page of the hero exchange: the hero on offer above the three that the player gives for him.
// `YLExchangeConroller` holds it.
#pragma once

#include "core/display/EffectSlot.h"
#include "engine/loop/Timer.h"
#include "pages/ContentView.h"
#include "summon/exchange/exchangeRules.h"

class YLExchangeView : public ContentView {
public:
    enum class News { none, refreshed, received };

    void updateViewInfo(News news); // nothing before the layout is there

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void OnGetFromPool() override { updateViewInfo(News::none); }
    void OnPutIntoPool() override;

    void updateInfo();
    void showSlot(std::string_view slotName, const MercBaseInfo* hero);
    void updateBigHeadInfo(int cfgId);
    void showRefreshPrice();

    void playTrade();
    void playArrival();
    void showReceived();
    void openDetails();

    std::array<EffectSlot, exchangeRules::heroesPerTrade> departures;
    EffectSlot arrival, renewal;
    Timer arrivalBegins, arrivalEnds;
    bool tradeMayBeLost = false; // with the link: its heroes would leave without an effect
};
