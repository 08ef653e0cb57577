// The hero exchange's link to the server: it holds the offer, and shows the page once the feature is open.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/records/heroExchange.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/mvc/Told.h"

class YLExchangeView;

class YLExchangeConroller : public Controller<YLExchangeConroller> {
public:
    static constexpr std::string_view REFRESHES_CHANGE = "YL_EXCHANGE_REFRESHES_CHANGE";

    YLExchangeConroller();

    void refresh(); // the server takes the price
    void toExchange(const std::vector<int>& mercIds);

    ForLogin<int> _currentFreshId; // the template on offer; none from a trade until the next offer comes
    ForLogin<int> _getMerId;       // the template that the last trade brought

    Told<int> leftFreeTime{REFRESHES_CHANGE, 1549, CCMD1549{CCMD1549::ASK}}; // those used, whatever the name says

private:
    void openPage();
    void onOffer(const SCMD1549& offer);
    void onTraded(const SCMD1550& trade);
    void showReceived();

    PageSlot<YLExchangeView> page;
    ForRole<bool> _isNowFresh; // by the offer that has just come
    ForRole<int> received;     // the hero of a trade that is still to be shown
};
