// The two pages of the overseas payment that are a list to choose from.
#pragma once

#include "pages/ContentView.h"

class ChoiceList;

// The payment platforms; it stands in the storefront's place.
class PDovrelRechargeView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
};

// The ways to pay the chosen billing price.
class BillingPayMethodView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    Ref<ChoiceList> list;
};
