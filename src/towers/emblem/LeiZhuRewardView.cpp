/*
 * Lists the rows of the champions' table in a grid and refreshes when `HZLEIZHU_CHANGE` is sent.
 * The rows themselves stay the same; the holder is not part of them, and the cell looks it up
 * while it is filled.
 */
#include "towers/emblem/LeiZhuRewardView.h"

#include "towers/emblem/HZCopyEventDefine.h"
#include "towers/emblem/HZCopyMgr.h"

namespace {

constexpr int backText = 1483;
constexpr GridArgs grid{.row = 4, .rowSide = 135, .colSide = 555, .rowGap = 5};

} // namespace

void LeiZhuRewardView::init() {
    PopWindow::init();
    setUp({.layout = "copy/view_leizhuReward.ui",
           .classes = {std::string(LeiZhuRewardCell::LAYOUT)},
           .closeButton = "_N_backBtn",
           .closeText = backText});
}

void LeiZhuRewardView::onInitView() {
    list = make<LeiZhuRewardList>(ListSetup{.grid = grid, .isTween = true}, q("_N_container"));
}

void LeiZhuRewardView::listen(Listening& on) {
    on.notification(HZCopyEventDefine::HZLEIZHU_CHANGE, {this, &LeiZhuRewardView::refresh});
}

// Does not wait for the server's list: until that comes, the cells name the monsters as holders.
void LeiZhuRewardView::fill() {
    list->data().update(HZCopyMgr::getInstance().getLeiZhuCofigArr(), &HZLeiZhuVo::id);
}
