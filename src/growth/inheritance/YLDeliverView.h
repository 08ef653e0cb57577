// The inheritance page: a row of heirs, a row of givers, the parts to pass and their price. `YLDeliverCtrl` holds it.
#pragma once

#include "growth/CentredLine.h"
#include "growth/inheritance/inheritanceRules.h"
#include "pages/ContentView.h"

class YLDeliverList;

class YLDeliverView : public ContentView {
public:
    void onActive() override;

    void playPassage(int heirId, int giverId);

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    Ref<YLDeliverList> makeRow(std::string_view placeholder, int mode);
    void refresh();
    void showPlan();
    void showPrice(const InheritancePlan& plan);

    void pick(int mode, int mercId);
    void flipPart(std::size_t part);
    void flipAutoBuy();

    std::vector<int> listed; // the rows' heroes; new ones join when the page is shown again
    InheritedParts ticked;
    bool autoBuy = false;

    Ref<YLDeliverList> heirs, givers;
    CentredLine heirLine, giverLine;
};
