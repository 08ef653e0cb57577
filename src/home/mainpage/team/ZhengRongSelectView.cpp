#include "home/mainpage/team/ZhengRongSelectView.h"

#include "core/assets/ColorImageMgr.h"
#include "core/display/PopKey.h"
#include "core/stage/StageProxy.h"
#include "home/mainpage/MainpageCtrl.h"
#include "home/mainpage/MainpageMrg.h"

namespace {

constexpr int presetCount = 3;
constexpr const char* buttonPrefix = "_N_btn_";
constexpr double veilAlpha = 0.8;

} // namespace

void ZhengRongSelectView::init() {
    PopContainer::init();
    PopManager::getInstance().registerChildPopcon(PopKey::MAINVIEW, key());
    setUiRPath("main/item_zr.ui");
}

void ZhengRongSelectView::onInitView() {
    const Ref<Image> veil =
        ColorImageMgr::getColorImage(StageProxy::UI_WIDTH, StageProxy::UI_HEIGHT, ColorImageMgr::ALPHA_BLACK_77);
    veil->setAlpha(veilAlpha);
    addChildAt(veil, 0);
    bindTouchEventLike(buttonPrefix, {this, &ZhengRongSelectView::onButton});
}

void ZhengRongSelectView::onButton(TouchEvent& event) {
    setIsPop(false);
    for (int preset = 1; preset <= presetCount; ++preset)
        if (event.currentTarget->name == buttonPrefix + std::to_string(preset) &&
            preset != MainpageMrg::getInstance().currentZhengrong)
            MainpageCtrl::getInstance().toSelectZhengRong(preset);
}
