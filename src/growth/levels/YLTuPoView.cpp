/*
 * Starts the shared effect when a breakthrough is reported, and sends the button's tap to the
 * controller by the current type.
 */
#include "growth/levels/YLTuPoView.h"

#include "growth/levels/YLShengJiCtrl.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLShengJiMrg.h"

YLTuPoView::YLTuPoView() : FeedingPage("yingling/yingling_tp.ui", {55, 56, 57, 58, 59, 60, 61, 62, 63, 64}) {}

void YLTuPoView::listen(Listening& on) {
    FeedingPage::listen(on);
    on.notification(YLCommonEvent::MERC_SHOW_TP_EFFECT, {this, &YLTuPoView::playSuccess});
}

void YLTuPoView::onCardTapped(const MercBaseInfo& card) {
    // Only an empty card opens the picker; a tap on a chosen material does nothing.
    if (card.mercId == 0)
        chooseFood();
}

void YLTuPoView::onPress() {
    if (type == YLShengJiMrg::BREAKTHROUGH)
        YLShengJiCtrl::getInstance().breakThrough();
    else
        YLShengJiCtrl::getInstance().levelUpPlainly();
}
