// The mystery shop's one new offer, at the foot of the result window, which holds it. It takes itself off when the
// offer is bought, dismissed or over.
#pragma once

#include "races/cards/OfferCard.h"
#include "ui/view/ModuleBaseView.h"

class SmShopPopView : public ModuleBaseView {
public:
    static constexpr std::string_view GONE = "gone";

    void setVo(const SmShopVO& offer);
    void withdraw(); // without a word to the shop

protected:
    void init() override;
    void onInitView() override;

private:
    void showOffer();
    void askToBuy();
    void askToReplace();
    void returnHandle();

    std::optional<SmShopVO> vo; // while it stands on the window
    std::optional<OfferCard> card;
};
