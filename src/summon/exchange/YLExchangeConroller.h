// The hero exchange's link to the server: it holds the offer, and shows the page once the feature is open.
// The start-up makes it; it lasts for the run.
#pragma once

#include "net/Asked.h"
#include "net/records/heroExchange.h"
#include "pages/PageSlot.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"

#include <optional>

class YLExchangeView;

class YLExchangeConroller : public Controller<YLExchangeConroller> {
public:
    YLExchangeConroller();

    void toFresh(int type); // `CCMD1549::ASK` or `REFRESH`; the server takes the price
    void toExchange(const std::vector<int>& mercIds);
    void dispose() override;

    Asked refresh; // it tells how many free ones are left

    int _currentFreshId = 0;         // the template on offer; none from a trade until the next offer comes
    int _getMerId = 0;               // the template that the last trade brought
    std::optional<int> leftFreeTime; // the refreshes used, whatever the name says; nothing until the server has told

private:
    void openPage();
    void onOffer(const SCMD1549& offer);
    void onTraded(const SCMD1550& trade);
    void showReceived();

    PageSlot<YLExchangeView> page;
    ForRole<bool> _isNowFresh; // by the offer that has just come
    ForRole<int> received;     // the hero of a trade that is still to be shown
};
