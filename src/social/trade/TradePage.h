// What the two pages of the trading post share: listings under four headings that sort them. A tap on one opens it.
#pragma once

#include "pages/ContentView.h"
#include "social/trade/TradeItem.h"
#include "ui/virtual/QVList.h"

class TradePage : public ContentView {
protected:
    struct Kind {
        std::string_view layout;
        QVLayout rows;
        ForRole<TradeManager::Listings> TradeManager::*listings;
        std::string_view changeNotification;
        int firstSortCode;
    };

    explicit TradePage(const Kind& kind) : sort(kind.firstSortCode), kind(kind) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override; // an override calls this first

    virtual void refresh();
    int shownCount() const { return list->DataProvider()->length(); }

    int sort;
    Ref<QVList<TradeInfo, TradeItem>> list;

private:
    void onListings();

    Kind kind;
};
