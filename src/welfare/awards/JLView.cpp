/*
 * Fills the list of charge awards anew from the welfare manager whenever the page becomes active
 * or WELFARE_JL_CHANGE comes. The layout is the one that SWView uses too, so the part for the
 * upgrade targets is hidden here.
 */
#include "welfare/awards/JLView.h"

#include "welfare/WelfareManager.h"
#include "welfare/awards/JLList.h"

void JLView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("welfare/welfare_jl.ui");
}

void JLView::onInitView() {
    list = make<JLList>();
    replaceElement(list, q("_chargeList"));
    hide("_targets");
}

void JLView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_JL_CHANGE, {this, &JLView::updateView});
}

void JLView::updateView() {
    std::vector<AwardRow> rows;
    for (const WelfareAwardVo* award : WelfareManager::getInstance().getDynamicAwards())
        rows.push_back(AwardRow::of(*award));
    setShown("nothing", rows.empty());
    list->setRows(std::move(rows));
}
