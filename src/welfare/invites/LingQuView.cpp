/*
 * Lists the waiting rebates and lets each be claimed. A claim changes nothing here: the row stays
 * until a new record replaces the list through `inviteDataUpdate`.
 */
#include "welfare/invites/LingQuView.h"

#include "core/display/PopKey.h"
#include "welfare/invites/InviteModel.h"
#include "welfare/invites/InviteRequest.h"

void LingQuCell::onInitView() {
    bitmap("_icon")->load("Assets/GoodsIcon/45.png");
    // The row's data is read at the tap, not when binding, so the claim concerns the rebate shown
    // at that moment.
    bindTouchEvent("getBtn", {this, [this] { InviteRequest::lingQuReq(InviteAward::rebate, data()->a_userId.value); }});
    ItemCell::onInitView();
}

void LingQuCell::showItem(const SCMDAwardVo& rebate) {
    name = "rebate" + rebate.a_userId.toString();
    setText("nameTxt", rebate.b_userName);
    for (const char* label : {"numTxt", "goodTxt"})
        setText(label, rebate.c_diamondNum.toString());
}

void LingQuView::init() {
    PopWindow::init();
    setUp({.key = PopKey::LINGQU_VIEW,
           .layout = "invite/LingQuView.ui",
           .classes = {std::string(LingQuCell::LAYOUT)},
           .veil = Veil::night,
           .closeButton = "closeBtn"});
}

void LingQuView::onInitView() {
    list = make<LingQuList>(QVLayout{.ItemWidth = 530, .ItemHeight = 110, .PageSize = 4, .RowSpace = 8});
    replaceElement(list, q("list"));
}

void LingQuView::listen(Listening& on) {
    on.notification(InviteMessage::inviteDataUpdate, {this, &LingQuView::refresh});
}

void LingQuView::fill() {
    List<SCMDAwardVo> rebates = InviteModel::getInstance().getAwardList();
    // An empty list also means that no record has come yet, so the note needs both conditions. It
    // is set before the list is moved away below.
    setShown("noRebates", rebates.empty() && InviteModel::getInstance().awardData);
    list->setItems(std::move(rebates), [](const SCMDAwardVo& rebate) { return rebate.a_userId.value; });
}
