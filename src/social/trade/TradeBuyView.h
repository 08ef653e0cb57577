// The market, which the server narrows by kind and quality or by a name.
#pragma once

#include "social/trade/TradeController.h"
#include "social/trade/TradePage.h"
#include "ui/widgets/FloatingMenu.h"

class HintedInput;

class TradeBuyView : public TradePage {
public:
    TradeBuyView();

    void onActive() override;

private:
    void onInitView() override;
    void askServer() override;
    void bindFilter(FloatingMenu& menu, std::string_view menuName, std::string_view button);
    void select_type();
    void search();
    void narrow(const MarketQuery& wanted);

    FloatingMenu categories, qualities;
    Ref<HintedInput> input;
    MarketQuery query;
};
