/*
 * Lists the held fragments in sorted order and shows the result when a composition succeeds.
 */
#include "growth/materials/YLChipView.h"

#include "growth/materials/composing.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/materials/fragmentRules.h"

void YLChipView::onInitView() {
    list = make<YLChipList>(WIDE_ROWS);
    replaceElement(list, q("_list"));
}

void YLChipView::listen(Listening& on) {
    // The base call keeps the refill on stock changes; without it the counts would go stale while
    // the screen is up.
    MaterialPage::listen(on);
    on.notification(YLCommonEvent::MERC_STUFF_CP_SUCCESS, {this, [] { composing::showResult(); }});
}

void YLChipView::fill() {
    const fragmentRules::Rows rows = fragmentRules::sorted(fragmentRules::held());
    setShown("nothing", rows.empty());
    list->setItems(rows);
}
