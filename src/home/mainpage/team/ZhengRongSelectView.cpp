/*
 * Closes on a tap of any numbered button and passes the preset on to the controller if it differs
 * from the current one.
 */
#include "home/mainpage/team/ZhengRongSelectView.h"

#include "home/mainpage/MainpageCtrl.h"
#include "home/mainpage/MainpageMrg.h"

namespace {

constexpr int presetCount = 3;
constexpr const char* buttonPrefix = "_N_btn_";

} // namespace

void ZhengRongSelectView::init() {
    PopWindow::init();
    setUp({.layout = "main/item_zr.ui", .style = PopManager::WIN_TYPE_PART_SCREEN1, .veil = Veil::light});
}

void ZhengRongSelectView::onInitView() {
    bindTouchEventLike(buttonPrefix, {this, &ZhengRongSelectView::onButton});
}

// The number is found by rebuilding the names: `_N_btn_2` selects preset 2 if the current one is
// 1, and merely closes the window if it is 2 already.
void ZhengRongSelectView::onButton(TouchEvent& event) {
    close();
    for (int preset = 1; preset <= presetCount; ++preset)
        if (event.currentTarget->name == buttonPrefix + std::to_string(preset) &&
            preset != MainpageMrg::getInstance().currentZhengrong)
            MainpageCtrl::getInstance().toSelectZhengRong(preset);
}
